import { textOf } from '#/i18n/texts';
import type { OrderListItem, OrderListQuery, OrderProcessHistory } from '#/records/orders';
import { nationalPhone } from '#/records/phone';
import { ordersForOthers } from '#/records/roles';
import { getSession } from '#/state/session';
import { readNow } from './calls';
import { ApiEndpoints } from './endpoints';

/** Among which orders a new one would stand. */
type Question = Omit<OrderListQuery, 'pageNumber'>;

/** Staff read the orders of many, among which one is soon far down: theirs are asked for by their own phone. */
async function newestOrders({ customerphone, ...question }: Question) {
  const { userInfo } = getSession();
  const own = ordersForOthers(userInfo) ? nationalPhone(userInfo!.Phone) : null;
  const asked = { ...question, customerphone: customerphone || own, pageNumber: 1 };
  return (await readNow(ApiEndpoints.GET_MY_ORDERS, asked)).OrderList ?? [];
}

/** By its number orders that come later can be told. */
export const latestOrder = async (question: Question) =>
  Math.max(0, ...(await newestOrders(question)).map(({ RequestId }) => RequestId));

/** The order that came after the latest one known, and is for the same; null: there is none that stands. */
export async function findNewOrder(
  question: Question,
  latest: number,
  isSame: (found: OrderProcessHistory) => boolean,
) {
  for (const order of await newestOrders(question)) {
    // Of one that was cancelled meanwhile nothing comes.
    if (order.RequestId <= latest || order.StatusId === 'Cancelled') continue;
    const serviceRequestId = order.RequestId;
    if (isSame(await readNow(ApiEndpoints.GET_ORDER_PROCESS_HISTORY, { serviceRequestId }))) return order;
  }
  return null;
}

/** What an order is called in a sentence, as far as that is known. */
export const orderName = ({ RequestId, EnglishName = '', ServiceName = '' }: Partial<OrderListItem>, of?: string) =>
  [textOf({ en: EnglishName, bn: ServiceName }), of, RequestId && `#${RequestId}`].filter(Boolean).join(', ');
