import type { Routes } from '#/components/page/route';
import type { SharingParams } from '#/navigation/params/sharing';

export const sharingRoutes: Routes<SharingParams> = {
  TechnicianFound: { title: 'edit_profile:technician', shown: 'animated' },
  ResourceNotFound: { header: false, shown: 'stillModal' },
  DriverSearching: { title: 'driver:search', header: false, shown: 'animated' },
  VehicleSearching: { title: 'driver:search', header: false, shown: 'animated' },
  VehicleSearch: { title: 'vehicle:find', shown: 'animated', params: { isActive: false } },
  resourceShare: { shown: 'slide', params: { resourceId: null, resourceType: null } },
  earningModal: { header: false, shown: 'animated' },
  rsHistory: { title: { en: 'Search History', bn: 'সার্চ হিস্টোরি' }, shown: 'animated', params: { resourceType: null } },
  bsAd: {
    title: { en: 'Body Share (Advertising)', bn: 'বডি শেয়ার (এডভার্টাইজিং)' },
    shown: 'animated',
    params: { resourceId: null },
  },
  ConfirmTrip: { title: 'driver:search', shown: 'animated' },
  DriverFound: { title: 'driver:title', shown: 'animated', params: { data: {} } },
  OrderForResource: { header: false, shown: 'stillModal', params: { data: {} } },
  TripStartedCustomer: { title: 'add_service:trip', shown: 'stillModal', params: { data: {} } },
  ResourceDirection: { header: false, shown: 'stillModal', params: { data: {} } },
  CustomerRejected: { header: false, shown: 'stillModal' },
  TechnicianSearch: { title: 'search:technician', shown: 'animated', params: { orderData: null, isActive: false } },
  DriverSearch: { title: 'driver:search', shown: 'animated', params: { isActive: false } },
  ParkingSpaceSearch: { title: 'search:parking_space', shown: 'animated', params: { isActive: false } },
  VehicleFound: { title: 'vehicle:nav_title', shown: 'animated' },
};
