import type { AnyParams } from './any';

export interface FuelParams {
  VerifiedFuel: AnyParams;
  VerifiedFuelDriver: AnyParams;
  VezizIdidScanner: AnyParams;
  RefuelForm: AnyParams;
  VezizIdidSalesReport: AnyParams;
}
