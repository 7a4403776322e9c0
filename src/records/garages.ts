/** Garages, under the names that the wire uses. */

/** How well a garage is equipped: 3 digital, 2 standard, 1 regular. */
export type GarageTier = 1 | 2 | 3;

export interface NearbyGarage {
  Id: number;
  Name: string;
  Address: string | null;
  /** In kilometres. */
  Distance: number;
  GaragePic: string | null;
}
