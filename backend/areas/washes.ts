/*
 * Answers calls about car washes at garages: the price, the times left on a day, keeping one of
 * them, and the washing settings. Times are worked out from opening hours on request; world.washes
 * holds just what was taken of them. A time is first kept without an order and soon lapses, unless
 * orderWash ties it to one; moveWash then follows that order to another day. isHeld decides
 * whether a booking still counts.
 */
import { dayText, momentAt, paperDay, parseDate, plainDay } from '#/i18n/dates';
import { ownPrice } from '#/records/garageOffers';
import { deliveryTypes } from '#/records/orders';
import { servicePrice } from '#/records/prices';
import { serviceIds } from '#/records/services';
import { getStaticConfig } from '#/records/staticConfig';
import { slotOf } from '#/records/timeSlots';
import { isFree, slotsOf, type WashPlant, type WashSlot } from '#/records/washes';
import { daysOfTheWeek } from '#/records/week';
import { allow, Refusal, type Answers, type Caller } from '../answers';
import { HOUR } from '../sample/days';
import type { Garage } from '../sample/garages';
import type { World } from '../world';
import type { Order } from '../worlds/orders';
import type { WashBooking } from '../worlds/washes';
import { garageOf, ownGarage } from './garages';
import { washingOf } from './garageSetup';
import { tellCustomer, tellGarage } from './orders/news';
import { isCancelled, isDone, isOwnWork } from './orders/steps';
import { termsOf } from './orders/terms';
import { known, priceByVehicleType } from './services';
import { findServed, ownerOf } from './vehicles';

const { carWash } = serviceIds;

/** In milliseconds: how long a time is kept for somebody whose order hasn't come yet. */
const KEPT = 10 * 60 * 1000;

export const washes = {
  GET_CAR_WASH_GARAGE_PRICE({ GarageId, vehicleId, vehicleType }, caller) {
    const garage = caller.world.garages.find(({ Id }) => Id === GarageId);
    if (!garage) throw new Refusal('This garage was not found');
    const service = known(carWash);
    // A price of 0 for the vehicle type falls through to the service's price, while a garage's own
    // price of 0 stands, since ?? passes over null and undefined alone.
    const usual = priceByVehicleType(service, vehicleType) || servicePrice(service);
    const price = ownPrice(garage.prices, { ServiceId: carWash, VehicleType: vehicleType }) ?? usual;
    const customer = vehicleId ? ownerOf(findServed(vehicleId, caller)) : caller.phone;
    return {
      CarWashPrice: isWashFree(customer, caller.world) ? 0 : price,
      PriceBeforeDiscount: Math.max(price, usual),
      NumberOfCompletedCarWash: washesSinceFree(customer, caller.world),
    };
  },

  GET_CAR_WASH_SLOTS({ GarageId, BookingDate }, caller) {
    const { world } = caller;
    const garage = world.garages.find(({ Id }) => Id === Number(GarageId)) ?? garageOf(world, String(GarageId));
    if (!garage) throw new Refusal('This garage was not found');
    return { Bookings: plantsOf(garage, dayOf(BookingDate), caller) };
  },

  SAVE_CAR_WASH_SLOTS({ Bookings }, caller) {
    const { world, user } = caller;
    // Whole plants come back from the client, so the caller's wish is picked out by IsBooked with
    // his own phone. Times he has already ordered look the same and are dropped by the second
    // filter.
    const wanted = Bookings.flatMap((plant) =>
      slotsOf(plant)
        .filter(({ IsBooked, BookedBy }) => IsBooked && BookedBy?.Phone === user.Phone)
        .map(({ Id, BookedBy }) => ({
          plant: plant.PlantId,
          day: dayOf(plant.BookingDate),
          slot: Id,
          vehicle: BookedBy!.BookedForVehicleId,
        })),
    ).filter(
      (one) =>
        !world.washes.some(
          (other) =>
            isSame(one, other) &&
            other.order &&
            isHeld(other, world) &&
            other.phone === user.Phone &&
            other.vehicle === one.vehicle,
        ),
    );
    // A day's plants are for everybody.
    if (wanted.length > 1) throw new Refusal('Choose one time');
    // Tested before anything is changed, so a refusal leaves his earlier choice in place. The
    // times are worked out afresh, as those the client sends may be out of date.
    for (const one of wanted) {
      const garage = garageWith(one.plant, world);
      const slot = garage && plantsOf(garage, one.day, caller).find(({ PlantId }) => PlantId === one.plant);
      const isLeft = slot && slotsOf(slot).some((other) => other.Id === one.slot && isFree(other));
      if (!isLeft) {
        throw new Refusal({
          en: 'Somebody else has just taken this time. Please choose another one.',
          bn: 'এই সময়টি এইমাত্র অন্য কেউ নিয়েছেন। অন্য একটি সময় বেছে নিন।',
        });
      }
    }
    // Whoever chooses again gives up what he had chosen before for the same vehicle.
    const isGivenUp = (other: WashBooking) =>
      !other.order &&
      other.phone === user.Phone &&
      wanted.some((one) => one.vehicle === other.vehicle || isSame(one, other));
    // Comes before the push, or the new booking would be removed with the old one. An empty wish
    // removes nothing.
    world.washes = world.washes.filter((other) => !isGivenUp(other));
    const bookedAt = new Date().toISOString();
    for (const one of wanted) {
      // The length is stored with the booking, so that a later change of the garage's wash time
      // doesn't move its end.
      const minutes = washMinutes(garageWith(one.plant, world)!);
      world.washes.push({ ...one, minutes, phone: user.Phone, name: user.Name, bookedAt, order: null });
    }
    return {};
  },

  GET_GARAGE_INFO_WASH({ GarageId }, { world }) {
    const garage = world.garages.find(({ Id }) => Id === GarageId);
    if (!garage) throw new Refusal('This garage was not found');
    const Weekend = JSON.stringify((garage.OffDaysList ?? []).map((Day) => ({ Day })));
    return { garageInfoForWash: { ...washingOf(garage), Weekend } };
  },

  SAVE_GARAGE_INFO_WASH({ GarageId, weekend, ...washing }, caller) {
    const garage = ownGarage(caller);
    allow(!!garage && garage.Id === GarageId);
    garage.wash = washing;
    garage.OffDaysList = JSON.parse(weekend).map(({ Day }: { Day: string }) => Day);
    return {};
  },
} satisfies Answers;

/**
 * Noon is far from both ends of a day, so an hour gained or lost to summer time can't turn it into
 * a neighbouring date.
 */
const noonOf = (day: string) => parseDate(`${day}T12:00:00`)!;
const dayOf = (date: string) => paperDay(date, 'YYYY-MM-DD');

/** The numbers of plants begin with the garage's own. */
const garageWith = (plant: number, { garages }: World) => garages.find(({ Id }) => Id === Math.floor(plant / 10));

const isSame = (one: Pick<WashBooking, 'plant' | 'day' | 'slot'>, other: WashBooking) =>
  one.plant === other.plant && one.day === other.day && one.slot === other.slot;

/** Nobody comes on a day off, of every week or of one. */
const isClosed = (garage: Garage, day: string) =>
  !!washingOf(garage).NextOffDay?.includes(day) || !!garage.OffDaysList?.includes(daysOfTheWeek[noonOf(day).getDay()]!);

const minutesOf = ({ minutes }: WashBooking, garage: Garage) => minutes ?? washMinutes(garage);
/**
 * A wash time of 0 becomes 30 as well, because beginnings divides by it.
 */
const washMinutes = (garage: Garage) => washingOf(garage).AverageWashTime || 30;

/**
 * When washes begin on a day: one after the other from opening until closing. Those past midnight are on the day after
 * the one on which it opened.
 */
function beginnings(garage: Garage, day: string) {
  const [opens, closes] = [garage.OpenHour ?? '00:00', garage.ClosingHour ?? '24:00'].map((time) => {
    const [hours = 0, minutes = 0] = time.split(':').map(Number);
    return 60 * hours + minutes;
  }) as [number, number];
  // Closing at or before the opening hour means the next day: 20:00 to 02:00 runs from minute 1200
  // to 1560, and equal hours make a full day.
  const end = closes > opens ? closes : closes + 24 * 60;
  const length = washMinutes(garage);
  // Only washes that end by closing are begun. From 1200 to 1560 with 50 minutes each, seven fit;
  // the last starts at 1500, which is 25 in hours and so 1 on the following day.
  const starts = Array.from({ length: Math.floor((end - opens) / length) }, (_, turn) => (opens + turn * length) / 60);
  // Days off are tested for the day of opening: the hours after midnight remain when the evening
  // before was open, even if this day is off.
  const dayBefore = plainDay(noonOf(day), { days: -1 });
  return [
    ...(isClosed(garage, dayBefore) ? [] : starts.filter((start) => start >= 24).map((start) => start - 24)),
    ...(isClosed(garage, day) ? [] : starts.filter((start) => start < 24)),
  ];
}

/** A garage's plants on a day. Its own people see what was booked there, whatever has changed since. */
function plantsOf(garage: Garage, day: string, caller: Caller): WashPlant[] {
  const { world } = caller;
  const bookings = world.washes.filter(
    (one) => one.day === day && garageWith(one.plant, world) === garage && isHeld(one, world),
  );
  const isOwn = ownGarage(caller)?.Id === garage.Id;
  const usual = beginnings(garage, day);
  const open = usual.length ? washingOf(garage).NoOfWashPlant : 0;
  // A garage that went from three plants to one still sees the third while something is booked
  // there, because the last digit of the plant's number raises the count. Customers get the
  // present number, and none on a day without beginnings.
  const count = Math.max(open, ...(isOwn ? bookings.map(({ plant }) => plant % 10) : []));
  return Array.from({ length: count }, (_, index) => {
    // garageWith undoes this by dividing by 10: garage 2087 has plants 20871, 20872 and so on,
    // with room for nine.
    const PlantId = 10 * garage.Id + index + 1;
    const booked = bookings.filter(({ plant }) => plant === PlantId);
    const starts = [...(index < open ? usual : []), ...(isOwn ? booked.map(({ slot }) => slot) : [])];
    // A booked time may also be a usual one, hence the Set. Without the comparison, sort would
    // order numbers as text, 10 before 9.
    const slots = [...new Set(starts)]
      .sort((one, other) => one - other)
      .map((start) => slotAt(start, { garage, day, booked, isOwn }, caller));
    return { PlantId, BookingDate: dayText(noonOf(day)), BookingInfoJson: JSON.stringify(slots) };
  });
}

interface PlantDay {
  garage: Garage;
  day: string;
  /** What is taken of the plant. */
  booked: WashBooking[];
  /** The caller works there. */
  isOwn: boolean;
}

/** One time of a plant, as the caller may see it: his own stays open to him until it is ordered. */
function slotAt(start: number, { garage, day, booked, isOwn }: PlantDay, { user }: Caller): WashSlot {
  const isOpenTo = ({ phone, order }: WashBooking) => phone === user.Phone && !order;
  const endOf = (one: WashBooking) => one.slot + minutesOf(one, garage) / 60;
  const booking = booked.find(({ slot }) => slot === start);
  const end = booking ? endOf(booking) : start + washMinutes(garage) / 60;
  // Lengths may have changed since a booking was made, so others can reach into this time. One
  // from 9.5 to 10.5 disables a start at 10 but not one at 10.5, as touching ends don't cross.
  const isCrossed = booked.some((one) => one !== booking && !isOpenTo(one) && one.slot < end && start < endOf(one));
  // The caller's own time without an order has IsBooked false, yet BookedBy names him. Another's
  // booking shows as taken without a name, except to the garage's people.
  return {
    Id: start,
    StartTime: clock(start),
    EndTime: clock(end),
    IsBooked: !!booking && !isOpenTo(booking),
    IsDisabled: isCrossed || momentAt(noonOf(day), '00:00:00') + start * HOUR <= Date.now(),
    BookedBy:
      booking && (booking.phone === user.Phone || isOwn)
        ? { Phone: booking.phone, Name: booking.name, BookedForVehicleId: booking.vehicle }
        : null,
  };
}

/** "09:30 AM" for 9.5. */
function clock(hours: number) {
  // Rounding is needed because 9:20 is 9.333… in hours. The remainder brings an end past midnight
  // back: 24.5 gives 30 minutes, so 12:30 AM.
  const minutes = Math.round(60 * hours) % (24 * 60);
  const hour = Math.floor(minutes / 60);
  return `${twoDigits(((hour + 11) % 12) + 1)}:${twoDigits(minutes % 60)} ${hour < 12 ? 'AM' : 'PM'}`;
}
const twoDigits = (count: number) => String(count).padStart(2, '0');

/**
 * Lapsing is judged on reading; no timer deletes anything. With an order there is no time limit:
 * the booking counts until the order is cancelled or givenUp is set, and also when the order isn't
 * found.
 */
function isHeld({ order, bookedAt, givenUp }: WashBooking, { orders }: World) {
  if (givenUp) return false;
  if (!order) return Date.now() - Date.parse(bookedAt) < KEPT;
  const found = orders.find(({ RequestId }) => RequestId === order);
  return !found || !isCancelled(found);
}

/** The time that was kept for an order, by the vehicle that was named for both, belongs to it from now on. */
export function orderWash(order: Order, vehicleid: number, { world, user }: Caller) {
  order.isFreeWash = isWashFree(order.customer, world);
  if (order.place.type !== deliveryTypes.garage) return;
  const kept = world.washes.find(
    ({ phone, vehicle, order }) => !order && phone === user.Phone && vehicle === vehicleid,
  );
  if (kept) kept.order = order.RequestId;
}

/**
 * On another day a wash has the same time, unless somebody has that already, or another part of the day was agreed: then
 * it has none, until it is moved again.
 */
export function moveWash(order: Order, world: World) {
  const booking = world.washes.find((one) => one.order === order.RequestId);
  const garage = booking && garageWith(booking.plant, world);
  const { day, slot } = termsOf(order, world);
  if (!booking || !garage || !day) return;
  // A copy, since the day and givenUp are overwritten below and isNews compares them with what
  // they were.
  const before = { ...booking };
  booking.day = dayOf(day);
  const endOf = (one: WashBooking) => one.slot + minutesOf(one, garage) / 60;
  const isTaken = world.washes.some(
    (other) =>
      other !== booking &&
      other.plant === booking.plant &&
      other.day === booking.day &&
      isHeld(other, world) &&
      other.slot < endOf(booking) &&
      booking.slot < endOf(other),
  );
  const isElsewhen = !!slot && slot !== slotOf(booking.slot);
  // Another part of the day counts before a clash, which no longer matters then. A later move that
  // finds the time open sets undefined, and the booking holds again.
  booking.givenUp = isElsewhen ? 'moved' : isTaken ? 'taken' : undefined;
  // A clash is told once for a day: repeating the move to the same day stays silent, while a clash
  // on a different day is told anew.
  const isNews = before.givenUp !== 'taken' || before.day !== booking.day;
  if (booking.givenUp === 'taken' && isNews) tellTaken(timeOf(booking, garage), order, world);
}

/** Also whoever has agreed to that day didn't read it. */
function tellTaken(time: string, order: Order, world: World) {
  const text = {
    en: `Somebody else has ${time} on that day. Please agree on another time.`,
    bn: `ওই দিনে ${time} সময়টি অন্য কেউ নিয়েছেন। অন্য একটি সময় ঠিক করে নিন।`,
  };
  tellCustomer(order, text, { world });
  tellGarage(order, text, { world });
}

const timeOf = (booking: WashBooking, garage: Garage) =>
  `${clock(booking.slot)} - ${clock(booking.slot + minutesOf(booking, garage) / 60)}`;

/** When the car is washed, written the same in both languages; nothing for any other order. */
export function washTime({ RequestId }: Order, world: World) {
  const booking = world.washes.find(({ order }) => order === RequestId);
  const garage = booking && garageWith(booking.plant, world);
  if (!booking || !garage || booking.givenUp) return null;
  const time = timeOf(booking, garage);
  return { en: time, bn: time };
}

/**
 * Without a number, or with 0, the limit is Infinity, which no count reaches, so no wash is free.
 */
const freeAfter = ({ appInfo }: World) => getStaticConfig(appInfo.StaticConfigurations).FreeCarWashOnNOrder || Infinity;

/** So many washes has the customer had towards a free one, which stays his until he orders it. */
function washesSinceFree(customer: string, world: World) {
  const washes = world.orders.filter((order) => order.customer === customer && order.ServiceId === carWash);
  const had = washes.filter((order) => !order.isFreeWash && isDone(order) && !isOwnWork(order)).length;
  const taken = washes.filter((order) => order.isFreeWash && !isCancelled(order)).length;
  const every = freeAfter(world);
  // Infinity is answered first because 0 * Infinity is NaN. With a free wash after 5, 12 had and 1
  // taken leave 7, cut to 5, so the next is free. Once that is ordered, 12 - 10 leaves 2;
  // cancelling it brings back the 5.
  return every === Infinity ? had : Math.min(every, Math.max(0, had - taken * every));
}

export const isWashFree = (customer: string, world: World) => washesSinceFree(customer, world) >= freeAfter(world);
