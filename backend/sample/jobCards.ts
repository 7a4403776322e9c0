/*
 * Writes the job cards that garages have made out for the sample orders. Orders put to several
 * garages are matched by position with the quotations, and orders for the repair service all get
 * the same repair. Both end as the same kind of record, with its content as JSON text and its
 * state named by cardMoves.
 */
import { cardMoves, cardStates, type CardState } from '#/records/jobCardRights';
import type { JobCardDetail, JobCardResult } from '#/records/jobCards';
import { vehicleTypes } from '#/records/vehicles';
import type { Order } from '../worlds/orders';
import { findService } from './catalogue';

const REPAIR = 222;
/**
 * Stands on every line of a card, and on the card itself when its order names no technician.
 */
const technician = '01711000003';

/** A tenth of a price is the platform's. */
const split = (customerPrice: number, supplierPrice = 0) => {
  // The tenth is taken from what the supplier leaves, and the garage gets the rest, so the shares
  // add up to customerPrice whatever the rounding. For split(1750, 1400) 350 are left: 35 for the
  // platform and 315 for the garage.
  const torvanaPrice = Math.round((customerPrice - supplierPrice) / 10);
  return { customerPrice, supplierPrice, torvanaPrice, garagePrice: customerPrice - supplierPrice - torvanaPrice };
};

/** What the garages have answered that were asked for the same: a price, nothing yet, or that they want to see the car. */
const quotations = [52_000, 47_500, null, 0];

const at = (JobStatus: CardState) => {
  const { en, bn } = cardMoves[JobStatus];
  return { JobStatus, JobStatusName: en, JobStatusBnName: bn };
};

/** What the garages have put on paper: a repair that waits for the customer's word, quotations, and an inspection. */
export function sampleJobCards(orders: Order[]): JobCardResult[] {
  const asked = orders
    .filter(({ isAsked }) => isAsked)
    .flatMap((order, index) => {
      const price = quotations[index];
      // Here 0 and null part ways. 0 gives a card without content that waits for an inspection;
      // null gives no card, and neither does an asked order after the fourth.
      if (!price) return price === 0 ? [{ order, content: {}, state: at(cardStates.toInspect) }] : [];
      return [{ order, content: quotation(order, price), state: at(cardStates.inReview) }];
    });
  const repairs = orders
    .filter(({ ServiceId }) => ServiceId === REPAIR)
    .map((order) => ({ order, content: repair(order), state: at(cardStates.inReview) }));
  // Numbering comes after the lists are joined, so an order without a card leaves no gap in the
  // Ids.
  return [...asked, ...repairs].map(({ order, content, state }, index) => ({
    Id: 701 + index,
    ServiceRequestId: order.RequestId,
    DetailJson: JSON.stringify(content),
    ...state,
    ServiceProviderId: order.garage!,
    Note: null,
    RequestedByPhone: order.customer,
    ServiceProviderPhone: order.technician ?? technician,
    VehicleType: vehicleTypes.car,
    CreatedDate: order.orderDate,
    StatusChangedTime: order.orderDate.slice(0, -1),
    DeliveryDate: order.deliveryDate ?? '9999-12-31T00:00:00',
    DeliveryTimeSlot: order.slot && JSON.stringify({ id: order.slot }),
    ServiceProviderFMTWL: 50,
    ServiceProviderNEMTWL: 25,
    SPInitiatedFMTWL: 0,
    SPInitiatedNEMTWL: 0,
    ServicePriceCommission: 10,
    TaskPriceCommission: 10,
    PartsPriceCommission: 5,
    SPInitiatedCommissionPercent: 7,
    SPInitiatedPartsPriceCommission: 3,
    IsSPInitiated: false,
  }));
}

const repair = ({ orderDate }: Order): JobCardDetail => ({
  serviceList: [],
  taskList: [
    {
      ...split(2700),
      serviceId: 0,
      serviceUUId: 1,
      isServiceItem: true,
      serviceName: 'সামনের সাসপেনশন রিপেয়ার',
      englishName: 'Front suspension repair',
      iconUrl: null,
      addedOnCardBy: technician,
      orderDate,
      warranty: 3,
    },
  ],
  partsPriceList: [
    {
      ...split(1750, 1400),
      partsPriceId: 3503,
      id: 0,
      name: 'Shock Absorber Allion-48510',
      iconUrl: null,
      manufacturer: 'KYB',
      supplierId: 1042,
      supplierName: 'নুরুল অটো পার্টস',
      warranty: 12,
      quantity: 2,
      stockCount: 7,
      addedOnCardBy: technician,
      orderDate,
    },
  ],
});

function quotation({ ServiceId, orderDate }: Order, price: number): JobCardDetail {
  // An asked order must name a service of the catalogue, or taking the names from undefined
  // throws.
  const { ServiceName, EnglishName } = findService(ServiceId)!;
  const service = { serviceId: ServiceId, serviceName: ServiceName, englishName: EnglishName, iconUrl: null };
  return {
    serviceList: [{ ...split(price), ...service, addedOnCardBy: technician, orderDate }],
    taskList: [],
    partsPriceList: [],
  };
}
