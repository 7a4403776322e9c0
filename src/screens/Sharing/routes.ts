/*
 * Declares the screens of the sharing area for the navigator: how each is loaded, titled and
 * shown, and what it accepts from outside. The readers from `#/navigation/outside` are put
 * together by `takes`, one for each param, and the names listed after them are the ones that may
 * not be missing. Two screens that deal with a customer's request share one such reader. The
 * screens come in through `lazy` with a dynamic import, so this table can be read without loading
 * them.
 */
import { lazy } from '#/components/page/lazy';
import type { Routes } from '#/components/page/route';
import { aFlag, aList, anAmount, anId, aNumber, aRecord, aText, aVehicle, byId, takes } from '#/navigation/outside';
import type { Awaited, SharingParams, TechnicianOrder } from '#/navigation/params/sharing';
import { resourceIds, type ResourceKind } from '#/records/resources';
import { hasAccount } from '#/records/roles';
import type {
  DurationUnit,
  RequestedDay,
  ResourceFoundPayload,
  ResourceRequestPayload,
  SearchAttribute,
} from '#/records/sharing';
import { offerNames } from './offer/names';

/**
 * The cast changes the type and nothing else: at run time this is `anId` as it stands. A number
 * that is not among `resourceIds` is therefore not turned away here, and a screen that looks
 * something up by kind has to reckon with that.
 */
const aKind = anId as () => ResourceKind | undefined;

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
    ResourceType: aKind,
    attributes: aList<SearchAttribute>,
    ResourceName: aText,
  },
  'CustomerPhone',
  'SearchGroupId',
  'ProfileId',
);

/**
 * The keys are the names that screens navigate to, such as 'resourceShare' and 'bsAd' from the
 * list of own resources or 'DriverSearching' from HireSearch, so a key and its callers change
 * together. Search routes set `isActive: false` under `params`, and DriverSearch reads it without
 * a default of its own. An entry with `outside` either names its readers or says `true`; one
 * without it, such as 'resourceShare', declares nothing for that way in. A param that is itself a
 * record gets a nested reader, as `orderData` does. `for: hasAccount` stands on the earnings and
 * the search history.
 */
export const sharingRoutes: Routes<SharingParams> = {
  TechnicianFound: {
    screen: lazy(() => import('./match/TechnicianFound')),
    title: 'edit_profile:technician',
    shown: 'animated',
  },
  ResourceNotFound: {
    screen: lazy(() => import('./match/ResourceNotFound')),
    header: false,
    shown: 'stillModal',
    outside: takes<Awaited>({ SearchGroupId: anId, ProfileId: anId, ResourceType: aKind }),
  },
  DriverSearching: {
    screen: lazy(() => import('./match/DriverSearching')),
    title: 'driver:search',
    header: false,
    shown: 'animated',
  },
  VehicleSearching: {
    screen: lazy(() => import('./match/VehicleSearching')),
    title: 'driver:search',
    header: false,
    shown: 'animated',
  },
  VehicleSearch: {
    screen: lazy(() => import('./search/VehicleSearch')),
    title: 'vehicle:find',
    shown: 'animated',
    params: { isActive: false },
    outside: takes({ isActive: aFlag }),
  },
  NotActive: { screen: lazy(() => import('./search/NotActive')), header: false, shown: 'animated' },
  resourceShare: {
    screen: lazy(() => import('./offer/ResourceShare')),
    // One screen serves several kinds, so its title is worked out from the params: with
    // `resourceType` DRIVER it reads 'Driver Share'. The kind must be there when the screen is
    // opened, since the title is looked up by it. Body sharing has a screen of its own and can
    // name its title outright.
    title: ({ resourceType }) => offerNames[resourceType],
    shown: 'slide',
  },
  earningModal: {
    for: hasAccount,
    screen: lazy(() => import('./offer/Earning')),
    header: false,
    shown: 'animated',
    outside: true,
  },
  rsHistory: {
    for: hasAccount,
    screen: lazy(() => import('./search/SearchHistory')),
    title: { en: 'Search History', bn: 'সার্চ হিস্টোরি' },
    shown: 'animated',
    params: { resourceType: null },
    outside: takes({ resourceType: aKind }),
  },
  bsAd: {
    screen: lazy(() => import('./offer/BodyShare')),
    title: offerNames[resourceIds.BODY_SHARE],
    shown: 'animated',
  },
  ConfirmTrip: { screen: lazy(() => import('./match/ConfirmTrip')), title: 'driver:search', shown: 'animated' },
  DriverFound: {
    screen: lazy(() => import('./match/DriverFound')),
    title: 'driver:title',
    shown: 'animated',
    outside: takes<ResourceFoundPayload>(
      {
        ResourceLat: aNumber,
        ResourceLon: aNumber,
        ResourceName: aText,
        ResourceAddress: aText,
        ResourcePhone: aText,
        IsNIDVerified: aFlag,
        PerformanceScore: anAmount,
        DrivingLicenseNumber: aText,
        SearchGroupId: anId,
        ProfileId: anId,
      },
      'ResourcePhone',
      'SearchGroupId',
      'ProfileId',
    ),
  },
  OrderForResource: {
    screen: lazy(() => import('./trip/OrderForResource')),
    header: false,
    shown: 'stillModal',
    outside: takesRequest,
  },
  TripStartedCustomer: {
    screen: lazy(() => import('./match/TripStarted')),
    title: 'add_service:trip',
    shown: 'stillModal',
    outside: takes({ TripStartTime: aText }),
  },
  ResourceDirection: {
    screen: lazy(() => import('./trip/ResourceDirection')),
    header: false,
    shown: 'stillModal',
    outside: true,
  },
  CustomerRejected: {
    screen: lazy(() => import('./trip/CustomerRejected')),
    header: false,
    shown: 'stillModal',
    outside: takesRequest,
  },
  TripSummary: {
    screen: lazy(() => import('./trip/TripSummary')),
    title: { en: 'Trip Summary', bn: 'Trip Summary' },
    outside: true,
  },
  TripHistory: {
    screen: lazy(() => import('./trip/TripHistory')),
    title: { en: 'Driving History', bn: 'Driving History' },
    outside: true,
  },
  TripHistoryDetails: {
    screen: lazy(() => import('./trip/TripHistoryDetails')),
    title: { en: 'Trip History Details', bn: 'Trip History Details' },
  },
  TechnicianSearch: {
    screen: lazy(() => import('./search/TechnicianSearch')),
    title: 'search:technician',
    shown: 'animated',
    params: { orderData: null, isActive: false },
    outside: takes({
      isActive: aFlag,
      orderData: aRecord(takes<TechnicianOrder>({ vehicle: aVehicle, service: byId, coupon: aText })),
    }),
  },
  DriverSearch: {
    screen: lazy(() => import('./search/DriverSearch')),
    title: 'driver:search',
    shown: 'animated',
    params: { isActive: false },
    outside: takes({ isActive: aFlag }),
  },
  ParkingSpaceSearch: {
    screen: lazy(() => import('./search/ParkingSpaceSearch')),
    title: 'search:parking_space',
    shown: 'animated',
    params: { isActive: false },
    outside: takes({ isActive: aFlag }),
  },
  VehicleFound: {
    screen: lazy(() => import('./match/VehicleFound')),
    title: 'vehicle:nav_title',
    shown: 'animated',
  },
};
