import type { AnyParams } from './any';
import type { ServiceRouteParams } from './services';

interface VerifiedFuelDriverParams extends ServiceRouteParams {
  /** The order to find at once in the driver's list. */
  orderid?: number;
}

export interface FuelParams {
  VerifiedFuel: ServiceRouteParams;
  VerifiedFuelDriver: VerifiedFuelDriverParams;
  VezizIdidScanner: AnyParams;
  /** The vehicle at the pump. */
  RefuelForm: { id: number | string | null };
  VezizIdidSalesReport: AnyParams;
}
