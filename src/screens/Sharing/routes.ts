import type { Routes } from '#/components/page/route';
import { aFlag, aList, anAmount, anId, aNumber, aText, takes } from '#/navigation/outside';
import type { SharingParams } from '#/navigation/params/sharing';
import type { DurationUnit, RequestedDay, ResourceRequestPayload } from '#/records/sharing';

/** Without the customer's number and the search there is nothing to answer. */
const takesRequest = takes<ResourceRequestPayload>(
  {
    IsCustomerCanceled: aFlag,
    CustomerName: aText,
    CustomerPhone: aText,
    ProfilePictureURL: aText,
    ProfileImageUrl: aText,
    IsRecurring: aFlag,
    dayTime: aList<RequestedDay>,
    Duration: anAmount,
    DurationIn: aText as () => DurationUnit | undefined,
    DistanceKM: anAmount,
    SearchGroupId: anId,
    ProfileId: anId,
    SearchedLat: aNumber,
    SearchedLon: aNumber,
  },
  'CustomerPhone',
  'SearchGroupId',
  'ProfileId',
);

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
  OrderForResource: { header: false, shown: 'stillModal', outside: takesRequest },
  TripStartedCustomer: { title: 'add_service:trip', shown: 'stillModal', params: { data: {} }, outside: true },
  ResourceDirection: { header: false, shown: 'stillModal', params: { data: {} } },
  CustomerRejected: { header: false, shown: 'stillModal', outside: takesRequest },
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
