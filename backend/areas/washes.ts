import { dayText, paperDay, parseDate } from '#/i18n/dates';
import { deliveryTypes, orderSteps } from '#/records/orders';
import { servicePrice } from '#/records/prices';
import { serviceIds } from '#/records/services';
import { getStaticConfig } from '#/records/staticConfig';
import { isFree, slotsOf, type WashPlant, type WashSlot } from '#/records/washes';
import { allow, Refusal, type Answers, type Caller } from '../answers';
import type { Garage } from '../sample/garages';
import type { World } from '../world';
import type { Order } from '../worlds/orders';
import type { WashBooking } from '../worlds/washes';
import { garageOf, garagePrice, ownGarage } from './garages';
import { known, priceByVehicleType } from './services';
import { findServed, ownerOf } from './vehicles';

const { carWash } = serviceIds;

/** Each hour in which a plant works, but the one of the midday break. */
const hours = [9, 10, 11, 12, 13, 14, 15, 16, 17, 18];
const BREAK = 13;
/** In milliseconds: how long a time is kept for somebody whose order hasn't come yet. */
const KEPT = 10 * 60 * 1000;

export const washes = {
  GET_CAR_WASH_GARAGE_PRICE({ GarageId, vehicleId, vehicleType }, caller) {
    const garage = caller.world.garages.find(({ Id }) => Id === GarageId);
    if (!garage) throw new Refusal('This garage was not found');
    const service = known(carWash);
    const usual = priceByVehicleType(service, vehicleType) || servicePrice(service);
    const price = garagePrice(garage, { ServiceId: carWash, VehicleType: vehicleType }) ?? usual;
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
          (other) => isSame(one, other) && other.order && other.phone === user.Phone && other.vehicle === one.vehicle,
        ),
    );
    // A day's plants are for everybody.
    if (wanted.length > 1) throw new Refusal('Choose one time');
    for (const one of wanted) {
      const garage = world.garages.find(({ Id }) => Id === garageOfPlant(one.plant));
      const slot = garage && plantsOf(garage, one.day, caller).find(({ PlantId }) => PlantId === one.plant);
      const isLeft = slot && slotsOf(slot).some((other) => other.Id === one.slot && isFree(other));
      if (!isLeft) {
        throw new Refusal({
          en: 'Somebody else has just taken this time. Please choose another one.',
          bn: 'এই সময়টি এইমাত্র অন্য কেউ নিয়েছেন। অন্য একটি সময় বেছে নিন।',
        });
      }
    }
    // Whoever chooses again gives up what he had chosen before.
    world.washes = world.washes.filter(({ phone, order }) => order || phone !== user.Phone);
    const bookedAt = new Date().toISOString();
    world.washes.push(...wanted.map((one) => ({ ...one, phone: user.Phone, name: user.Name, bookedAt, order: null })));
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

const dayOf = (date: string) => paperDay(date, 'YYYY-MM-DD');

/** As long as a garage hasn't said how it washes: the larger ones have two plants. */
const washingOf = ({ rank, wash }: Garage) =>
  wash ?? { NoOfWashPlant: rank - 1, AverageWashTime: 30, NextOffDay: null };

/** They begin with the garage's own number. */
const plantNumbers = (garage: Garage) =>
  Array.from({ length: washingOf(garage).NoOfWashPlant }, (_, place) => 10 * garage.Id + place + 1);
const garageOfPlant = (plant: number) => Math.floor(plant / 10);

const isSame = (one: Pick<WashBooking, 'plant' | 'day' | 'slot'>, other: WashBooking) =>
  one.plant === other.plant && one.day === other.day && one.slot === other.slot;

/** A garage's plants on a day, as the caller may see them: his own time stays open to him until it is ordered. */
function plantsOf(garage: Garage, day: string, caller: Caller): WashPlant[] {
  const { world, user } = caller;
  const date = parseDate(`${day}T12:00:00`)!;
  const isOff = washingOf(garage).NextOffDay?.includes(day);
  if (isOff || garage.OffDaysList?.includes(date.toLocaleDateString('en', { weekday: 'long' }))) return [];
  const seesAll = ownGarage(caller)?.Id === garage.Id;
  const now = paperDay(new Date().toISOString(), 'YYYY-MM-DD HH');
  const opens = parseInt(garage.OpenHour ?? '', 10) || 0;
  const closes = parseInt(garage.ClosingHour ?? '', 10) || 24;
  return plantNumbers(garage).map((PlantId) => ({
    PlantId,
    BookingDate: dayText(date),
    BookingInfoJson: JSON.stringify(
      hours.map((hour): WashSlot => {
        const booking = world.washes.find(
          (one) => isSame({ plant: PlantId, day, slot: hour }, one) && isHeld(one, world),
        );
        const isOwn = booking?.phone === user.Phone;
        return {
          Id: hour,
          StartTime: clock(hour),
          EndTime: clock(hour + 1),
          IsBooked: !!booking && !(isOwn && !booking.order),
          IsDisabled:
            hour === BREAK || hour < opens || hour >= closes || `${day} ${String(hour).padStart(2, '0')}` <= now,
          BookedBy:
            booking && (isOwn || seesAll)
              ? { Phone: booking.phone, Name: booking.name, BookedForVehicleId: booking.vehicle }
              : null,
        };
      }),
    ),
  }));
}

const clock = (hour: number) => `${String(((hour + 11) % 12) + 1).padStart(2, '0')}:00 ${hour < 12 ? 'AM' : 'PM'}`;

function isHeld({ order, bookedAt }: WashBooking, { orders }: World) {
  if (!order) return Date.now() - Date.parse(bookedAt) < KEPT;
  return lastStep(orders.find(({ RequestId }) => RequestId === order)) !== orderSteps.cancelled;
}

const lastStep = (order: Order | undefined) => order?.steps.at(-1)?.StatusId;

/** The time that was kept for an order belongs to it from now on. */
export function orderWash({ RequestId, place }: Order, { world, user }: Caller) {
  if (place.type !== deliveryTypes.garage) return;
  const kept = world.washes.find(({ phone, order }) => !order && phone === user.Phone);
  if (kept) kept.order = RequestId;
}

/** When the car is washed, written the same in both languages; nothing for any other order. */
export function washTime({ RequestId }: Order, { washes }: World) {
  const booking = washes.find(({ order }) => order === RequestId);
  if (!booking) return null;
  const time = `${clock(booking.slot)} - ${clock(booking.slot + 1)}`;
  return { en: time, bn: time };
}

const freeAfter = ({ appInfo }: World) => getStaticConfig(appInfo.StaticConfigurations).FreeCarWashOnNOrder || Infinity;

/** So many washes has the customer had since the last free one. */
function washesSinceFree(customer: string, world: World) {
  const had = world.orders.filter(
    ({ customer: owner, ServiceId, steps }) =>
      owner === customer && ServiceId === carWash && steps.some(({ StatusId }) => StatusId === orderSteps.done),
  ).length;
  const every = freeAfter(world);
  return every === Infinity ? had : had % (every + 1);
}

export const isWashFree = (customer: string, world: World) => washesSinceFree(customer, world) >= freeAfter(world);
