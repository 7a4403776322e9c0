import { isAtStart } from './calls';
import { ApiEndpoints } from './endpoints';
import { queries } from './queries';

const told = [
  ApiEndpoints.GET_NOTIFICATIONS,
  ApiEndpoints.GET_MY_ORDERS,
  ApiEndpoints.GET_ORDER_PROCESS_HISTORY,
  ApiEndpoints.GET_SERVICE_STATUS_FOR_SERVICE_PROVIDER,
];

/** A message came, most likely because an order has moved on: what is shown of it is read again. */
export const readNews = () =>
  told.forEach(({ url }) => void queries.invalidateQueries({ queryKey: [url], predicate: isAtStart }));
