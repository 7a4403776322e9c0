import type { Routes } from '#/components/page/route';
import type { FuelParams } from '#/navigation/params/fuel';
import { isCustomer, isDriver, isFuelAttendant } from '#/records/roles';

export const fuelRoutes: Routes<FuelParams> = {
  VerifiedFuel: { for: isCustomer, title: 'dynamic_form:step', shown: 'animated', params: { id: 0, vehicle: null } },
  VerifiedFuelDriver: {
    for: isDriver,
    title: 'dynamic_form:step',
    shown: 'animated',
    params: { id: 0, vehicle: null, orderid: 0 },
  },
  VezizIdidScanner: { for: isFuelAttendant },
  RefuelForm: { for: isFuelAttendant, title: 'fuel_assistant:title', params: { id: null } },
  VezizIdidSalesReport: { for: isFuelAttendant },
};
