/*
 * Merges the route tables of the screen groups into one object and hands it to the navigation
 * rules as soon as the module loads. The mapped type makes the compiler reject the table when a
 * RouteName has no entry or an entry's params don't fit. Spreads apply in order, so a name found
 * in two groups keeps the later route.
 */
import type { Route } from '#/components/page/route';
import type { RouteName, RouteParams } from '#/navigation/params';
import { setRouteRules } from '#/navigation/rules';
import { assistantRoutes } from '#/screens/Assistant/routes';
import { careRoutes } from '#/screens/Care/routes';
import { driversRoutes } from '#/screens/Drivers/routes';
import { fuelRoutes } from '#/screens/Fuel/routes';
import { garageOfficeRoutes } from '#/screens/GarageOffice/routes';
import { garagesRoutes } from '#/screens/Garages/routes';
import { homeRoutes } from '#/screens/Home/routes';
import { ordersRoutes } from '#/screens/Orders/routes';
import { partsSourcingRoutes } from '#/screens/PartsSourcing/routes';
import { paymentsRoutes } from '#/screens/Payments/routes';
import { profileRoutes } from '#/screens/Profile/routes';
import { servicesRoutes } from '#/screens/Services/routes';
import { sharingRoutes } from '#/screens/Sharing/routes';
import { signInRoutes } from '#/screens/SignIn/routes';
import { specialsRoutes } from '#/screens/Specials/routes';
import { vehiclesRoutes } from '#/screens/Vehicles/routes';

/** Every route of the app, each with the group of screens that it belongs to. */
export const routes: { [Name in RouteName]: Route<RouteParams[Name]> } = {
  ...assistantRoutes,
  ...careRoutes,
  ...driversRoutes,
  ...fuelRoutes,
  ...garageOfficeRoutes,
  ...garagesRoutes,
  ...homeRoutes,
  ...ordersRoutes,
  ...partsSourcingRoutes,
  ...paymentsRoutes,
  ...profileRoutes,
  ...servicesRoutes,
  ...sharingRoutes,
  ...signInRoutes,
  ...specialsRoutes,
  ...vehiclesRoutes,
};

// Runs on import, so the rules have their table once this module has loaded. An import in the
// other direction would close a cycle.
setRouteRules(routes);
