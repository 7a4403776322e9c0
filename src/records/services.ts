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
  /** The same as a part of a bike's year. */
  bikeFullService: 217,
  bikeServicing: 223,
  /** What health checks are about; the two that can be ordered stand below it. */
  healthChecks: 224,
  lockdownCare: 225,
  /** The own car carries advertising. */
  bodyShare: 233,
  /** The driver monitoring. */
  steadix: 235,
} as const;

/** Help that comes to wherever the vehicle stands. */
export const onRoad: number[] = [serviceIds.roadSideHelp, serviceIds.urgentMechanic];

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
