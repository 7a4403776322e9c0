/*
 * Turns the answers of the wash form into an order. The time is booked first and the order is sent
 * only if that succeeds, so a refused time leaves no order behind. Booking and price come in from
 * the caller, and the state of the sending goes back to it as deed.
 */
import type { CouponAnswers } from '#/api/coupons';
import { usePlaceOrder } from '#/api/placeOrder';
import { useOrderPlaced } from '#/components/page/useOrderPlaced';
import { dayText, nowText, today, zonedText } from '#/i18n/dates';
import type { AddressRecord } from '#/records/addresses';
import type { GarageInfo } from '#/records/garages';
import { bareOrder } from '#/records/newOrders';
import { deliveryTypes, type TimeSlot } from '#/records/orders';
import { barePhone } from '#/records/phone';
import { ordersForOthers } from '#/records/roles';
import { serviceIds } from '#/records/services';
import { makeAndModel, type ChosenVehicle } from '#/records/vehicles';
import { useServed } from '#/state/served';
import { useAuth } from '#/state/session';
import type { useWashPrice } from './useWashPrice';
import type { GarageTab } from './WashGarages';

/**
 * Null stands for an answer that isn't there. A slot of 0 is a real answer, so compare it with
 * null and don't test whether it is truthy.
 */
export interface WashAnswers extends CouponAnswers {
  vehicle: ChosenVehicle | null;
  place: typeof deliveryTypes.garage | typeof deliveryTypes.savedAddress;
  address: Partial<AddressRecord> | null;
  tab: GarageTab;
  garage: GarageInfo | null;
  /** Null is today, also after midnight, as long as no time is chosen: that is one of a certain day. */
  day: string | null;
  /** Of the garage. */
  plant: number | null;
  /** Of the plant, on that day. */
  slot: number | null;
  /** At home. */
  time: TimeSlot | null;
}

/**
 * Here the day is settled: the caller has already put a real day in the place of null.
 */
interface Wash extends Omit<WashAnswers, 'day'> {
  day: string;
  price: ReturnType<typeof useWashPrice>;
  /** Whether the order can follow. */
  book: () => Promise<boolean>;
}

/** Books the time, and orders the wash. */
export function useWashOrder({ vehicle, place, address, garage, day, plant, slot, time, price, book }: Wash) {
  const user = useAuth(({ userInfo }) => userInfo);
  const customerPhone = useServed();
  const comesHome = place === deliveryTypes.savedAddress;
  // At the customer's home no plant or slot is taken, so null goes in place of the pair.
  const { placeOrder, ...deed } = usePlaceOrder(serviceIds.carWash, comesHome ? null : [plant, slot]);
  const end = useOrderPlaced();
  const { coupon } = price;

  async function order() {
    // Without a user it ends before anything is booked.
    if (!user) return;
    // An order that may stand already has its time.
    if (deed.state !== 'unknown' && !(await book())) return;
    // The bare order comes first, so that the fields named after it win. The slot, address and
    // address id are sent only for a wash at home, which keeps out answers left from before the
    // place was changed. Free is judged by the wash alone and by exactly 0: a wash at 0 with a way
    // of 50 has a total of 50 and is still free, while a price of null, not known yet, is not.
    const wanted = {
      ...bareOrder,
      phone: barePhone(user.Phone),
      service: serviceIds.carWash,
      name: user.Name,
      vehicleid: vehicle?.Id ?? 0,
      makemodel: vehicle ? makeAndModel(vehicle) : '',
      vehicleType: vehicle?.VehicleType,
      coupon: coupon.refused ? '' : coupon.typed,
      // Today it is wanted from now on.
      requestedDateTime: zonedText(day === dayText(today()) ? nowText() : day),
      deliveryTimeSlot: (comesHome && time) || undefined,
      deliveryLocationType: place,
      provider: garage?.value,
      deliveryLocation: (comesHome && address?.FullAddress) || null,
      userAddressId: (comesHome && address?.Id) || null,
      customerphone: ordersForOthers(user) ? customerPhone : null,
      preSetteledCustomerPrice: price.total,
      isFreeOrder: price.wash === 0,
      IsPrepaidWithZeroValue: price.wash === 0,
    };
    const placed = await placeOrder(wanted, garage?.label);
    // Without a placed order the form stays as it is, and the user can try again.
    if (placed) end({ service: serviceIds.carWash, RequestId: placed.RequestId, isPaidNow: true });
  }
  return { order, deed };
}
