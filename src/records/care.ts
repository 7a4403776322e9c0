/** What the wizards of the care services offer, under the names that the wire uses. */

/** Several services under one name, ordered as the service `ServiceId`. */
export interface CarePackage {
  ServiceId: number;
  EnglishName: string;
  BengaliName: string | null;
}

/** Something that can be wrong with a vehicle. */
export interface ProblemOptionRecord {
  Id: number;
  EnText: string;
  /** In Bengali. */
  Text: string;
}

/** Not a service of its own: the wash that can be added to the cleaning of the interior. */
export const BODY_WASH = 1000;
