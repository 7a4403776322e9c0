import { sampleGarages, sampleStations, type Garage, type Station } from '../sample/garages';
import { sampleSales, type FuelSale } from '../sample/sales';

/** The places that serve vehicles. */
export interface GaragesWorld {
  garages: Garage[];
  stations: Station[];
  /** The oldest first. */
  fuelSales: FuelSale[];
}

export const garagesWorld = (): GaragesWorld => ({
  garages: sampleGarages(),
  stations: sampleStations(),
  fuelSales: sampleSales(),
});
