import { isAtStart } from './calls';
import { ApiEndpoints } from './endpoints';
import { queries } from './queries';

const told = [
  ApiEndpoints.GET_NOTIFICATIONS,
  ApiEndpoints.GET_MY_ORDERS,
  ApiEndpoints.GET_ORDER_PROCESS_HISTORY,
  ApiEndpoints.GET_SERVICE_STATUS_FOR_SERVICE_PROVIDER,
  ApiEndpoints.GET_ORDER_LIST_FOR_DRIVER_SCREEN,
  ApiEndpoints.GET_USER_CREDIT_BALANCE,
  ApiEndpoints.GET_USER_CREDIT_HISTORY,
  ApiEndpoints.CREDIT_DEDUCTION_HISTORY,
];

/** A message came, most likely because an order or money has moved: what is shown of them is read again. */
export const readNews = () =>
  told.forEach(({ url }) => void queries.invalidateQueries({ queryKey: [url], predicate: isAtStart }));
