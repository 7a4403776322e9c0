import type { JobCardResult } from '#/records/jobCards';
import { sampleGarages, sampleStations, type Garage, type Station } from '../sample/garages';

/** The places that serve vehicles. */
export interface GaragesWorld {
  garages: Garage[];
  stations: Station[];
  jobCards: JobCardResult[];
}

export const garagesWorld = (): GaragesWorld => ({
  garages: sampleGarages(),
  stations: sampleStations(),
  jobCards: [],
});
