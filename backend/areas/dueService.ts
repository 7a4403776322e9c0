/*
 * Picks the service of a vehicle that falls due first: each known date becomes a due time, the
 * earliest wins, and its names go out with the days left.
 */
import { vehicleTypes, type VehicleRecord } from '#/records/vehicles';

const DAY = 24 * 60 * 60 * 1000;

function monthsAfter(date: string, months: number) {
  const due = new Date(date);
  // A day that the target month lacks rolls over: 30 November plus 3 months falls on 1 or 2 March.
  due.setMonth(due.getMonth() + months);
  return due.getTime();
}

/** The service that a vehicle needs next: its servicing after its period, and its papers a year after their renewal. */
export function dueService(vehicle: VehicleRecord) {
  const isBike = vehicle.VehicleType === vehicleTypes.bike;
  const { LastServicingDate, ServicingPeriod, FitnessExpiryDate, InsuranceExpiryDate, TaxTokenExpiryDate } = vehicle;
  const servicing = isBike
    ? { id: 223, bn: 'বাইক সার্ভিসিং', en: 'Bike Servicing' }
    : { id: 82, bn: 'ইঞ্জিন সার্ভিসিং', en: 'Engine Servicing' };
  const insurance = isBike
    ? { id: 69, bn: 'বাইক ইন্স্যুরেন্স', en: 'Bike Insurance' }
    : { id: 68, bn: 'কার ইন্স্যুরেন্স', en: 'Car Insurance' };
  const papers = { id: 119, bn: 'ফিটনেস ও ট্যাক্স টোকেন', en: 'Fitness and Tax Token' };
  // A period of zero, or one that isn't a number, counts as 3 months. Entries without a date drop
  // out, and on a tie the earlier one here wins.
  const [next] = [
    { ...servicing, since: LastServicingDate, months: Number(ServicingPeriod) || 3 },
    { ...papers, since: FitnessExpiryDate, months: 12 },
    { ...papers, since: TaxTokenExpiryDate, months: 12 },
    { ...insurance, since: InsuranceExpiryDate, months: 12 },
  ]
    .flatMap(({ since, months, ...service }) => (since ? { ...service, due: monthsAfter(since, months) } : []))
    .sort((one, other) => one.due - other.due);
  // All four are null when no date is known. Due in 36 hours gives 2 days, overdue by 36 hours
  // gives -1.
  return {
    TopServiceId: next?.id ?? null,
    TopServiceRequestName: next?.bn ?? null,
    TopServiceRequestEnglishName: next?.en ?? null,
    DaysAfter: next ? Math.ceil((next.due - Date.now()) / DAY) : null,
  };
}
