import type { AnyParams } from './any';

export interface GaragesParams {
  garageProile: AnyParams;
  garageList: AnyParams;
  reviewList: AnyParams;
}
