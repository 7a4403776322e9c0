import type { AnyParams } from './any';

export interface GarageProfileParams {
  title?: string | null;
  /** Without it, the garage of whoever is signed in. */
  id?: number | null;
}

export interface GaragesParams {
  garageProile: GarageProfileParams | undefined;
  garageList: undefined;
  reviewList: AnyParams;
}
