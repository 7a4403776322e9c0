/** A time in one of a garage's plants that somebody has taken. */
export interface WashBooking {
  plant: number;
  /** "2026-05-02". */
  day: string;
  /** The hour at which it begins: 9.5 is half past nine, 25 one in the night after. */
  slot: number;
  /** How long it takes, in minutes; the garage's wash time may have changed since. */
  minutes?: number;
  /** Of whoever booked it, with the country code. */
  phone: string;
  name: string | null;
  vehicle: number | null;
  bookedAt: string;
  /** Nothing until the order follows; the time is only kept for a while then. */
  order: number | null;
  /** Its order isn't done then: another part of the day was agreed, or somebody else has that time now. */
  givenUp?: 'moved' | 'taken';
}

export interface WashesWorld {
  washes: WashBooking[];
}

export const washesWorld = (): WashesWorld => ({ washes: [] });
