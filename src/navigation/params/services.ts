import type { TextPair } from '#/i18n/texts';
import type { ChosenGarage, GarageInfo } from '#/records/garages';
import type { PriceParts, PriceQuestion } from '#/records/prices';
import type { ServiceRecord } from '#/records/services';
import type { ChosenVehicle, VehicleType } from '#/records/vehicles';

/** What the screens of services are opened with, whoever opens them. Each reads what concerns it. */
export interface ServiceRouteParams {
  id?: number | null;
  /** In the language of the app. */
  serviceName?: string;
  /** Chosen already, and so not asked for. */
  vehicle?: ChosenVehicle | null;
  /** For whom staff order; else it is the owner of the vehicle, or they find him. */
  customerPhone?: string;
  /** Chosen before the service; the order then stays with it. */
  garageInfo?: GarageInfo;
  /** The order whose job card the service is added to. */
  jobCardId?: number | null;
  /** What the platform takes of a service on a job card, in percent. */
  commision?: number;
  /** 150 and 151 mark services for which garages name their prices first. */
  parentLevel?: number;
  isFreeOrder?: boolean;
  /** The service is only looked at: it stands on a job card already. */
  fromJobCard?: boolean;
  /** Of the offer through which the service was opened. */
  DiscountPercent?: number;
  DiscountedFixedPrice?: number;
}

/** What the order form is opened with: the service, and what has been asked and agreed before. */
export interface OrderScreenParams extends Omit<PriceParts, 'base' | 'extras'> {
  service: ServiceRecord;
  /** What was asked for its price: the form asks it again. Without it, the service and the vehicle say what it costs. */
  asked?: PriceQuestion[];
  vehicle?: ChosenVehicle | null;
  customerPhone?: string;
  /** What was asked before was answered for this vehicle, and holds for no other. */
  isVehicleFixed?: boolean;
  /** Kinds of vehicle that the service isn't for. */
  filterVehicleType?: VehicleType[];
  /** The answers given so far, as the garage reads them: "Painting_Color Type" is "Pearl". */
  additionalServiceInformation?: Record<string, string | number | boolean | null | undefined>;
  serviceLocation?: 'Home' | 'Workshop' | null;
  isFreeOrder?: boolean;
  /** How long the customer waits for a lower price, in days. */
  DeliveryPeriod?: number;
  DeliveryDate?: string | null;
  Email?: string;
  /** From whose page the customer comes: the order is for that garage. */
  garageInfo?: GarageInfo;
  /** The garage that was chosen on its profile, which the form had opened. Another one can still be chosen. */
  chosenGarage?: GarageInfo;
  /** The service's name in the language of the app. */
  pageHeading?: string;
  /** The garages that are asked for a quotation. */
  providerList?: number[] | null;
  /** Of the wizard that it is opened from, where one may go back to and come again. */
  keeper?: string;
  /** The note to start with. */
  problemType?: string;
}

/** How something ended, and where its button leads. */
export interface OrderSuccessParams {
  message?: string;
  title?: string;
  btnText?: string;
  /** In place of the way home. */
  handleSubmit?: () => void;
  /** What the user was at before is still open: the way home leads there. */
  leadsBack?: boolean;
  animationType?: 'success' | 'error' | 'review';
  /** It ended badly. */
  error?: boolean;
  serviceId?: number;
  /** The service can be shared with others. */
  shareOption?: boolean;
  service?: TextPair;
}

export interface ServicesParams {
  ServiceListByParent_Screen: ServiceRouteParams;
  ServiceDetails_Screen: ServiceRouteParams;
  Order_A_Service_Screen_Old: OrderScreenParams;
  OrderSuccess_Screen: OrderSuccessParams | undefined;
  MultipleGarageSelection: {
    serviceName: string;
    /** Is given the chosen garages; then `handleService` goes on. */
    setGarageList: (garages: ChosenGarage[]) => void;
    handleService: () => void;
  };
  serviceIntro: ServiceRouteParams;
}
