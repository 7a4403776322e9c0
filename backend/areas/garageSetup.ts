import type { Expertise } from '#/records/accounts';
import type { GarageFlag } from '#/records/garages';
import { serviceIds } from '#/records/services';
import { catalogue, findService } from '../sample/catalogue';
import type { Garage } from '../sample/garages';

/** What a garage has said of itself, and what follows from that for its customers. */

const forCars: GarageFlag[] = [
  'HasCarRepair',
  'HasACService',
  'HasElectricalWiring',
  'HasCleaningService',
  'HasInteriorCleaning',
  'HasPolish',
  'HasPaintService',
  'HasPaintBooth',
  'HasWheelAlignment',
  'HasLPGService',
  'HighwayRSAProvider',
];
const skills: Record<Expertise, GarageFlag[]> = {
  Car: forCars,
  Bike: ['HasBikeService'],
  CarBike: [...forCars, 'HasBikeService'],
  // Those who are good at trucks and buses.
  Volcanize: ['HasBusTruckService', 'HasWheelAlignment'],
};

export const isExpertise = (text: string | undefined): text is Expertise => !!text && Object.hasOwn(skills, text);

/** Its own words; what it hasn't said is what its expertise says. */
export const flagsOf = ({ Expertise, details }: Garage) => ({
  ...Object.fromEntries(skills[Expertise].map((flag) => [flag, true])),
  ...details,
});

const { carWash, interiorCleaning, polish, roadSideHelp, urgentMechanic, troubleshooting, carRepair } = serviceIds;
/** Services, and groups of them, with what a garage needs for them: one of these. */
const needs: [services: number[], flags: GarageFlag[]][] = [
  [[carWash], ['HasCleaningService']],
  [[interiorCleaning], ['HasInteriorCleaning']],
  [[polish], ['HasPolish']],
  [[80], ['HasCleaningService', 'HasInteriorCleaning', 'HasPolish']],
  [[105], ['HasACService']],
  [[140], ['HasPaintService']],
  [[121], ['HasLPGService']],
  [[163], ['HasWheelAlignment', 'HasCarRepair']],
  [[167], ['HasElectricalWiring', 'HasCarRepair']],
  [[roadSideHelp, urgentMechanic], ['HighwayRSAProvider']],
  [[82, 81, 149, 150, 151, 160, 201, 202, 224, 225, 236, troubleshooting, carRepair], ['HasCarRepair']],
  [[serviceIds.allForBikes], ['HasBikeService']],
  [[230], ['HasBusTruckService']],
];

/** How it washes cars. As long as it hasn't said so, the larger ones have two plants. */
export const washingOf = ({ rank, wash }: Garage) =>
  wash ?? { NoOfWashPlant: rank - 1, AverageWashTime: 30, NextOffDay: null };

/** What it doesn't do, and what it asks for the rest. */
export function offering(garage: Garage) {
  const flags: Partial<Record<GarageFlag, unknown>> = flagsOf(garage);
  const off = new Set([
    ...garage.DisabledServiceIds,
    ...needs.flatMap(([services, wanted]) => (wanted.some((flag) => flags[flag]) ? [] : services)),
    ...(washingOf(garage).NoOfWashPlant ? [] : [carWash]),
  ]);
  const isOff = (id: number): boolean => off.has(id) || (!!id && isOff(findService(id)?.ParentLevel ?? 0));
  const groups = catalogue.filter(({ Id, ChildCount }) => ChildCount && isOff(Id)).map(({ Id }) => Id);
  return {
    DisabledServiceIds: [...new Set([...off, ...groups])],
    ServicePrices: garage.prices,
    HasPaintBooth: !!flags.HasPaintBooth,
  };
}
