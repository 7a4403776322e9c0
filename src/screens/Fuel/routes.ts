import type { Routes } from '#/components/page/route';
import type { FuelParams } from '#/navigation/params/fuel';

export const fuelRoutes: Routes<FuelParams> = {
  VerifiedFuel: { title: 'dynamic_form:step', shown: 'animated', params: { id: 0, vehicle: null } },
  VerifiedFuelDriver: { title: 'dynamic_form:step', shown: 'animated', params: { id: 0, vehicle: null, orderid: 0 } },
  VezizIdidScanner: {},
  RefuelForm: { title: 'fuel_assistant:title', params: { id: null } },
  VezizIdidSalesReport: {},
};
