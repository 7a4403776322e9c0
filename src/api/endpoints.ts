/*
 * Ties each call's name to its address, to the session fields that go with it and to the types of
 * both directions. `at` builds an entry from `apiUrl` and a path as the module loads, and `bare`
 * one that is an address alone. Functions such as `ask` and `useRead` take a whole entry: they
 * send to its address, and the compiler infers from it what may be sent and what comes back. The
 * types at the end pick the same out of the table by name, so a call's shape is written down once,
 * in its entry. Nothing here sends anything or changes later.
 */
import type {
  ApiLanguage,
  AppInfoRecord,
  FuelStationRecord,
  FullProfileUpdatePayload,
  GarageDetailsRecord,
  MyTechnicianFields,
  MyTechnicianRecord,
  ProfileUpdatePayload,
  ProfileUpdateReply,
  UserInfoRecord,
} from '#/records/accounts';
import type { AddressRecord, AddressSavePayload, AddressTypeRecord } from '#/records/addresses';
import type { UploadUrlRequest, UploadUrlResponse } from '#/records/files';
import type { GarageTier, NearbyGarage } from '#/records/garages';
import type {
  HealthJsonItem,
  HealthProfileRecord,
  HealthProfileSavePayload,
  HealthProfileSummary,
} from '#/records/health';
import type { NotificationRecord, OfferRecord } from '#/records/home';
import type { JobCardResult } from '#/records/jobCards';
import type { FeedbackCheckResult } from '#/records/orders';
import type {
  DriverRecord,
  MaintenanceHistoryEntry,
  TrafficActivityRecord,
  VehicleLookupRequest,
  VehicleRecord,
  VehicleSavePayload,
} from '#/records/vehicles';
import { aiUrl, apiUrl } from '#/settings';

/** What the session adds to a call besides the token. */
type SessionField = 'phone' | 'language';

/** One call of the back end: its address, and the types of what is sent and of what the reply's `Data` holds. */
export interface Endpoint<Sent extends object = object, Data extends object = object> {
  /**
   * The whole address, base included. It also opens the query keys of `useRead`, `changeAnswer`,
   * `readNow` and `usePages`, so it decides which answers are the same to the cache. Two entries
   * with one address share an answer when the question is equal, too: `GET_USER_CARS` and
   * `GET_VEHICLES` are such a pair. Keys are compared letter by letter, so `/api/V1/` and
   * `/api/v1/` are different there. An answer that `changeAnswer` is to reach must have been read
   * under exactly this address.
   */
  readonly url: string;
  /**
   * Empty when a call needs none, but never left out: that is what keeps an entry made by `bare`
   * from passing as an `Endpoint`. Callers don't send these fields themselves, so
   * `GET_DRIVER_LIST` can be asked with `{}` although a phone goes with it. They aren't part of
   * the query key either: to the cache, the question stays the same when the phone or the language
   * changes. That is one reason why `forget` has to clear the queries when a user goes.
   */
  readonly adds: readonly SessionField[];
  /** Only for the compiler; there is nothing here when the app runs. */
  readonly call?: (sent: Sent) => Data;
}

/**
 * The arguments tell the compiler nothing about `Sent` and `Data`, so an entry names them itself
 * or gets plain `object`: then any object can be sent, and no field of the answer is known. With
 * one type given, as for `DELETE_VEHICLE`, only what is sent is described. The declared return
 * type is what carries both along, as the object itself has just two fields:
 * `at('/api/v3/GetDrivers', 'phone')` gives that path behind `apiUrl`, and `adds` as `['phone']`.
 * The two parts are joined as they are, so a path begins with its own slash.
 */
const at = <Sent extends object = object, Data extends object = object>(
  path: string,
  ...adds: SessionField[]
): Endpoint<Sent, Data> => ({ url: `${apiUrl}${path}`, adds });

/** An address that must get neither the key nor the token of the back end, so `handleFetch` doesn't take it. */
const bare = (url: string): Omit<Endpoint, 'adds'> => ({ url });

/** Every call of the back end. The app sends by this table and the local back end answers by it, so neither can drift. */
export const ApiEndpoints = {
  CHANGE_ORDER_STATUS: at('/api/V1/ChangeOrderStatus'),
  GET_AREAS: at('/api/v1/GetAreas'),
  GET_FUEL_STATION: at('/api/v1/GetFuelStations'),
  GET_GARAGES: at('/api/V1/GetGarageList'),
  GET_ORDER_LIST_FOR_DRIVER_SCREEN: at('/api/v1/GetOrderListForDriverScreen'),
  GET_SELECTED_STATION_LIST_FOR_DRIVER_SCREEN: at('/api/v1/GetSelectedStationListForDriverScreen'),
  GET_SERVICE_CALENDAR_CHILD_FOR_UPDATE: at('/api/v1/GetServiceCalendarChildForUpdate'),
  GET_SERVICE_CALENDER_FOR_UPDATE: at('/api/v1/GetServiceCalendarForUpdate'),
  GET_SERVICE_CALENDER_HOME_SERVICE_PRICE: at('/api/v1/GetServiceCalendarHomeServicePrice'),
  GET_SERVICE_CALENDER_PRICE: at('/api/v1/GetServiceCalendarPrice'),
  GET_USER_CREDIT_BALANCE: at<object, { balance?: number; userCredit?: number }>(
    '/api/v1/GetUserCreditBalance',
    'phone',
  ),
  CREDIT_DEDUCTION_HISTORY: at('/api/v1/GetUserCreditDeductionHistory'),
  GET_USER_CREDIT_HISTORY: at('/api/v1/GetUserCreditHistory'),
  GET_USER_FILE_UPLOAD_URL: at<UploadUrlRequest, UploadUrlResponse>('/api/v1/GetUserFileUploadUrl'),
  GET_USER_IMAGE_UPLOAD_URL_V1: at<UploadUrlRequest, UploadUrlResponse>('/api/v1/GetUserImageUploadUrl'),
  GET_VEHICLE_INFO_WITH_DRIVER_DATA: at('/api/v1/GetVehicleInfoWithDriverdata'),
  SAVE_DATA_FROM_JSON_UI: at('/api/v1/SaveDataFromJsonUi'),
  PLACE_ORDER: at('/api/v1/ServiceRequest'),
  UPDATE_SERVICE_CALENDER: at('/api/v1/UpdateServiceCalendar'),

  COMPLETE_SIGN_IN: at<{ phone: string; code: string }, { AuthToken: string; CloudToken?: string }>(
    '/api/v2/CompleteSignIn',
  ),
  GET_USER_CARS: at('/api/v2/GetCustomerVehicles'),
  GET_VEHICLES: at<VehicleLookupRequest, { Vehicles?: VehicleRecord[] | null }>('/api/v2/GetCustomerVehicles'),
  GET_REVIEWS: at('/api/v2/GetReviews'),
  GET_SERVICE_DETAILS: at('/api/v2/getservice'),
  HOME_GET_SERVICES: at('/api/v2/getservices'),
  GET_SINGLE_CUSTOMER_VEHICLE: at<{ vehicleid: number | string }, { Vehicle?: VehicleRecord | null }>(
    '/api/V2/GetSingleCustomerVehicle',
    'phone',
  ),
  GET_USER_PROFILE: at<object, UserInfoRecord>('/api/v2/GetUserProfile', 'language'),
  GET_NOTIFICATIONS: at<
    { pageno: number },
    { Notifications?: NotificationRecord[] | null; TotalPage: number; NewNotificationCount: number }
  >('/api/v2/MyNotifications'),
  UPDATE_VEHICLE: at<VehicleSavePayload, { VehicleId: number; Vehicle?: VehicleRecord | null }>(
    '/api/v2/SaveCustomerVehicle',
    'phone',
  ),
  SEND_VERIFICATION_CODE: at<{ phone: string }>('/api/v2/SendVerificationCode'),
  UPDATE_LANGUAGE: at<{ language: ApiLanguage }>('/api/v2/UpdateLanguage'),
  UPDATE_NOTIFICATIONS: at('/api/v2/UpdateNotification'),
  UPDATE_REVIEW: at('/api/v2/UpdateReview'),
  UPDATE_SERVICE_STATUS: at('/api/V2/UpdateServiceStatus'),
  UPDATE_NOTIFICATION_BY_ID: at('/api/V2/UpdateSingleNotification'),
  UPDATE_USER_PROFILE: at<ProfileUpdatePayload, ProfileUpdateReply>('/api/v2/UpdateUserProfile'),
  VERIFY_COUPON_CODE: at('/api/v2/VerifyCoupon'),

  ASSIGN_DRIVER_TO_VEHICLE: at<{ vehicleId: number; isSelfDriven: true }>('/api/v3/AssignDriverToVehicle', 'phone'),
  CHECK_CUSTOMER_FEEDBACK: at<object, FeedbackCheckResult>('/api/v3/CheckCustomerFeedback', 'phone'),
  GET_APP_INFO: at<object, AppInfoRecord>('/api/v3/GetAppInfoForUser', 'language'),
  GET_DRIVER: at('/api/v3/GetDriver'),
  GET_DRIVER_LIST: at<object, { list?: DriverRecord[] | null }>('/api/v3/GetDrivers', 'phone'),
  GET_FLEXI_FUEL_TRANSACTION_DETAIL_FOR_FUEL: at('/api/v3/GetVezizIdidTransactionDetailForDriver'),
  GET_NEARBY_GARAGES: at<
    { currentLat: number; currentLong: number; rank: GarageTier },
    { GetNearestGarage_ResultList?: NearbyGarage[] | null }
  >('/api/v3/GetNearestGarageList'),
  GET_ORDER_PROCESS_HISTORY: at('/api/v3/GetOrderProcessingHistory'),
  GET_SP_SALES_REPORT: at('/api/v3/GetSalesReportForServiceProvider'),
  GET_SERVICE_STATUS_FOR_SERVICE_PROVIDER: at('/api/V3/GetServiceStatusForServiceProvider'),
  GET_SINGLE_UNIT_SERVICE_CALENDAR_PRICE: at('/api/v3/GetSingleUnitServiceCalendarPrice'),
  GET_ULTIMATE_CHILD_SERVICES: at('/api/V3/GetUltimateChildServices'),
  GET_MY_ORDERS: at('/api/v3/MyOrders'),
  PAY_BY_CREDIT_POINT: at('/api/v3/PayByCreditPoint'),
  SAVE_CUSTOMER_FEEDBACK: at('/api/v3/SaveCustomerFeedback'),
  SAVE_DRIVER: at('/api/v3/SaveDriver'),
  SAVE_FIREBASE_TOKEN: at<{ firebaseToken: string }>('/api/v3/SaveFirebaseToken', 'phone'),
  SEND_FCM_NOTIFICATION_TO_ACTIVATE_LOCATION_SHARING: at('/api/v3/SendFcmNotificationForActivateLocationSharing'),
  SEND_FCM_NOTIFICATION_TO_DRIVER: at('/api/v3/SendFcmNotificationToDriver'),
  UPDATE_LOCATION_SHARE_STATUS: at<{ isSharingLocation: boolean }>('/api/V3/UpdateLocationSharingStatus', 'phone'),
  UPDATE_USER_PROFILE_V3: at<FullProfileUpdatePayload, ProfileUpdateReply>('/api/v3/UpdateUserProfile'),
  VERIFY_VEZIZIDID_TRANSACTION: at('/api/v3/VerifyVezizIdidTransaction'),

  DELETE_DRIVER: at('/api/v4/DeleteDriver'),
  DELETE_VEHICLE: at<{ vehicleId: number }>('/api/v4/DeleteVehicle', 'phone'),
  GET_CAR_WASH_GARAGE_OFFER: at('/api/V4/GetGarageWiseServiceOffer'),
  GET_LOCK_DOWN_CARE_PACKAGE_PRICE: at('/api/v4/GetLockDownCarePackagePrice'),
  GET_LOCK_DOWN_CARE_PACKAGE_SERVICE_LIST: at('/api/V4/GetLockDownCarePackageServiceList'),
  GET_LPG_CONVERSION_PRICE: at('/api/v4/GetLpgConversionPrice'),
  GET_PAINTING_SERVICE_PRICE: at('/api/v4/GetPaintingServicePrice'),
  GET_PARTS_BRAND_VEHICLE_WISE_MODEL: at('/api/v4/GetPartsAndBrandAndVehicleWiseModel'),
  GET_PARTS_PRICE: at('/api/v4/GetPartsPrice'),
  GET_PARTS_WISE_MANUFACTURE: at('/api/v4/GetPartsWiseManufacturer'),
  GET_PARTS_WISE_MODEL: at('/api/v4/GetPartsWiseModel'),
  GET_PARTS_WISE_UNIT_TYPE: at('/api/v4/GetPartsWiseUnitType'),
  GET_SERVICE_CHARGE: at('/api/v4/GetServiceCharge'),
  GET_SERVICE_ORDER_INFO: at('/api/v4/GetServiceDetailForASpecificServiceRequest'),
  GET_SERVICE_PRICE_BY_VEHICLE_TYPE: at('/api/v4/GetServicePriceByVehicleType'),
  SAVE_SERVICE_CALENDER: at('/api/v4/SaveServiceCalendar'),
  UPDATE_TASK_STATUS: at('/api/v4/UpdateServiceRequestAdditionalInfo'),

  APPROVE_BID: at('/api/PartsBidding/ApproveBid'),
  APPROVE_BID_BATCH: at('/api/PartsBidding/ApproveBidBatch'),
  BID_UNSEEN_LIST: at('/api/PartsBidding/BidUnseenList'),
  CREATE_PARTS_BIDDING: at('/api/PartsBidding/CreatePartsBidding'),
  CREATE_PARTS_BIDDING_BATCH: at('/api/PartsBidding/CreatePartsBiddingBatch'),
  CREATE_PARTS_REQUISITION_BATCH: at('/api/PartsBidding/CreatePartsRequisitionBatch'),
  GET_MANY_PARTS_BIDDING: at('/api/PartsBidding/GetManyPartsBidding'),
  GET_MANY_PARTS_BIDDING_BATCH: at('/api/PartsBidding/GetManyPartsBiddingBatch'),
  GET_MANY_PARTS_REQUISITION: at('/api/PartsBidding/GetManyPartsRequisition'),
  GET_MANY_PARTS_REQUISITION_BATCH: at('/api/PartsBidding/GetManyPartsRequisitionBatch'),
  GET_MANY_PARTS_REQUISTION_BATCH_FOR_BIDDING: at('/api/PartsBidding/GetManyPartsRequisitionBatchForBidding'),
  GET_MANY_PARTS_REQUISITION_FOR_BIDDING: at('/api/PartsBidding/GetManyPartsRequisitionForBidding'),
  GET_MANY_PARTS_SUPPLIER: at('/api/PartsBidding/GetManyPartsSupplier'),
  GET_MANY_PARTS_TYPE: at('/api/PartsBidding/GetManyPartsType'),
  GET_MANY_PARTS_TYPE_CATEGORY: at('/api/PartsBidding/GetManyPartsTypeCategory'),
  GET_MANY_SUPPLIER_WISE_PARTS_TYPE: at('/api/PartsBidding/GetManySupplierWisePartsType'),
  GET_MANY_SUPPLIER_WISE_VEHICLE_TYPE: at('/api/PartsBidding/GetManySupplierWiseVehicleType'),
  GET_ONE_PARTS_BIDDING: at('/api/PartsBidding/GetOnePartsBidding'),
  GET_ONE_PARTS_REQUISITION: at('/api/PartsBidding/GetOnePartsRequisition'),
  GET_ONE_PARTS_SUPPLIER: at('/api/PartsBidding/GetOnePartsSupplier'),
  SAVE_SUPPLIER_WISE_PARTS_TYPE: at('/api/PartsBidding/SaveSupplierWisePartsType'),
  SAVE_SUPPLIER_WISE_VEHICLE_TYPE: at('/api/PartsBidding/SaveSupplierWiseVehicleType'),
  UPDATE_BID_SEEN: at('/api/PartsBidding/UpdateBidSeen'),
  UPDATE_ONE_PENDING_PARTS_SUPPLIER: at('/api/PartsBidding/UpdateOnePendingPartsSupplier'),

  UPDATE_JOB_CARD_STATUS: at('/api/garage/ChangeJobCardStatus'),
  CREATE_JOB_CARD: at('/api/Garage/CreateJobCard'),
  SAVE_PRODUCT: at('/api/Garage/CreateSPParts'),
  DELETE_SP_PARTS: at('/api/Garage/DeleteSPParts'),
  GET_GARAGE_DETAILS: at<{ GarageCode: string }, { GarageDetails?: GarageDetailsRecord | null }>(
    '/api/Garage/GetGarageDetails',
    'phone',
  ),
  GET_MAINTENANCE_HISTORY: at<
    { vehicleId: number | string; pageNumber: number; fuellingHistory?: true },
    { TotalPageCount: number; OrderList?: MaintenanceHistoryEntry[] | null }
  >('/api/Garage/GetMaintenanceHistoryByVehicle', 'phone'),
  GET_PARTS_MANUFACTURER: at('/api/Garage/GetManyManufacturerByParts'),
  GET_PARTS_MODEL: at('/api/Garage/GetManyModelByParts'),
  GET_PARTS_PRODUCT: at('/api/Garage/getmanyparts'),
  GET_PRODUCTS: at('/api/Garage/getmanyspparts'),
  GET_MANY_TORVANA_REVIEW_JOBCARD: at('/api/garage/getmanytorvanareviewjobcard'),
  GET_UNITS: at('/api/Garage/GetManyUnitTypes'),
  GET_PARTS_TAGS: at('/api/Garage/GetManyVerifiedTags'),
  GET_ONE_JOB_CARD: at<{ Id: number } | { ServiceRequestId: number }, { JobCardResult?: JobCardResult | null }>(
    '/api/garage/getonejobcard',
  ),
  GET_PRODUCT_DETAILS: at('/api/Garage/getonespparts'),
  GET_TECHNICIAN: at('/api/Garage/GetOtherTechnicians'),
  GET_REPAIR_SERVICE_AREA: at('/api/Garage/GetRepairServiceAreas'),
  GET_REPAIR_SERVICES: at('/api/Garage/GetRepairServices'),
  GET_SERVICED_VEHICLES: at('/api/Garage/GetServicedVehicles'),
  RE_ASSIGN_TECHNICIAN: at('/api/Garage/ReAssignTechnician'),
  UPDATE_JOB_CARD: at('/api/Garage/UpdateJobCard'),
  EDIT_PRODUCT: at('/api/Garage/updatespparts'),

  CREATE_SERVICE_PROVIDER: at<MyTechnicianFields>('/api/ServiceProvider/CreateServiceProvider', 'phone'),
  GET_GARAGE_PROFILE: at('/api/ServiceProvider/GetAdvancedProfile'),
  GET_PERF_HISTORY: at('/api/ServiceProvider/GetGarageEmployeePerformanceHistory'),
  GET_GARAGE_WISE_SERVICE_PRICE: at('/api/ServiceProvider/GetGarageWiseServicePrice'),
  GET_MANY_GARAGE_EMPLOYEE: at('/api/ServiceProvider/GetManyGarageEmployee'),
  GET_MANY_SERVICE_PROVIDER: at<{ Mobile: string }, { ServiceProviderListResult?: MyTechnicianRecord[] | null }>(
    '/api/ServiceProvider/GetManyServiceProvider',
    'phone',
  ),
  GET_ONE_GARAGE_EMPLOYEE: at('/api/ServiceProvider/GetOneGarageEmployee'),
  GET_ONE_SERVICE_PROVIDER: at<{ Id: number }, { ServiceProviderResult?: MyTechnicianRecord | null }>(
    '/api/ServiceProvider/GetOneServiceProvider',
    'phone',
  ),
  GET_PAYMENT_INFO_FOR_SERVICE_PROVIDER: at('/api/ServiceProvider/GetPaymentInfoForServiceProvider'),
  GET_SERVICE_PROVIDER_CHECK_IN_OUT_STATUS: at('/api/ServiceProvider/GetServiceProviderCheckInCheckOutStatus'),
  REAL_TIME_SERVICE_PROVIDER_SEARCH: at('/api/ServiceProvider/RealTimeServiceProviderSearch'),
  REMOVE_MY_SERVICE_PROVIDER: at<{ Id: number }>('/api/ServiceProvider/RemoveMyServiceProvider', 'phone'),
  SAVE_SERVICE_PRICE: at('/api/ServiceProvider/SaveGarageWiseServicePrice'),
  SAVE_PAYMENT_INFO_FOR_SERVICE_PROVIDER: at('/api/ServiceProvider/SavePaymentInfoForServiceProvider'),
  SAVE_SERVICE_PROVIDER_CHECK_IN_OUT: at('/api/ServiceProvider/SaveServiceProviderCheckInCheckOut'),
  UPDATE_GARAGE_PROFILE: at('/api/ServiceProvider/UpdateAdvancedProfile'),
  UPDATE_ONE_PENDING_GARAGE_EMPLOYEE: at('/api/ServiceProvider/UpdateOnePendingGarageEmployee'),
  UPDATE_SERVICE_PROVIDER: at<MyTechnicianFields & { Id: number }>(
    '/api/ServiceProvider/UpdateServiceProvider',
    'phone',
  ),

  RESOURCE_SHARING_GET_MULTIPLE_LOG: at('/api/ResourceSharing/GetMultipleLog'),
  DRIVER_SHARE_SHEDULES: at('/api/ResourceSharing/GetResourceSchedule'),
  RESOURCE_SEARCH_HISTORY: at('/api/ResourceSharing/GetSearchHistory'),
  RESOURCE_SHARING_GET_SINGLE_LOG: at('/api/ResourceSharing/GetSingleLog'),
  RESOURCE_SCHEDULE_SEARCH: at('/api/ResourceSharing/ResourceScheduleSearch'),
  RESOURCE_SHARING_SAVE_LOG: at('/api/ResourceSharing/SaveLog'),
  DRIVER_SHARE_ENTRY: at('/api/ResourceSharing/SaveResourceSchedule'),
  SAVE_RESOURCE_SHARING_STATUS: at('/api/ResourceSharing/SaveResourceSharingStatus'),

  COMPLETE_REFUELING_ORDER: at('/api/Refueling/CompleteRefuleingOrder'),
  GET_FILLING_STATION: at<{ FillingStationCode: string }, { FuelStation?: FuelStationRecord | null }>(
    '/api/Refueling/GetFillingStation',
  ),
  GET_FUEL_AMOUNT_IN_UNIT_BY_PRICE: at('/api/Refueling/GetFuelAmountInUnitByPrice'),
  GET_FUEL_PRICE_LIST: at('/api/Refueling/GetFuelPriceList'),
  FILLING_STATION_CLIENT_COMPANY_LIST: at('/api/Refueling/GetFuelStationCompany'),
  GET_QR_SCAN_RESULT: at('/api/Refueling/GetQrScanResult'),
  GET_FLEXI_FUEL_SALES_REPORTS: at('/api/refueling/getsalesreport'),

  GET_DRIVER_FOR_ADD_FROM_PHONE: at('/api/Driver/GetDriverForAddFromPhone'),
  GET_DRIVING_LICENSE: at('/api/Driver/GetDrivingLicense'),
  STEADIX_EVIDENCE_LIST: at('/api/Driver/GetSteadixEvidenceList'),
  GET_STEADIX_TRIP_LIST_PAGINATED: at('/api/Driver/GetSteadixTripListPaginated'),
  STEADIX_EVIDENCE_REQ: at('/api/Driver/RequestForInTripEvidence'),
  SAVE_DRIVING_LICENSE: at('/api/Driver/SaveDrivingLicense'),

  CREATE_HEALTH_PROFILE: at<HealthProfileSavePayload>('/api/Vehicle/CreateHealthProfile', 'phone'),
  GET_BASIC_HEALTH_JSON_LIST: at<
    { ServiceProviderId: number | null },
    { JsonObjectListResult?: HealthJsonItem[] | null }
  >('/api/Vehicle/GetBasicHealthJsonList', 'phone'),
  GET_HEALTH_JSON_LIST: at<{ ServiceProviderId: number | null }, { JsonObjectListResult?: HealthJsonItem[] | null }>(
    '/api/Vehicle/GetHealthJsonList',
    'phone',
  ),
  GET_MANY_HEALTH_PROFILE: at<
    { VehicleId: number | string },
    { VehicleHealthProfileListResult?: HealthProfileSummary[] | null }
  >('/api/Vehicle/GetManyVHP', 'phone'),
  GET_ONE_HEALTH_PROFILE: at<{ id: number }, { VehicleHealthProfileResult?: HealthProfileRecord | null }>(
    '/api/Vehicle/GetOneHealthProfile',
    'phone',
  ),
  UPDATE_HEALTH_PROFILE: at<HealthProfileSavePayload & { Id: number }>('/api/Vehicle/UpdateHealthProfile', 'phone'),

  GET_CAR_WASH_GARAGE_PRICE: at('/api/CarWash/GetCarWashPrice'),
  GET_GARAGE_INFO_WASH: at('/api/CarWash/GetGarageInfoForWash'),
  GET_CAR_WASH_SLOTS: at('/api/CarWash/getSlots'),
  SAVE_GARAGE_INFO_WASH: at('/api/CarWash/SaveGarageInfoForWash'),
  SAVE_CAR_WASH_SLOTS: at('/api/CarWash/saveSlots'),

  COMPLETE_SIGN_IN_NEW_APP: at('/Account/CompleteSignInForNewApp'),
  GET_ADDRESS_TYPE: at<object, { UserAddressTitles?: AddressTypeRecord[] | null }>(
    '/api/Address/GetAddressTitleByUserType',
  ),
  GET_ADDRESS_LIST: at<object, { UserAddresses?: AddressRecord[] | null }>('/api/Address/GetManyUserAddress'),
  SAVE_ADDRESS: at<AddressSavePayload>('/api/Address/SaveUserAddress'),
  GET_MANY_TRAFFIC_ACTIVITY: at('/api/DigitalGarage/GetManyTrafficActivity'),
  GET_UNDETECTED_VEHICLE: at<VehicleLookupRequest, { Vehicles?: VehicleRecord[] | null }>(
    '/api/DigitalGarage/GetUnDetectedVehicles',
  ),
  SAVE_TRAFFIC_ACTIVITY: at<TrafficActivityRecord & { phone: string }>('/api/DigitalGarage/SaveTrafficActivity'),
  GET_FITNESS_HELP_PRICE: at('/api/FitnessHelp/GetFitnessHelpPrice'),
  GET_INSURANCE_PRICE: at('/api/Insurance/GetInsurancePrice'),
  CHECK_AVAILABLE_BALANCE: at('/api/NId/CheckAvailableBalance'),
  GET_NID_INFORMATION: at('/api/NId/GetNIdInformation'),
  SAVE_NID_INFORMATION: at('/api/NId/SaveNIdInformation'),
  GET_OFFERS: at<object, { Offers?: OfferRecord[] | null }>('/api/Offer/GetOffers'),
  SHARE_REFERRAL_CODE: at('/api/Referral/SahreReferralCode'),
  CHECK_REFERRAL_CODE: at('/api/Referral/VerifyReferralCode'),
  GARAGE_PROFILE_OTHER_SERVICES: at('/api/Service/GetServicesForSPProfile'),
  GET_WIZARD_SERVICES: at('/api/Service/GetWizardServices'),
  GET_CLEANING_AND_POLISHING_PRICE: at('/api/wizard/GetCleaningAndPolishPrice'),
  GET_GENERAL_TROUBLESHOOTING_OPTION: at('/api/Wizard/GetGeneralTroubleshootingOption'),
  GET_HEALTH_CHECK_PRICE: at('/api/Wizard/GetHealthCheckPrice'),
  PAY_BY_TOKEN: at('/home/PayByToken'),
  PAY_BY_UPAY: at('/home/PayByUpay'),
  BKASH_CREATE_PAYMENT: at('/Payment/BkashCreatePayment'),
  BKASH_EXECUTE_PAYMENT: at('/Payment/BkashExecutePayment'),
  BKASH_GET_GRANT_TOKEN: at('/Payment/BkashGetGrantToken'),
  BKASH_VERIFY_AFTER_PAYMENT: at('/Payment/BkashVerifyAfterPayment'),
  CREATE_SERVICE_REQUEST_FOR_RECHARGE: at('/UserCredit/CreateServiceRequestForRecharge'),
  RECHARGE_BY_SSL: at('/UserCredit/RechargeBySSLCom'),
  UPDATE_SERVICE_REQUEST_FOR_RECHARGE: at('/UserCredit/UpdateServiceRequestForRecharge'),

  /** The live connection of the searches for drivers, vehicles and technicians. */
  SIGNALR_HUB_ENDPOINT: bare(apiUrl),
  OPEN_AI_URL: bare(`${aiUrl}/v1/chat/completions`),
  WHISPER_ENDPOINT: bare(`${aiUrl}/v1/audio/transcriptions`),
};

/**
 * The names exactly as the table has them, so a new entry is included at once and a mistyped name
 * doesn't compile. This works because `ApiEndpoints` has no declared type: as a `Record<string,
 * Endpoint>` its keys would be any string, and each entry's own types would be lost to `Sent` and
 * `Replied`. The entries made by `bare` are among the names, too, although `handleFetch` can't
 * take them.
 */
export type EndpointName = keyof typeof ApiEndpoints;
/**
 * What a caller hands over for the call of that name, read off the parameter of `call`. That field
 * is optional, so its type includes undefined, which `Parameters` wouldn't accept: hence
 * `NonNullable`. `Sent<'DELETE_VEHICLE'>` is `{ vehicleId: number }`; the phone that the session
 * adds doesn't show. `Sent<'GET_ONE_JOB_CARD'>` stays a choice between an `Id` and a
 * `ServiceRequestId`. An entry without types gives `object`, and so does one made by `bare`, which
 * keeps the optional `call` in its type.
 */
export type Sent<Name extends EndpointName> = Parameters<NonNullable<(typeof ApiEndpoints)[Name]['call']>>[0];
/**
 * What `Data` holds in the reply, not the reply around it: the same that `ask` returns once
 * `Success` is set. `Replied<'GET_DRIVER_LIST'>` is `{ list?: DriverRecord[] | null }`, so whoever
 * reads it must allow for a list that is absent or null, as `useDrivers` does with `?? []`. For an
 * entry without a second type it is `object`, and no field can be read until the table describes
 * it. It is a promise to the compiler alone: `ask` looks at `Success` and passes the rest on as it
 * came.
 */
export type Replied<Name extends EndpointName> = ReturnType<NonNullable<(typeof ApiEndpoints)[Name]['call']>>;
