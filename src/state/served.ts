import { NavigationRouteContext } from '@react-navigation/native';
import { use } from 'react';
import { navigationRef, tell } from '#/navigation';
import type { OrderScreenParams, ServiceRouteParams } from '#/navigation/params/services';
import { nationalPhone } from '#/records/phone';
import { ordersForOthers } from '#/records/roles';
import { recordOf, type ChosenVehicle } from '#/records/vehicles';
import { useUserIs } from './session';

interface Given {
  customerPhone?: string | null;
  vehicle?: ChosenVehicle | null;
}

const customerIn = ({ customerPhone, vehicle }: Given = {}) =>
  nationalPhone(customerPhone || recordOf(vehicle)?.CustomerPhone || '');

/**
 * The customer for whom staff have opened this page, or whom they have found on it, by his national phone; empty while
 * it is nobody. The page's route names him, or his vehicle: so all of the page knows him, and no other page does.
 */
export function useServed() {
  const given = use(NavigationRouteContext)?.params;
  return useUserIs(ordersForOthers) ? customerIn(given) : '';
}

/** Hands the page to the customer who was found on it. */
export function useServe() {
  const page = use(NavigationRouteContext)?.key;
  return (customerPhone: string) => serve(customerPhone, page);
}

/** What holds for every customer: the service, and what an offer makes of it. */
type Lasting =
  | 'customerPhone'
  | 'DiscountedFixedPrice'
  | 'DiscountPercent'
  | 'filterVehicleType'
  | 'id'
  | 'isFreeOrder'
  | 'pageHeading'
  | 'parentLevel'
  | 'service'
  | 'serviceName'
  | 'commision'
  | 'fromJobCard'
  | 'jobCardId';

/** Whatever else a page was opened with was said of the customer before. */
const forgotten: Record<Exclude<keyof (OrderScreenParams & ServiceRouteParams), Lasting>, undefined> = {
  additionalServiceInformation: undefined,
  asked: undefined,
  CashBackPercentage: undefined,
  chosenGarage: undefined,
  DeliveryDate: undefined,
  DeliveryPeriod: undefined,
  Email: undefined,
  garageInfo: undefined,
  isAddOnSelected: undefined,
  isVehicleFixed: undefined,
  keeper: undefined,
  offeredService: undefined,
  problemType: undefined,
  providerList: undefined,
  roadside: undefined,
  serviceLocation: undefined,
  vehicle: undefined,
};

/**
 * From now on the page is for this customer. What was said while nobody was named is his; another one starts from
 * nothing. A service's page, from which the order form was opened with its answers, goes with the form.
 */
export function serve(customerPhone: string, page = navigationRef.getCurrentRoute()?.key) {
  const { routes = [] } = navigationRef.getRootState() ?? {};
  const at = routes.findIndex(({ key }) => key === page);
  const isOrdered =
    routes[at]?.name === 'Order_A_Service_Screen_Old' && routes[at - 1]?.name === 'ServiceDetails_Screen';
  for (const { key, params } of routes.slice(isOrdered ? at - 1 : at, at + 1)) {
    const before = customerIn(params);
    tell(key, { ...(before && before !== customerPhone && forgotten), customerPhone });
  }
}
