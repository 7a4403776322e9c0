import { daysBetween, daysFrom, monthsFrom, parseDate, today } from '#/i18n/dates';
import { serviceIds } from '#/records/services';
import { vehicleTypes, type VehicleRecord } from '#/records/vehicles';
import { findService } from '../../sample/catalogue';
import type { World } from '../../world';
import { doneOn } from '../orders/steps';

const { engineServicing, bikeServicing, bikeFullService, carInsurance, bikeInsurance, fitnessHelp } = serviceIds;

/** What a vehicle needs again after its time, by the dates from which that counts. */
export const renewals: [dates: (keyof VehicleRecord)[], services: number[]][] = [
  [['LastServicingDate'], [engineServicing, bikeServicing, bikeFullService]],
  [['InsuranceExpiryDate'], [carInsurance, bikeInsurance]],
  [['FitnessExpiryDate', 'TaxTokenExpiryDate'], [fitnessHelp]],
];

/** One does for the other. */
export const isSameNeed = (one: number, other: number | null) =>
  one === other || renewals.some(([, services]) => services.includes(one) && services.some((id) => id === other));

interface Due {
  id: number;
  due: number;
}

/** What its owner wants again after so many days, unless the vehicle has had it since. */
function planned(vehicle: VehicleRecord, { orders }: World): Due[] {
  const done = orders.flatMap((order) => {
    const end = order.vehicle.id === vehicle.Id && doneOn(order);
    return end ? [{ ...order, end }] : [];
  });
  return done.flatMap(({ ServiceId: id, nextAfter, end }) => {
    if (!nextAfter) return [];
    const [dates = []] = renewals.find(([, services]) => services.includes(id)) ?? [];
    const isLast =
      dates.every((date) => !(Date.parse(String(vehicle[date])) > Date.parse(end))) &&
      !done.some((other) => other.end > end && isSameNeed(other.ServiceId, id));
    return isLast ? [{ id, due: daysFrom(parseDate(end)!, nextAfter).getTime() }] : [];
  });
}

/**
 * The service that a vehicle needs next: its servicing after its period, and its papers a year after their renewal. The
 * help with fitness and tax isn't for bikes.
 */
export function dueService(vehicle: VehicleRecord, world: World) {
  const wishes = planned(vehicle, world);
  const isBike = vehicle.VehicleType === vehicleTypes.bike;
  const { LastServicingDate, ServicingPeriod, FitnessExpiryDate, InsuranceExpiryDate, TaxTokenExpiryDate } = vehicle;
  const [next] = [
    {
      id: isBike ? bikeServicing : engineServicing,
      since: LastServicingDate,
      months: Number(ServicingPeriod) || 3,
    },
    ...(isBike ? [] : [FitnessExpiryDate, TaxTokenExpiryDate]).map((since) => ({
      id: fitnessHelp,
      since,
      months: 12,
    })),
    { id: isBike ? bikeInsurance : carInsurance, since: InsuranceExpiryDate, months: 12 },
  ]
    .filter(({ id }) => !wishes.some((wish) => isSameNeed(wish.id, id)))
    .flatMap(({ id, since, months }): Due | [] =>
      since ? { id, due: monthsFrom(parseDate(since)!, months).getTime() } : [],
    )
    .concat(wishes)
    .sort((one, other) => one.due - other.due);
  const service = next && findService(next.id);
  return {
    TopServiceId: service?.Id ?? null,
    TopServiceRequestName: service?.ServiceName ?? null,
    TopServiceRequestEnglishName: service?.EnglishName ?? null,
    DaysAfter: next ? daysBetween(today(), new Date(next.due)) : null,
  };
}
