import type { Routes } from '#/components/page/route';
import type { SharingParams } from '#/navigation/params/sharing';

export const sharingRoutes: Routes<SharingParams> = {
  TechnicianFound: { title: 'edit_profile:technician', shown: 'animated' },
  ResourceNotFound: { header: false, shown: 'stillModal', outside: true },
  DriverSearching: { title: 'driver:search', header: false, shown: 'animated' },
  VehicleSearching: { title: 'driver:search', header: false, shown: 'animated' },
  VehicleSearch: { title: 'vehicle:find', shown: 'animated', params: { isActive: false }, outside: true },
  resourceShare: { shown: 'slide', params: { resourceId: null, resourceType: null } },
  earningModal: { header: false, shown: 'animated', outside: true },
  rsHistory: {
    title: { en: 'Search History', bn: 'সার্চ হিস্টোরি' },
    shown: 'animated',
    params: { resourceType: null },
    outside: true,
  },
  bsAd: {
    title: { en: 'Body Share (Advertising)', bn: 'বডি শেয়ার (এডভার্টাইজিং)' },
    shown: 'animated',
    params: { resourceId: null },
  },
  ConfirmTrip: { title: 'driver:search', shown: 'animated' },
  DriverFound: { title: 'driver:title', shown: 'animated', params: { data: {} }, outside: true },
  OrderForResource: { header: false, shown: 'stillModal', params: { data: {} }, outside: true },
  TripStartedCustomer: { title: 'add_service:trip', shown: 'stillModal', params: { data: {} }, outside: true },
  ResourceDirection: { header: false, shown: 'stillModal', params: { data: {} } },
  CustomerRejected: { header: false, shown: 'stillModal', outside: true },
  TechnicianSearch: {
    title: 'search:technician',
    shown: 'animated',
    params: { orderData: null, isActive: false },
    outside: true,
  },
  DriverSearch: { title: 'driver:search', shown: 'animated', params: { isActive: false }, outside: true },
  ParkingSpaceSearch: {
    title: 'search:parking_space',
    shown: 'animated',
    params: { isActive: false },
    outside: true,
  },
  VehicleFound: { title: 'vehicle:nav_title', shown: 'animated' },
};
