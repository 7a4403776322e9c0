import { sampleGarages, sampleStations, type Garage, type Station } from '../sample/garages';

/** The places that serve vehicles. */
export interface GaragesWorld {
  garages: Garage[];
  stations: Station[];
}

export const garagesWorld = (): GaragesWorld => ({
  garages: sampleGarages(),
  stations: sampleStations(),
});
