import type { TextPair } from '#/i18n/texts';
import type { AddressRecord } from '#/records/addresses';
import type { NotificationRecord } from '#/records/home';
import type { ChosenVehicle, TrafficActivityRecord, VehicleRecord } from '#/records/vehicles';

/** The parameters of a screen that isn't built yet. */
type AnyParams = object | undefined;

export interface AddressEditParams {
  /** The profile editor opened the list, and gets the user back from the form. */
  fromProfile?: boolean;
  /** An address was just saved. */
  addressUpdate?: boolean;
}

/** How something ended, and where its button leads. */
export interface OrderSuccessParams {
  message?: string;
  title?: string;
  btnText?: string;
  /** In place of the way home. */
  handleSubmit?: () => void;
  animationType?: 'success' | 'error' | 'review';
  /** It ended badly. */
  error?: boolean;
  serviceId?: number;
  /** The service can be shared with others. */
  shareOption?: boolean;
  service?: TextPair;
}

export interface UpdateVehicleInfoParams {
  /** A vehicle to finish: its form opens over the list. */
  vehicle?: VehicleRecord | null;
  /** Starts with the search and the kinds of vehicle in place of the list. */
  wizard?: boolean;
  fromHome?: boolean;
  undetectedItem?: TrafficActivityRecord | null;
  getHelp?: boolean;
}

export interface VehicleFormsParams {
  /** A kind of vehicle to register, or the vehicle to edit. */
  vehicle: ChosenVehicle;
  /** The owner, when staff fill in the form for him. */
  customerPhone?: string;
  /** A passage through the garage's gate, whose plate turned out to be this vehicle's. */
  undetectedItem?: TrafficActivityRecord | null;
  /** The user came from the car assistant and goes back there. */
  getHelp?: boolean;
}

export interface FeedbackParams {
  /** The order to review. */
  id: number;
  /** Its service. */
  name: TextPair;
  /** In place of the usual question. */
  shortMsg?: string;
}

/** A vehicle, or only its id where the caller knows no more of it. */
export type KnownVehicle = Partial<Omit<VehicleRecord, 'Id'>> & { Id?: number | string; id?: number | string };

export interface MaintenanceHistoryParams {
  vehicle: KnownVehicle;
  /** Shows what staff can do for the vehicle. */
  details?: boolean;
  customerPhone?: string | null;
  /** A passage through the garage's gate that may have been this vehicle's. */
  undetectedItem?: TrafficActivityRecord | null;
  fromSP?: boolean;
}

export interface HealthProfileParams {
  /** The profile's; none for a new one. */
  id?: number | null;
  vehicle?: VehicleRecord | null;
  /** The service that was ordered: 70 is the basic check, any other the full one. */
  serviceId?: number | null;
}

/** The parameters of every route, by its name. */
export type RouteParams = {
  AppIntroScreen: AnyParams;
  Splash_Screen: AnyParams;
  Home_Screen: AnyParams;
  SignInStepOne_Screen: AnyParams;
  SignInStepTwo_Screen: AnyParams;
  UpdateNameEmail: AnyParams;
  ServiceListByParent_Screen: AnyParams;
  ServiceCalendar: AnyParams;
  ServiceCalendarBike: AnyParams;
  Order_A_Service_Screen_Old: AnyParams;
  UserProfile_Screen: AnyParams;
  EditProfile_Screen: AnyParams;
  LocationShare: AnyParams;
  myTechnician: AnyParams;
  MyOrders_Screen: AnyParams;
  OrderStatus: AnyParams;
  DriverAdd: AnyParams;
  Drivers: AnyParams;
  AssignDriver: AnyParams;
  AssignDriverToVehicle: AnyParams;
  AssignVehicleToDriver: AnyParams;
  Update_VehicleInfo: UpdateVehicleInfoParams | undefined;
  VehicleForms: VehicleFormsParams;
  Payment_Selector: AnyParams;
  Wallet: AnyParams;
  TransactionDetails: AnyParams;
  OrderSuccess_Screen: OrderSuccessParams | undefined;
  SPSalesReport: AnyParams;
  SpServicedVehicle: AnyParams;
  VehicleEntryExit: AnyParams;
  CheckInOut: AnyParams;
  SPPriceUpdate: AnyParams;
  Pilotra: AnyParams;
  VuveRuz: AnyParams;
  VezizIdidSalesReport: AnyParams;
  VezizIdidScanner: AnyParams;
  RefuelForm: AnyParams;
  VezizIdidPayment: AnyParams;
  AlternativePayment: AnyParams;
  ServiceCalendars: AnyParams;
  ServiceCalendarUpdate: AnyParams;
  Vehicles: AnyParams;
  Feedback: FeedbackParams;
  notifications: AnyParams;
  driverLocation: AnyParams;
  FitnessHelpService: AnyParams;
  EngineService: AnyParams;
  LPGConversionService: AnyParams;
  HealthCheckupService: AnyParams;
  HealthCheckService: AnyParams;
  productSearch: AnyParams;
  productDetails: AnyParams;
  reqPartsList: AnyParams;
  reqPartsListBidding: AnyParams;
  productFilter: AnyParams;
  jobCard: AnyParams;
  loadJobCard: AnyParams;
  addItems: AnyParams;
  addItemInfo: AnyParams;
  inventory: AnyParams;
  productEntry: AnyParams;
  searchVehicle: AnyParams;
  DriverSubscription: AnyParams;
  DutyHour: AnyParams;
  TechnicianList: AnyParams;
  TechnicianDetails: AnyParams;
  SupplierDetails: AnyParams;
  Performance: AnyParams;
  maintenanceHistory: MaintenanceHistoryParams;
  refuelingHistory: { vehicle: KnownVehicle };
  jobCardListForAdmin: AnyParams;
  jobCardPrompt: { jobCardInfo: NotificationRecord };
  healthCheckupPrompt: AnyParams;
  DrivingLicenseVerifyPrompt: AnyParams;
  BkashPayment: AnyParams;
  garageProile: AnyParams;
  editGarageProile: AnyParams;
  VerifiedFuel: AnyParams;
  VerifiedFuelDriver: AnyParams;
  HealthProfile: { id?: number | string | null; serviceId?: number | null };
  HealthProfileDetails: HealthProfileParams;
  HealthProfileCreate: HealthProfileParams;
  InteriorCleaningService: AnyParams;
  PolishService: AnyParams;
  addressEdit: AddressEditParams | undefined;
  addressForm: { info: AddressRecord; fromProfile?: boolean };
  Recharge: AnyParams;
  PaymentMethod: AnyParams;
  TechnicianFound: AnyParams;
  ResourceNotFound: AnyParams;
  DriverSearching: AnyParams;
  VehicleSearching: AnyParams;
  VehicleSearch: AnyParams;
  resourceShare: AnyParams;
  earningModal: AnyParams;
  rsHistory: AnyParams;
  bsAd: AnyParams;
  trips: AnyParams;
  tripOption: AnyParams;
  tripEvidence: AnyParams;
  TripDetails: AnyParams;
  TripSummary: AnyParams;
  TripHistory: AnyParams;
  TripHistoryDetails: AnyParams;
  ProductSourcing: AnyParams;
  PartsAdding: AnyParams;
  AddVehicle: AnyParams;
  productSourcingDetails: AnyParams;
  productBidList: AnyParams;
  BidDetails: AnyParams;
  CustomerReq: AnyParams;
  garageList: AnyParams;
  reviewList: AnyParams;
  CarWash: AnyParams;
  WashListSP: AnyParams;
  TeamList: AnyParams;
  PartsManagement: AnyParams;
  NotActive: AnyParams;
  OfferModal: AnyParams;
  VoiceTest: AnyParams;
  ServiceDetails_Screen: AnyParams;
  search: AnyParams;
  CarInsuranceService: AnyParams;
  BikeInsuranceService: AnyParams;
  RechargeAmount: AnyParams;
  ConfirmTrip: AnyParams;
  DriverFound: AnyParams;
  OrderForResource: AnyParams;
  TripStartedCustomer: AnyParams;
  ResourceDirection: AnyParams;
  CustomerRejected: AnyParams;
  TechnicianSearch: AnyParams;
  PaintingService: AnyParams;
  LockdownCareService: AnyParams;
  TroubleshootService: AnyParams;
  TroubleshootServiceBike: AnyParams;
  DriverSearch: AnyParams;
  ParkingSpaceSearch: AnyParams;
  VehicleFound: AnyParams;
  MultipleGarageSelection: AnyParams;
  serviceIntro: AnyParams;
  HealthCheckReport: AnyParams;
};

export type RouteName = keyof RouteParams;
