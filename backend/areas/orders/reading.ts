/*
 * Answers the calls that read orders: a page of the list, the history of one order and its
 * details. The list drops what the caller may not read before it chooses and pages, while the two
 * calls for a single order hand the caller to findOrder and build their view from what that
 * returns.
 */
import type { Answers } from '../../answers';
import type { Order } from '../../worlds/orders';
import { findOrder, isToRefuel, mayRead } from './access';
import { chosen } from './list';
import { historyOf, infoOf, listItem } from './views';

const PAGE = 10;

export const reading = {
  GET_MY_ORDERS(query, caller) {
    // Whoever is asked to refuel opens that order; among his own it doesn't stand.
    const isHis = (order: Order) => mayRead(order, caller) || (!!query.requestid && isToRefuel(order, caller));
    const readable = caller.world.orders.filter(isHis);
    // Pages count from 1, so page 2 starts at index 10 and ends at 19.
    const first = (query.pageNumber - 1) * PAGE;
    return {
      OrderList: chosen(readable, query, caller.world)
        .slice(first, first + PAGE)
        .map((order) => listItem(order, caller, !!query.parentId)),
    };
  },

  GET_ORDER_PROCESS_HISTORY: ({ serviceRequestId }, caller) => historyOf(findOrder(serviceRequestId, caller), caller),

  GET_SERVICE_ORDER_INFO: ({ serviceRequestId }, caller) => infoOf(findOrder(serviceRequestId, caller), caller),
} satisfies Answers;
