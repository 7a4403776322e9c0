import { parseStored } from './json';

/** The plants of a garage in which cars are washed, and their times, under the names that the wire uses. */

export interface WashSlot {
  Id: number;
  StartTime: string;
  EndTime: string;
  IsBooked: boolean;
  /** The garage takes nobody then. */
  IsDisabled: boolean;
  BookedBy?: { Phone: string; Name: string | null; BookedForVehicleId: number | null } | null;
}

/** One plant on one day. It is sent back whole, with members that the app does not know. */
export interface WashPlant {
  PlantId: number;
  BookingDate: string;
  /** JSON text of a list of `WashSlot`. */
  BookingInfoJson: string | null;
  /** Only sent: how many of its times are taken. */
  TotalBooking?: number;
}

export interface GarageWashInfo {
  NoOfWashPlant: number;
  /** In minutes. */
  AverageWashTime: number | null;
  /** JSON text of a list of `{ Date: "2026-05-02 00:00:00" }` with one at most. */
  NextOffDay: string | null;
  /** JSON text of a list of `{ Day: "Friday" }`. */
  Weekend: string | null;
}

export interface GarageWashUpdate extends Omit<GarageWashInfo, 'Weekend'> {
  GarageId: number;
  weekend: string;
}

export interface WashPrice {
  CarWashPrice?: number;
  PriceBeforeDiscount?: number;
  /** Towards the next free one. */
  NumberOfCompletedCarWash?: number;
}

/** What garages offer to those who have their car washed, as JSON text by language. */
export type WashOffers = Partial<Record<'en' | 'bn', { OfferText: string }[]>>;

/** The times of a plant. Some texts come with a stray slash before their first quote that ends something. */
export function slotsOf({ BookingInfoJson }: WashPlant) {
  const slots = parseStored<WashSlot[]>(BookingInfoJson?.replace('/"', '"'));
  return Array.isArray(slots) ? slots : [];
}

export const isFree = ({ IsBooked, IsDisabled }: WashSlot) => !IsBooked && !IsDisabled;

/** Whether the time is over, or somebody else has it, or another car of the same customer. */
export const isGone = (
  plants: WashPlant[],
  plant: number | null,
  slot: number | null,
  { phone, vehicle }: { phone: string | undefined; vehicle: number | undefined },
) =>
  plants
    .filter(({ PlantId }) => PlantId === plant)
    .flatMap(slotsOf)
    .some(
      (one) =>
        one.Id === slot &&
        !isFree(one) &&
        !(one.BookedBy?.Phone === phone && one.BookedBy?.BookedForVehicleId === vehicle),
    );

/** What is over or taken before the first free time would only stand before it. */
export function timesAhead(plant: WashPlant) {
  const slots = slotsOf(plant);
  return slots.slice(Math.max(0, slots.findIndex(isFree)));
}

export const slotText = ({ StartTime, EndTime }: WashSlot) => `${StartTime} - ${EndTime}`;

/** The plants as they are sent back to book one time for somebody. */
export const withBooking = (plants: WashPlant[], plant: number, slot: number, BookedBy: WashSlot['BookedBy']) =>
  plants.map((one): WashPlant => {
    const slots = slotsOf(one).map((other) =>
      one.PlantId === plant && other.Id === slot ? { ...other, IsBooked: true, BookedBy } : other,
    );
    return {
      ...one,
      BookingInfoJson: JSON.stringify(slots),
      TotalBooking: slots.filter(({ IsBooked }) => IsBooked).length,
    };
  });
