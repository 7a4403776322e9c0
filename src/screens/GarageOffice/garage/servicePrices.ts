import type { GaragePriceConditions } from '#/records/garages';
import { serviceIds, type ServiceRecord } from '#/records/services';
import type { VehicleType } from '#/records/vehicles';

const { carPaint, carWash, interiorCleaning, polish } = serviceIds;

/** Groups, and services of which no garage sets the price. */
const unpriced = [
  40, 68, 69, 71, 72, 73, 74, 86, 88, 100, 111, 118, 119, 123, 124, 125, 160, 163, 167, 223, 233, 235, 237, 238, 239,
  240,
];

/** Whether garages set a price of their own for it; a group has none. */
export const isPriced = ({ Id, ChildCount }: Pick<ServiceRecord, 'Id' | 'ChildCount'>) =>
  !ChildCount && !unpriced.includes(Id);

/** What a price is asked for; painting depends on more than the kind of vehicle. */
export interface PriceAnswers {
  vehicle: VehicleType | null;
  /** The first of two choices is 1, "without" is 3. */
  booth: number | null;
  roof: number | null;
  /** 1 regular, 2 pearl. */
  color: number | null;
}

export const nothingChosen: PriceAnswers = { vehicle: null, booth: null, roof: null, color: null };

export const isPainting = (id: number) => id === carPaint;

/** Whether enough is chosen for a price: most services may have one for all kinds of vehicles. */
export function isChosen(id: number, { vehicle, booth, roof, color }: PriceAnswers) {
  if (isPainting(id)) return !!(vehicle && booth && roof && color);
  return !!vehicle || ![carWash, interiorCleaning, polish].includes(id as typeof carWash);
}

export const conditionsOf = (id: number, { booth, roof, color }: PriceAnswers): GaragePriceConditions =>
  isPainting(id)
    ? { IsBoothForPaintSvc: booth === 1, WithRoofForPaintSvc: roof === 1, ColorTypeForPaintSvc: color }
    : { IsBoothForPaintSvc: null, WithRoofForPaintSvc: null, ColorTypeForPaintSvc: null };
