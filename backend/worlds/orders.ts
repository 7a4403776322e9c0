import type { JobCardResult } from '#/records/jobCards';
import type { SxPlan } from '#/records/monitoring';
import type { AdditionalInfoEntry, DeliveryType, PaymentGateway, TimeSlot } from '#/records/orders';
import { sampleJobCards } from '../sample/jobCards';
import { sampleOrders } from '../sample/orders';

/** A step that was taken. */
export interface OrderStep {
  StatusId: number;
  When: string;
  ImageUrl: string | null;
  voiceUrl?: string | null;
  statusNote?: string;
  /** The phone of who has reported the work as done; missing where that doesn't count. */
  by?: string;
}

/** An order as the back end keeps it; what callers read is worked out from it. Phones are national numbers. */
export interface Order {
  RequestId: number;
  /** With it the order can be paid in a browser. */
  LoginToken: string;
  ServiceId: number;
  ParentId: number | null;
  /** Its garage was asked for a quotation of what its parent orders. */
  isAsked?: boolean;
  /** Its garage works on another quotation than the customer has read. */
  isReworked?: boolean;
  CompanyId: number | null;
  customer: string;
  customerName: string | null;
  addedBy: string;
  /** As what, whatever he is today. Older orders don't say. */
  addedAs?: string;
  /** The name that his phone gave it. */
  orderKey?: string;
  /** It was its garage's own sale, of which that has another share. Older orders don't say. */
  isBegunByGarage?: boolean;
  /** The garage for which he worked then. Older orders don't say it. */
  addedAt?: number;
  vehicle: { id: number | null; model: string | null };
  garage: number | null;
  technician: string | null;
  /** Who did the work, where somebody else looks after its claim. */
  doneBy?: string | null;
  orderDate: string;
  deliveryDate: string | null;
  slot: TimeSlot | null;
  place: {
    type: DeliveryType;
    address: string | null;
    latitude: number | null;
    longitude: number | null;
    /** The saved address that it goes by when that is corrected; 0 is the one of the customer's profile. */
    savedId?: number;
  };
  /** 1 the customer, 2 his driver, 3 any of them. */
  callOption: number | null;
  coupon: string;
  /** What it cost the customer all in all when it was ordered; 0 where garages name the price, too. */
  fee: number;
  /** The job card on which its customer has agreed to a price, though nothing may be left of that. */
  pricedCard?: number;
  discount: number;
  cashBack: number;
  /** The vehicle needs the same again so many days after it is done, as its customer has planned. */
  nextAfter?: number;
  /** The customer waits so many days from his payment on, for which less is asked of him; the agreement goes to his address. */
  waiting?: { days: number; email: string };
  /** Agreed for whatever price its garage names: so much of that is Torvana's, in percent. */
  cashbackPercent?: number;
  payments: { gateway: PaymentGateway; amount: number; date: string }[];
  /** The latest last. */
  steps: OrderStep[];
  answers: AdditionalInfoEntry[];
  feedback?: { review: number; remark?: string; comment?: string };
  /** One of so many. */
  isFreeWash?: boolean;
  /** What an owner lets his driver refuel, and where; 0 and "0" stand for any. `driver` is who was asked. */
  fuel?: { type: string; city: string; area: number | string; stations: string; driver?: number | null };
  /** Which driver it has monitored, for how long, and by whose code he came: both gain the further days. */
  monitoring?: { driver: number; plan: SxPlan; inviter?: number; bonusDays: number };
  /** What proves a refuelling, and who drove the car then: a driver's id, or null. Older orders don't say that. */
  refuel?: {
    meterImage: string;
    odometerImage: string | null;
    isVerified: boolean;
    driver?: number | null;
    /** Where it was. */
    station?: number;
  };
}

export interface OrdersWorld {
  /** In the order of their numbers. */
  orders: Order[];
  jobCards: JobCardResult[];
}

export function ordersWorld(): OrdersWorld {
  const orders = sampleOrders();
  return { orders, jobCards: sampleJobCards(orders) };
}
