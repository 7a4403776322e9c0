/*
 * Decides whether a caller may make a call at all, before the call itself does its work. A call's
 * name leads through one table to the name of a right, and through a second to the test that the
 * caller has to pass. The tests draw on his role, on his standing where he works, or on nothing
 * beyond being signed in. They know nothing of the record that is asked for, so calls open to
 * every account must look at ownership themselves, as the calls for shared trips do. Nothing is
 * kept between calls: each check reads the caller anew.
 */
import { isContactCentre, isFuelAttendant, isSupplier, mayBid, worksForGarage } from '#/records/roles';
import { allow, Refusal, type Caller } from '../answers';
import { isManager, isWorking, mayOrderForOthers, servesCustomers, whyNotYet } from '../belongs';
import type { answers } from '.';

/**
 * The tests behind the rights, by name. With satisfies instead of a type annotation the object
 * keeps its exact keys, so a misspelt right in the table below doesn't compile; annotated as a
 * plain Record it would accept any string. Each test has to answer at once with a boolean: a
 * promise would count as true and let everybody in.
 */
const holders = {
  // The key must exist so that calls can be given this right. It is the one right that doesn't
  // depend on a signed-in user, which checkRight settles before it comes to these tests.
  everybody: () => true,
  /** Anybody who is signed in. Whether a record is his business, the call itself looks. */
  account: () => true,
  // Two questions: the role is read from the user alone, but whether he is working needs the whole
  // caller. Somebody with the right role who isn't working yet fails here, and checkRight then
  // looks for a reason to tell him.
  garage: (caller) => worksForGarage(caller.user) && isWorking(caller),
  // For what binds the whole garage: its prices, its profile and its employees. Reading the
  // garage's own price takes only the right above, saving it takes this one.
  garageManager: (caller) => worksForGarage(caller.user) && isManager(caller),
  supplier: (caller) => isSupplier(caller.user) && isWorking(caller),
  supplierManager: (caller) => isSupplier(caller.user) && isManager(caller),
  // Kept apart from supplier because it asks mayBid rather than isSupplier. Seeing what is open
  // for bidding and making a bid hang on this right, while the lists of what a supplier deals in
  // hang on the other.
  bidder: (caller) => mayBid(caller.user) && isWorking(caller),
  staff: servesCustomers,
  agent: mayOrderForOthers,
  // Looks at the role alone, unlike the rights of garages and suppliers: neither isWorking nor
  // isManager is asked.
  attendant: ({ user }) => isFuelAttendant(user),
  office: ({ user }) => isContactCentre(user),
} satisfies Record<string, (caller: Caller) => boolean>;

/** Who may make each call. */
export const rights: Record<keyof typeof answers, keyof typeof holders> = {
  SEND_VERIFICATION_CODE: 'everybody',
  COMPLETE_SIGN_IN: 'everybody',
  GET_USER_PROFILE: 'account',
  GET_APP_INFO: 'everybody',
  UPDATE_LOCATION_SHARE_STATUS: 'account',
  SAVE_FIREBASE_TOKEN: 'account',

  UPDATE_USER_PROFILE: 'account',
  UPDATE_USER_PROFILE_V3: 'account',
  UPDATE_LANGUAGE: 'account',
  GET_FILLING_STATION: 'account',
  GET_GARAGE_DETAILS: 'account',

  GET_ONE_SERVICE_PROVIDER: 'account',
  GET_MANY_SERVICE_PROVIDER: 'account',
  CREATE_SERVICE_PROVIDER: 'account',
  UPDATE_SERVICE_PROVIDER: 'account',
  REMOVE_MY_SERVICE_PROVIDER: 'account',

  GET_ADDRESS_TYPE: 'account',
  GET_ADDRESS_LIST: 'account',
  SAVE_ADDRESS: 'account',

  GET_MANY_PARTS_TYPE: 'account',
  GET_MANY_PARTS_TYPE_CATEGORY: 'account',
  CREATE_PARTS_REQUISITION_BATCH: 'account',
  GET_MANY_PARTS_REQUISITION_BATCH: 'account',
  GET_MANY_PARTS_REQUISITION: 'account',
  GET_MANY_PARTS_REQUISTION_BATCH_FOR_BIDDING: 'bidder',
  GET_MANY_PARTS_REQUISITION_FOR_BIDDING: 'bidder',
  GET_ONE_PARTS_REQUISITION: 'account',
  CREATE_PARTS_BIDDING: 'bidder',
  CREATE_PARTS_BIDDING_BATCH: 'bidder',
  GET_MANY_PARTS_BIDDING: 'account',
  GET_MANY_PARTS_BIDDING_BATCH: 'account',
  GET_ONE_PARTS_BIDDING: 'account',
  UPDATE_BID_SEEN: 'account',
  BID_UNSEEN_LIST: 'account',
  APPROVE_BID: 'account',
  APPROVE_BID_BATCH: 'account',

  GET_MANY_SUPPLIER_WISE_VEHICLE_TYPE: 'supplier',
  GET_MANY_SUPPLIER_WISE_PARTS_TYPE: 'supplier',
  SAVE_SUPPLIER_WISE_VEHICLE_TYPE: 'supplierManager',
  SAVE_SUPPLIER_WISE_PARTS_TYPE: 'supplierManager',

  GET_LOCK_DOWN_CARE_PACKAGE_SERVICE_LIST: 'everybody',
  GET_LOCK_DOWN_CARE_PACKAGE_PRICE: 'account',
  GET_CLEANING_AND_POLISHING_PRICE: 'account',
  GET_GENERAL_TROUBLESHOOTING_OPTION: 'account',

  GET_DRIVER_LIST: 'account',
  GET_DRIVER: 'account',
  GET_DRIVER_FOR_ADD_FROM_PHONE: 'account',
  SAVE_DRIVER: 'account',
  DELETE_DRIVER: 'account',
  ASSIGN_DRIVER_TO_VEHICLE: 'account',
  SEND_FCM_NOTIFICATION_TO_ACTIVATE_LOCATION_SHARING: 'account',
  CHECK_AVAILABLE_BALANCE: 'account',
  GET_NID_INFORMATION: 'account',
  SAVE_NID_INFORMATION: 'account',
  GET_DRIVING_LICENSE: 'account',
  SAVE_DRIVING_LICENSE: 'account',

  GET_USER_IMAGE_UPLOAD_URL_V1: 'account',
  GET_USER_FILE_UPLOAD_URL: 'account',

  GET_FUEL_PRICE_LIST: 'account',
  GET_VEHICLE_INFO_WITH_DRIVER_DATA: 'account',
  GET_AREAS: 'account',
  GET_FUEL_STATION: 'account',
  SAVE_DATA_FROM_JSON_UI: 'account',
  GET_ORDER_LIST_FOR_DRIVER_SCREEN: 'account',
  GET_SELECTED_STATION_LIST_FOR_DRIVER_SCREEN: 'account',
  CHANGE_ORDER_STATUS: 'account',
  GET_FLEXI_FUEL_TRANSACTION_DETAIL_FOR_FUEL: 'account',

  GET_QR_SCAN_RESULT: 'attendant',
  GET_FUEL_AMOUNT_IN_UNIT_BY_PRICE: 'attendant',
  COMPLETE_REFUELING_ORDER: 'attendant',
  GET_FLEXI_FUEL_SALES_REPORTS: 'attendant',
  FILLING_STATION_CLIENT_COMPANY_LIST: 'attendant',

  GET_NEARBY_GARAGES: 'everybody',
  GET_GARAGES: 'account',
  GET_CAR_WASH_GARAGE_OFFER: 'account',
  GET_GARAGE_PROFILE: 'everybody',
  UPDATE_GARAGE_PROFILE: 'garageManager',
  GET_GARAGE_REVIEWS: 'everybody',

  GET_BASIC_HEALTH_JSON_LIST: 'account',
  GET_HEALTH_JSON_LIST: 'account',
  GET_MANY_HEALTH_PROFILE: 'account',
  GET_ONE_HEALTH_PROFILE: 'account',
  CREATE_HEALTH_PROFILE: 'staff',
  UPDATE_HEALTH_PROFILE: 'staff',

  GET_NOTIFICATIONS: 'account',
  UPDATE_NOTIFICATIONS: 'account',
  UPDATE_NOTIFICATION_BY_ID: 'account',
  GET_OFFERS: 'everybody',

  GET_ONE_JOB_CARD: 'account',
  CREATE_JOB_CARD: 'garage',
  UPDATE_JOB_CARD: 'garage',
  UPDATE_JOB_CARD_STATUS: 'account',
  GET_MANY_TORVANA_REVIEW_JOBCARD: 'office',
  GET_REPAIR_SERVICE_AREA: 'account',
  GET_REPAIR_SERVICES: 'account',

  GET_STEADIX_TRIP_LIST_PAGINATED: 'account',
  IS_MAP_SHOWN: 'account',
  COUNT_MAP_SHOWN: 'account',
  GET_TRIP_MAP: 'account',
  STEADIX_EVIDENCE_LIST: 'account',
  STEADIX_EVIDENCE_REQ: 'account',
  CHECK_REFERRAL_CODE: 'account',
  SHARE_REFERRAL_CODE: 'account',

  PLACE_ORDER: 'account',

  GET_MY_ORDERS: 'account',
  GET_ORDER_PROCESS_HISTORY: 'account',
  GET_SERVICE_ORDER_INFO: 'account',

  GET_SERVICE_STATUS_FOR_SERVICE_PROVIDER: 'account',
  UPDATE_SERVICE_STATUS: 'account',
  UPDATE_TASK_STATUS: 'account',
  RE_ASSIGN_TECHNICIAN: 'account',
  GET_PAYMENT_INFO_FOR_SERVICE_PROVIDER: 'account',
  SAVE_PAYMENT_INFO_FOR_SERVICE_PROVIDER: 'account',
  SAVE_CUSTOMER_FEEDBACK: 'account',
  CHECK_CUSTOMER_FEEDBACK: 'account',
  VERIFY_VEZIZIDID_TRANSACTION: 'account',
  SEND_FCM_NOTIFICATION_TO_DRIVER: 'account',

  GET_PARTS_WISE_UNIT_TYPE: 'account',
  GET_PARTS_WISE_MANUFACTURE: 'account',
  GET_PARTS_WISE_MODEL: 'account',
  GET_PARTS_BRAND_VEHICLE_WISE_MODEL: 'account',
  GET_PARTS_PRICE: 'account',

  GET_USER_CREDIT_BALANCE: 'account',
  PAY_BY_CREDIT_POINT: 'account',
  BKASH_GET_GRANT_TOKEN: 'account',
  BKASH_CREATE_PAYMENT: 'account',
  BKASH_EXECUTE_PAYMENT: 'account',
  BKASH_VERIFY_AFTER_PAYMENT: 'account',

  CREATE_SERVICE_REQUEST_FOR_RECHARGE: 'account',
  RECHARGE_BY_SSL: 'account',
  UPDATE_SERVICE_REQUEST_FOR_RECHARGE: 'account',

  GET_USER_CREDIT_HISTORY: 'account',
  CREDIT_DEDUCTION_HISTORY: 'account',

  HOME_GET_SERVICES: 'everybody',
  GARAGE_PROFILE_OTHER_SERVICES: 'everybody',
  GET_ULTIMATE_CHILD_SERVICES: 'everybody',
  GET_SERVICE_DETAILS: 'everybody',
  GET_WIZARD_SERVICES: 'everybody',
  GET_SERVICE_PRICE_BY_VEHICLE_TYPE: 'account',
  GET_GARAGE_WISE_SERVICE_PRICE: 'garage',
  SAVE_SERVICE_PRICE: 'garageManager',
  VERIFY_COUPON_CODE: 'account',

  DRIVER_SHARE_SHEDULES: 'account',
  DRIVER_SHARE_ENTRY: 'account',
  RESOURCE_SCHEDULE_SEARCH: 'account',
  SAVE_RESOURCE_SHARING_STATUS: 'account',
  RESOURCE_SHARING_SAVE_LOG: 'account',
  RESOURCE_SHARING_GET_SINGLE_LOG: 'account',
  RESOURCE_SHARING_GET_MULTIPLE_LOG: 'account',
  RESOURCE_SEARCH_HISTORY: 'account',
  REAL_TIME_SERVICE_PROVIDER_SEARCH: 'account',

  GET_HEALTH_CHECK_PRICE: 'account',
  GET_PAINTING_SERVICE_PRICE: 'account',
  GET_LPG_CONVERSION_PRICE: 'account',
  GET_FITNESS_HELP_PRICE: 'account',
  GET_INSURANCE_PRICE: 'account',

  GET_TECHNICIAN: 'garage',
  GET_MANY_GARAGE_EMPLOYEE: 'garageManager',
  GET_ONE_GARAGE_EMPLOYEE: 'garageManager',
  UPDATE_ONE_PENDING_GARAGE_EMPLOYEE: 'garageManager',
  GET_MANY_PARTS_SUPPLIER: 'supplier',
  GET_ONE_PARTS_SUPPLIER: 'supplier',
  UPDATE_ONE_PENDING_PARTS_SUPPLIER: 'supplierManager',

  GET_MANY_TRAFFIC_ACTIVITY: 'garage',
  GET_SERVICED_VEHICLES: 'garage',
  GET_SERVICE_PROVIDER_CHECK_IN_OUT_STATUS: 'garage',
  SAVE_SERVICE_PROVIDER_CHECK_IN_OUT: 'garage',

  GET_SP_SALES_REPORT: 'garage',
  GET_PERF_HISTORY: 'garageManager',

  GET_PRODUCTS: 'garage',
  GET_PRODUCT_DETAILS: 'account',
  GET_PARTS_TAGS: 'account',
  GET_UNITS: 'account',
  GET_PARTS_PRODUCT: 'account',
  GET_PARTS_MANUFACTURER: 'account',
  GET_PARTS_MODEL: 'account',
  SAVE_PRODUCT: 'garage',
  EDIT_PRODUCT: 'garage',
  DELETE_SP_PARTS: 'garage',

  GET_SINGLE_UNIT_SERVICE_CALENDAR_PRICE: 'account',
  GET_SERVICE_CALENDER_PRICE: 'account',
  GET_SERVICE_CALENDER_HOME_SERVICE_PRICE: 'account',
  SAVE_SERVICE_CALENDER: 'account',
  GET_SERVICE_CALENDER_FOR_UPDATE: 'account',
  GET_SERVICE_CALENDAR_CHILD_FOR_UPDATE: 'account',
  UPDATE_SERVICE_CALENDER: 'account',

  GET_VEHICLES: 'account',
  GET_UNDETECTED_VEHICLE: 'agent',
  GET_SINGLE_CUSTOMER_VEHICLE: 'account',
  UPDATE_VEHICLE: 'account',
  DELETE_VEHICLE: 'account',
  GET_MAINTENANCE_HISTORY: 'account',
  SAVE_TRAFFIC_ACTIVITY: 'garage',

  GET_CAR_WASH_GARAGE_PRICE: 'account',
  GET_CAR_WASH_SLOTS: 'account',
  SAVE_CAR_WASH_SLOTS: 'account',
  GET_GARAGE_INFO_WASH: 'account',
  SAVE_GARAGE_INFO_WASH: 'garageManager',
};

/**
 * Returns silently when the call may go on and throws a Refusal when it may not, so it has to run
 * before the call's own code changes anything. The name must be a key of rights, which the type
 * ensures only at compile time. Take SAVE_SERVICE_PRICE, which needs garageManager: without a user
 * it ends in AUTH_FAILED, with a user who is no manager of a garage in a refusal, and for a
 * manager it returns. Even then the call still checks that he has a garage of his own.
 */
export function checkRight(name: keyof typeof answers, caller: Caller) {
  // Has to come before the user is looked at, or callers who aren't signed in couldn't ask for a
  // code to sign in with.
  if (rights[name] === 'everybody') return;
  // From here on there is a user. The account right relies on this: its test is simply true, and
  // without this line it would let in callers who aren't signed in.
  if (!caller.user) throw new Refusal('AUTH_FAILED');
  if (holders[rights[name]](caller)) return;
  // Asked only after the test has failed, so a reason found here explains a refusal and never
  // causes one. It is given the caller but not the right, so it can't depend on which call was
  // refused.
  const reason = whyNotYet(caller);
  if (reason) throw new Refusal(reason);
  // Reached when the caller is signed in, lacks the right and there is no particular reason to
  // give him.
  allow(false);
}
