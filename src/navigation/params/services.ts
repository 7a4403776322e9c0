import type { TextPair } from '#/i18n/texts';
import type { ChosenVehicle } from '#/records/vehicles';
import type { AnyParams } from './any';

/** A garage chosen before the service; the order then stays with it. */
export interface GarageInfo {
  /** The garage's id. */
  value: number;
  label: string;
  address: string | null;
  /** 1 regular, 2 standard, 3 digital. */
  rankValue: number;
}

/** What the screens of services are opened with, whoever opens them. Each reads what concerns it. */
export interface ServiceRouteParams {
  id?: number | null;
  /** In the language of the app. */
  serviceName?: string;
  /** Chosen already, and so not asked for. */
  vehicle?: ChosenVehicle | null;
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

export interface ServicesParams {
  ServiceListByParent_Screen: ServiceRouteParams;
  ServiceDetails_Screen: ServiceRouteParams;
  Order_A_Service_Screen_Old: AnyParams;
  OrderSuccess_Screen: OrderSuccessParams | undefined;
  MultipleGarageSelection: AnyParams;
  serviceIntro: ServiceRouteParams;
}
