/** Services of the catalogue, under the names that the wire uses. */

/** The services that the app knows by name. */
export const serviceIds = {
  carWash: 2,
  interiorCleaning: 3,
  polish: 4,
  roadSideHelp: 7,
  troubleshooting: 40,
  carInsurance: 68,
  bikeInsurance: 69,
  healthCheck: 70,
  /** The groups that all services belong to. */
  allForCars: 72,
  allForBikes: 73,
  allPaperwork: 74,
  engineServicing: 82,
  bikeTroubleshooting: 86,
  urgentMechanic: 90,
  gasConversion: 100,
  basicTroubleShootingAc: 111,
  fitnessHelp: 119,
  carPaint: 132,
  fullHealthCheck: 171,
  carSubscription: 191,
  /** A car's subscription is kept as this one, whatever it is opened as. */
  carYear: 194,
  refuel: 196,
  /** What a vehicle needs in a year, at one price. */
  subscriptions: 213,
  bikeSubscription: 214,
  carRepair: 222,
  bikeServicing: 223,
  /** The same as a part of a bike's year. */
  bikeFullService: 217,
  /** What health checks are about; the two that can be ordered stand below it. */
  healthChecks: 224,
  lockdownCare: 225,
  /** The own car carries advertising. */
  bodyShare: 233,
  /** The driver monitoring. */
  steadix: 235,
} as const;

/** What sets a service apart. */
interface Traits<Screen = string> {
  /** The screen that asks what its details don't know. */
  opensIn?: Screen;
  /** With others below it, it opens their list all the same. */
  leadsOn?: true;
  /** By then the customer has told what is to be done. */
  isSpecified?: true;
  /** It comes to wherever the vehicle stands. */
  isOnRoad?: true;
  /** Where the customer is doesn't matter: nobody comes to him. A wash has a place of its own. */
  hasNoPlace?: true;
  /** Insurers want to know where he is. */
  isInsurance?: true;
  /** A garage looks at the vehicle first, and several can be asked what they take. */
  isPaidLater?: true;
  /** The garage says itself what a repair costs, and stands for it. */
  hasWarranty?: true;
  /** What wears out again is worth a reminder. */
  comesAgain?: true;
}

const traits = {
  [serviceIds.carWash]: { opensIn: 'CarWash', hasNoPlace: true },
  [serviceIds.interiorCleaning]: {
    opensIn: 'InteriorCleaningService',
    leadsOn: true,
    isSpecified: true,
    comesAgain: true,
  },
  [serviceIds.polish]: { opensIn: 'PolishService', leadsOn: true, isSpecified: true, comesAgain: true },
  [serviceIds.roadSideHelp]: { isOnRoad: true },
  [serviceIds.urgentMechanic]: { isOnRoad: true },
  [serviceIds.troubleshooting]: {
    opensIn: 'TroubleshootService',
    isSpecified: true,
    isPaidLater: true,
    hasWarranty: true,
  },
  [serviceIds.bikeTroubleshooting]: { opensIn: 'TroubleshootServiceBike', isSpecified: true, hasWarranty: true },
  [serviceIds.carRepair]: { opensIn: 'TroubleshootService' },
  [serviceIds.carPaint]: { opensIn: 'PaintingService', isSpecified: true, isPaidLater: true },
  [serviceIds.gasConversion]: { opensIn: 'LPGConversionService', isSpecified: true, isPaidLater: true },
  [serviceIds.engineServicing]: { opensIn: 'EngineService', isSpecified: true, comesAgain: true },
  [serviceIds.healthCheck]: { opensIn: 'HealthCheckService', comesAgain: true },
  [serviceIds.lockdownCare]: { opensIn: 'LockdownCareService' },
  [serviceIds.fitnessHelp]: { opensIn: 'FitnessHelpService', isSpecified: true },
  [serviceIds.carInsurance]: { opensIn: 'CarInsuranceService', leadsOn: true, isInsurance: true },
  [serviceIds.bikeInsurance]: { opensIn: 'BikeInsuranceService', leadsOn: true, isInsurance: true },
  [serviceIds.subscriptions]: { opensIn: 'Vehicles' },
  [serviceIds.carSubscription]: { opensIn: 'Vehicles' },
  [serviceIds.carYear]: { opensIn: 'Vehicles' },
  [serviceIds.bikeSubscription]: { opensIn: 'Vehicles' },
  [serviceIds.steadix]: { opensIn: 'Pilotra', hasNoPlace: true },
  [serviceIds.bodyShare]: { hasNoPlace: true },
} as const satisfies Record<number, Traits>;

type ServiceScreen = Extract<(typeof traits)[keyof typeof traits], { opensIn: string }>['opensIn'];
const none: Traits<ServiceScreen> = {};

export const traitsOf = (id: number) => (traits as Record<number, Traits<ServiceScreen>>)[id] ?? none;

/** Prices are in taka; 0 stands for none. Where two texts say the same, the first is the Bengali one. */
export interface ServiceRecord {
  Id: number;
  ServiceName: string;
  EnglishName: string;
  /** HTML. */
  Description: string;
  EnglishDescription: string;
  CategoryId: number;
  /** The service above it; 0 for a top one. */
  ParentLevel: number;
  /** 1 for a top one. */
  Level: number;
  /** With services below it, it leads to them and can't be ordered itself. */
  ChildCount?: number;
  IconUrl: string;
  DescriptionImageUrl: string;
  OriginalPrice: number;
  DiscountedPrice: number;
  /** Nothing more comes to the price. */
  FixedPrice: boolean;
  /** What a garage asked for this service that belongs to the user. */
  GarageSpecificServicePrice?: number | null;
  AdvancedGaragePrice: number;
  isHomeDelivery: boolean;
  IsOnlyHomeDelivery?: boolean;
  HomeDeliveryFee?: number;
  /** Of the button that orders it. */
  ButtonLabel: string;
  HideCoupon: boolean;
  /** The customer trades time for money: he waits, and pays less. */
  HasCashBack: boolean;
  /** JSON text of a list of `CashbackWaitEntry`. */
  CashBackPercentAndWaitingDaysJson?: string | null;
  /** Part of the price returns as credit. */
  IsGeneralCashback: boolean;
  /** JSON text of a list of `GeneralCashbackRule`, of which the first counts. */
  GeneralCashBackJson?: string | null;
  HasAddOn?: boolean;
  /** JSON text of an object with the list `AddOns`, of which the first is offered. */
  AddOnJson?: string | null;
  showTextIN_BN?: boolean;
  /** What may come to a price that isn't fixed. */
  pricingNote_BN?: string | null;
  pricingNote_EN?: string | null;
  /** Paying by card or bKash costs extra. */
  ChargeGatewayFee?: boolean;
  DiscountPercentForOnlinePayment?: number;
  FixedDiscountAmountForOnlinePayment?: number;
  MaxDiscountCapForOnlinePayment?: number;
}

export const serviceName = ({ ServiceName, EnglishName }: Pick<ServiceRecord, 'ServiceName' | 'EnglishName'>) => ({
  en: EnglishName,
  bn: ServiceName,
});

/** An extra that can be ordered along with a service. */
export interface ServiceAddOn {
  AddOnName: string;
  AddOnPrice: number;
}

/** The garages name their prices first. */
export const isQuotationService = ({ ParentLevel }: { ParentLevel?: number }) =>
  ParentLevel === 150 || ParentLevel === 151;
