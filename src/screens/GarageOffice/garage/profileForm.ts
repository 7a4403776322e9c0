import { byTheClock } from '#/i18n/dates';
import type { TextKey } from '#/i18n/texts';
import type { GarageFlag, GarageProfileRecord, GarageProfileUpdate } from '#/records/garages';
import { parseStored } from '#/records/json';
import type { GarageWashInfo, GarageWashUpdate } from '#/records/washes';
import { daysOfTheWeek } from '#/records/week';

/** The marks of a garage, in the order of their switches. */
export const services: [GarageFlag, TextKey][] = [
  ['HasACService', 'garageProfile:ac'],
  ['HasElectricalWiring', 'garageProfile:electrical_wiring'],
  ['HasCleaningService', 'garageProfile:car_wash'],
  ['HasInteriorCleaning', 'garageProfile:interior_cleaning'],
  ['HasPaintService', 'garageProfile:paint_job'],
  ['HasPaintBooth', 'garageProfile:paint_booth'],
  ['HasHomeService', 'garageProfile:home_service'],
  ['HighwayRSAProvider', 'garageProfile:roadside_help'],
  ['HasScannerMachine', 'garageProfile:scanner_machines'],
  ['HasWheelAlignment', 'garageProfile:wheel_machine'],
  ['HasLPGService', 'garageProfile:lpg_conversion'],
  ['HasPolish', 'garageProfile:polish'],
  ['HasCarRepair', 'garageProfile:car_repair'],
  ['HasBikeService', 'garageProfile:mc_repair'],
  ['HasBusTruckService', 'garageProfile:bt_repair'],
];

/** Of one nobody is asked. */
const flags: GarageFlag[] = [...services.map(([flag]) => flag), 'IsNightWorkAvailable'];

/** A garage as its people describe it; hours are "09:00". */
export interface GarageAnswers extends Record<GarageFlag, boolean> {
  name: string;
  description: string;
  address: string;
  otherServices: string;
  needs: string;
  opens: string | null;
  closes: string | null;
  rank: GarageProfileRecord['Rank'] | null;
  delivery: number | null;
  warranty: number;
  pictures: string[];
  plants: number;
  washTime: number;
  daysOff: string[];
  /** "2026-05-02 00:00:00". */
  nextDayOff: string | null;
}

const USUAL = { warranty: 3, plants: 1, washTime: 10 };

type Profile = Partial<GarageProfileRecord>;

export function answersOf(profile: Profile, washing: Partial<GarageWashInfo> | null | undefined): GarageAnswers {
  const weekend = parseStored<{ Day: string }[]>(washing?.Weekend) ?? [];
  const [next] = parseStored<{ Date: string }[]>(washing?.NextOffDay) ?? [];
  return {
    ...(Object.fromEntries(flags.map((flag) => [flag, !!profile[flag]])) as Record<GarageFlag, boolean>),
    name: profile.WorkshopName ?? '',
    description: profile.Description ?? '',
    address: profile.Address ?? '',
    otherServices: profile.OtherExpertise ?? '',
    needs: profile.RequirementForBetterPerformance ?? '',
    opens: profile.OpenHour || null,
    closes: profile.ClosingHour || null,
    // The one that it has asked for, as its page shows it: saving anything else doesn't take that back.
    rank: profile.PendingRank || profile.Rank || null,
    delivery: profile.DeliveryOption || null,
    warranty: profile.ServiceWarrantyInMonths || USUAL.warranty,
    pictures: (profile.ImageList ?? [])
      .filter(({ Id, ImageURL }) => Id !== 0 && !!ImageURL)
      .map(({ ImageURL }) => ImageURL),
    plants: washing?.NoOfWashPlant ?? USUAL.plants,
    washTime: washing?.AverageWashTime || USUAL.washTime,
    // A garage that never said how it washes has them in its profile only.
    daysOff: weekend.length ? weekend.map(({ Day }) => Day) : (profile.OffDaysList ?? []),
    nextDayOff: next?.Date ?? null,
  };
}

/** From Sunday on, whatever the order in which they were chosen: the opening hours are written by the first and the last. */
export const inOrder = (days: string[]) => daysOfTheWeek.filter((day) => days.includes(day));

export const isComplete = ({ name, rank }: GarageAnswers) => !!name.trim() && !!rank;

export const profileRequest = (Id: number, answers: GarageAnswers): GarageProfileUpdate => ({
  ...(Object.fromEntries(flags.map((flag) => [flag, answers[flag]])) as Record<GarageFlag, boolean>),
  Id,
  WorkshopName: answers.name.trim(),
  Rank: answers.rank!,
  Description: answers.description,
  DeliveryOption: answers.delivery,
  OtherExpertise: answers.otherServices,
  RequirementForBetterPerformance: answers.needs,
  OffDays: JSON.stringify(inOrder(answers.daysOff)),
  OpenHour: answers.opens && byTheClock(answers.opens),
  ClosingHour: answers.closes && byTheClock(answers.closes),
  ImageList: [...new Set(answers.pictures)],
  Address: answers.address,
  ServiceWarrantyInMonths: answers.warranty,
});

/** What a garage has never said isn't saved for it. */
export const saysHowItWashes = (changes: Partial<GarageAnswers>) =>
  (['plants', 'washTime', 'daysOff', 'nextDayOff'] as const).some((name) => name in changes);

export const washRequest = (GarageId: number, answers: GarageAnswers): GarageWashUpdate => ({
  GarageId,
  NoOfWashPlant: answers.plants,
  weekend: JSON.stringify(inOrder(answers.daysOff).map((Day) => ({ Day }))),
  NextOffDay: answers.nextDayOff && JSON.stringify([{ Date: answers.nextDayOff }]),
  AverageWashTime: answers.washTime,
});
