import { NavigationRouteContext } from '@react-navigation/native';
import { use } from 'react';
import { navigationRef, tell } from '#/navigation';
import type { OrderScreenParams, ServiceRouteParams } from '#/navigation/params/services';
import { customerIn } from '#/state/served';
import { ApiEndpoints, type Replied } from './endpoints';
import { queries } from './queries';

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
const forgotten: Record<Exclude<keyof (OrderScreenParams & ServiceRouteParams), Lasting> | 'isCorrected', undefined> = {
  additionalServiceInformation: undefined,
  asked: undefined,
  CashBackPercentage: undefined,
  chosenGarage: undefined,
  DeliveryDate: undefined,
  DeliveryPeriod: undefined,
  Email: undefined,
  garageInfo: undefined,
  isAddOnSelected: undefined,
  isCorrected: undefined,
  isVehicleFixed: undefined,
  keeper: undefined,
  offeredService: undefined,
  problemType: undefined,
  providerList: undefined,
  roadside: undefined,
  serviceLocation: undefined,
  vehicle: undefined,
};

/** Of his vehicles. */
export const customersKey = (customerphone: string) => [ApiEndpoints.GET_VEHICLES.url, { customerphone }];

/** Under a mistyped number there are none. */
function hasNone(customerPhone: string) {
  const known = queries.getQueryData<Replied<'GET_VEHICLES'>>(customersKey(customerPhone));
  return !!known && !known.Vehicles?.length;
}

/**
 * From now on the page is for this customer. What was said while nobody was named is his, or under a number that he has
 * corrected; another one starts from nothing. A service's page, from which the order form was opened with its answers,
 * goes with the form.
 */
export function serve(customerPhone: string, page = navigationRef.getCurrentRoute()?.key) {
  const { routes = [] } = navigationRef.getRootState() ?? {};
  const at = routes.findIndex(({ key }) => key === page);
  const isOrdered =
    routes[at]?.name === 'Order_A_Service_Screen_Old' && routes[at - 1]?.name === 'ServiceDetails_Screen';
  for (const { key, params } of routes.slice(isOrdered ? at - 1 : at, at + 1)) {
    const before = customerIn(params);
    const isOther = !!before && before !== customerPhone;
    tell(key, { ...(isOther && (hasNone(before) ? { isCorrected: true } : forgotten)), customerPhone });
  }
}
