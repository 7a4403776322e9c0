/*
 * Makes up the past of the sample vehicles: services and refuels at steady intervals, and health
 * checks already filled in. sampleHistory repeats the routines that fit the type of the vehicle,
 * and sampleHealthProfiles answers the blank checklist through answer(), led by one score for each
 * item. All dates count back from today.
 */
import { parseDate, slashedDay } from '#/i18n/dates';
import type { HealthProfileRecord } from '#/records/health';
import { vehicleTypes, type MaintenanceHistoryEntry, type VehicleRecord } from '#/records/vehicles';
import { mapFields, understood } from '../areas/health/scores';
import { checklist } from './checklist';
import { daysAgo } from './days';

/** Without a price of its own it costs what its order does. */
export type VehicleService = Omit<MaintenanceHistoryEntry, 'CustomerFee'> & {
  VehicleId: number;
  CustomerFee?: number;
  order?: number;
};
export type HealthProfile = HealthProfileRecord & { Id: number; VehicleId: number; IsServiceNeeded: boolean };

/**
 * The days from one visit to the next. The number is taken off before the entry is made.
 */
type Routine = Omit<MaintenanceHistoryEntry, 'DisplayDateTime'> & { every: number };

const carRoutines: Routine[] = [
  { every: 91, ServiceName: 'ইঞ্জিন সার্ভিসিং', EnglishName: 'Engine Servicing', CustomerFee: 4200 },
  { every: 45, ServiceName: 'কার ওয়াশ', EnglishName: 'Car Wash', CustomerFee: 600 },
  { every: 130, ServiceName: 'ইন্টেরিওর ক্লিনিং', EnglishName: 'Interior Cleaning', CustomerFee: 2500 },
  { every: 210, ServiceName: 'ব্রেক প্যাড চেঞ্জ', EnglishName: 'Brake Pad Change', CustomerFee: 3800 },
  { every: 300, ServiceName: 'হেলথ চেকআপ', EnglishName: 'Health Checkup', CustomerFee: 0 },
  { every: 13, ServiceName: 'রিফুয়েল', EnglishName: 'Refuel', CustomerFee: 2600, FuelType: 'octane' },
  { every: 37, ServiceName: 'রিফুয়েল', EnglishName: 'Refuel', CustomerFee: 1450, FuelType: 'lpg' },
];
const bikeRoutines: Routine[] = [
  { every: 91, ServiceName: 'বাইক সার্ভিসিং', EnglishName: 'Bike Servicing', CustomerFee: 900 },
  { every: 160, ServiceName: 'চেইন ও স্প্রকেট চেঞ্জ', EnglishName: 'Chain and Sprocket Change', CustomerFee: 2400 },
  { every: 11, ServiceName: 'রিফুয়েল', EnglishName: 'Refuel', CustomerFee: 650, FuelType: 'octane' },
];
/**
 * Makes 730 days. A routine of every 91 days fits in floor(730 / 91) = 8 times, at 82, 173 and so
 * on up to 719 days ago, each 9 days nearer than the full interval. An interval has to be longer
 * than 9 days, or its newest entry would not lie on a past day.
 */
const YEARS = 2;

/** What two years of ordinary use have brought each vehicle. */
export const sampleHistory = (vehicles: VehicleRecord[]): VehicleService[] =>
  vehicles.flatMap(({ Id: VehicleId, VehicleType }) =>
    (VehicleType === vehicleTypes.bike ? bikeRoutines : carRoutines).flatMap(({ every, ...service }) =>
      Array.from({ length: Math.floor((YEARS * 365) / every) }, (_, turn) => ({
        ...service,
        VehicleId,
        DisplayDateTime: daysAgo((turn + 1) * every - 9),
      })),
    ),
  );

/** Three checks of one car, which has aged between them, and one of another garage's. */
export const sampleHealthProfiles = (): HealthProfile[] =>
  [
    { VehicleId: 101, days: 62, scores: [8, 9, 4, 7, 8, 10, 7, 8, 9, 8, 6, 8], garage: 'T-2087' },
    { VehicleId: 101, days: 240, scores: [8, 7, 6, 8, 9, 10], garage: 'T-2087' },
    { VehicleId: 101, days: 430, scores: [9, 9, 8, 9, 0, 10, 8, 9, 9, 0, 8, 0], garage: 'T-1130' },
    { VehicleId: 103, days: 118, scores: [7, 6, 7, 5, 8, 9], garage: 'T-1130' },
  ].map(({ VehicleId, days, scores, garage }, index) => {
    // Six scores against twelve items make a basic check, which asks only the basic items; twelve
    // scores make a full one. Scores belong to the asked items by position.
    const IsBasicProfile = scores.length < checklist.length;
    const asked = checklist.filter(({ IsBsc }) => IsBsc || !IsBasicProfile);
    const answered = mapFields(asked, ({ tp }, key, index) => ({ vl: answer(key, tp, scores[index] ?? 0, days) }));
    return {
      Id: 901 + index,
      VehicleId,
      HealthJson: JSON.stringify(understood(answered)),
      CreatedDate: daysAgo(days),
      IsBasicProfile,
      IsServiceNeeded: scores.some((score) => score > 0 && score < 5),
      ServiceProviderGarageCode: garage,
    };
  });

const measured: Record<string, string> = {
  Mchnsm: 'Manual Check',
  Cmprssn: '165',
  PdThck: '7',
  Prssr: '33',
  Trd: '5',
  Vltg: '12.6',
  Tmp: '8',
};
/** Where a yes is bad news. */
const troubles = ['OlLk', 'Ns', 'RdtrLk', 'GsLk', 'IsSrvcNdd'];

/** What a technician would have noted; nothing where he gave no score. */
function answer(key: string, type: string | undefined, score: number, days: number) {
  // Comes first so that an item without a score stays empty throughout, its dates included.
  if (!score) return '';
  if (key === 'Scr') return String(score);
  // The < binds tighter than ===, so a yes goes with a bad-news key and a low score, or with
  // neither. For a score of 4 OlLk gives 'true' and ArFltr 'false'; for 8 it is the other way
  // round.
  if (type === 'bool') return String(troubles.includes(key) === score < 5);
  if (key === 'InspctnDt') return slashedDay(parseDate(daysAgo(days)));
  // Forty days before the check: one made 62 days ago notes a change 102 days ago.
  if (key === 'LstChng' || key === 'CylTst') return slashedDay(parseDate(daysAgo(days + 40)));
  return measured[key] ?? '';
}
