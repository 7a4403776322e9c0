import { serviceIds } from '#/records/services';
import { vehicleTypes, type VehicleRecord } from '#/records/vehicles';
import { findService } from '../../sample/catalogue';
import { DAY } from '../../sample/days';

function monthsAfter(date: string, months: number) {
  const due = new Date(date);
  due.setMonth(due.getMonth() + months);
  return due.getTime();
}

/**
 * The service that a vehicle needs next: its servicing after its period, and its papers a year after their renewal. The
 * help with fitness and tax isn't for bikes.
 */
export function dueService(vehicle: VehicleRecord) {
  const isBike = vehicle.VehicleType === vehicleTypes.bike;
  const { LastServicingDate, ServicingPeriod, FitnessExpiryDate, InsuranceExpiryDate, TaxTokenExpiryDate } = vehicle;
  const [next] = [
    {
      id: isBike ? serviceIds.bikeServicing : serviceIds.engineServicing,
      since: LastServicingDate,
      months: Number(ServicingPeriod) || 3,
    },
    ...(isBike ? [] : [FitnessExpiryDate, TaxTokenExpiryDate]).map((since) => ({
      id: serviceIds.fitnessHelp,
      since,
      months: 12,
    })),
    { id: isBike ? serviceIds.bikeInsurance : serviceIds.carInsurance, since: InsuranceExpiryDate, months: 12 },
  ]
    .flatMap(({ id, since, months }) => (since ? { id, due: monthsAfter(since, months) } : []))
    .sort((one, other) => one.due - other.due);
  const service = next && findService(next.id);
  return {
    TopServiceId: service?.Id ?? null,
    TopServiceRequestName: service?.ServiceName ?? null,
    TopServiceRequestEnglishName: service?.EnglishName ?? null,
    DaysAfter: next ? Math.ceil((next.due - Date.now()) / DAY) : null,
  };
}
