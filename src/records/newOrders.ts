import { deliveryTypes, type AdditionalInfoEntry, type DeliveryType, type TimeSlot } from './orders';
import type { PriceQuestion } from './prices';
import type { VehicleType } from './vehicles';

/** Orders on their way to the back end, under the names that the wire uses. */

/** Whatever a service's wizard has to say, by name; the offer of car-body advertising may say a name twice. */
export type AdditionalServiceInformation =
  | Record<string, string | number | boolean | null | undefined>
  | Pick<AdditionalInfoEntry, 'AttributeName' | 'AttributeValue'>[];

/** An order on its way to the back end. The order form sends it all, the other senders what they know. */
export interface ServiceOrderRequest {
  /** The session adds it unless the sender writes it in another form. */
  phone?: string;
  category: number;
  service: number;
  name: string | null;
  apptype: 'android' | 'ios';
  /** 0 for one that is only described, 1 to 5 for a kind of vehicle. */
  vehicleid: number;
  makemodel?: string;
  /** Of one that isn't registered: its name needn't say it. */
  vehicleType?: VehicleType;
  latitude: number | null;
  longitude: number | null;
  note: string;
  coupon: string;
  payfromcreditbalance: 0;
  requestedDateTime: string | null;
  deliveryTimeSlot?: TimeSlot | null;
  deliveryLocationType: DeliveryType;
  /** The garage; 0 and an empty text stand for none, too. */
  provider?: number | string | null;
  deliveryLocation: string | null;
  userAddressId?: number | null;
  /** Whom to call: 1 the customer, 2 his driver, 3 any of them. */
  callOption: number | null;
  isCallToConfirm: boolean;
  /** The customer whom the staff order for. */
  customerphone?: string | null;
  customername?: string | null;
  /** The price that the staff set, as typed. */
  priceFromSP?: string | number | null;
  additionalServiceInformation?: AdditionalServiceInformation;
  preSetteledCustomerPrice?: number | null;
  /** By which questions that price was found. */
  priceAskedFor?: PriceQuestion[];
  /** The service whose offer it was, where that isn't the ordered one. */
  offeredService?: number | null;
  /** The same order has the same name, however often it is sent. */
  orderKey?: string;
  isFreeOrder: boolean;
  spRank?: number | null;
  CashBackPercentage?: number;
  CashBackAmount?: number;
  Email?: string;
  DeliveryPeriod?: number;
  NextServiceAfterDays?: number | null;
  /** The garages that are asked for a quotation. */
  providerList?: number[] | null;
  orderWillBeQuot?: boolean;
  driverId?: number | null;
  IsPrepaidWithZeroValue?: boolean;
  Referral?: { ReferralCode: string; BonusDays: number } | null;
  SteadixSubscriptionPlan?: number;
  SteadixSubscriptionType?: number;
  HasPilotraFullSolution?: boolean;
}

/** An order as its sender knows it; where it is sent from is found out on the way. */
export type OrderDraft = Omit<ServiceOrderRequest, 'apptype' | 'latitude' | 'longitude' | 'payfromcreditbalance'> & {
  /** What it says of its price, sent among the answers. */
  told?: Record<string, number | null | undefined>;
};

export interface ServiceOrderResponse {
  /** Why there is no order: "Provider_Not_Found". */
  Status?: string;
  RequestId?: number;
  /** With it the order can be paid in a browser. */
  logInToken?: string;
  customerFee?: number;
  /** The ordered service. */
  Id?: number;
}

/** What every order says, where neither a vehicle nor a place nor a time belongs to it. */
export const bareOrder = {
  category: 1,
  vehicleid: 0,
  makemodel: '',
  note: '',
  coupon: '',
  requestedDateTime: null,
  deliveryLocationType: deliveryTypes.garage,
  provider: '',
  deliveryLocation: '',
  userAddressId: null,
  callOption: null,
  isCallToConfirm: false,
  customername: null,
  priceFromSP: null,
  isFreeOrder: false,
  spRank: null,
} satisfies Partial<OrderDraft>;
