import { sampleGarages, sampleStations, type Garage, type Station } from '../sample/garages';
import { sampleSales, type FuelSale } from '../sample/sales';

/** The places that serve vehicles. */
export interface GaragesWorld {
  garages: Garage[];
  stations: Station[];
  /** The oldest first. */
  fuelSales: FuelSale[];
  /** The phones of those who are at work in their garage now. */
  checkedIn: string[];
}

export const garagesWorld = (): GaragesWorld => ({
  garages: sampleGarages(),
  stations: sampleStations(),
  fuelSales: sampleSales(),
  checkedIn: [],
});
