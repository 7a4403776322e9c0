import { useQuery, type InfiniteData } from '@tanstack/react-query';
import type { OrderListItem } from '#/records/orders';
import { ask, isRefusal, useRead, useSend } from './calls';
import { ApiEndpoints, type Endpoint } from './endpoints';
import { queries, readAgain } from './queries';

const { CHECK_CUSTOMER_FEEDBACK, GET_MY_ORDERS, GET_ORDER_PROCESS_HISTORY, GET_SERVICE_STATUS_FOR_SERVICE_PROVIDER } =
  ApiEndpoints;

const rowQuestion = (requestid: number) => ({ requestid, pageNumber: 1 });
const rowKey = (requestid: number) => [GET_MY_ORDERS.url, rowQuestion(requestid)];

type Lists = InfiniteData<{ rows: OrderListItem[] }>;
const lists = { queryKey: [GET_MY_ORDERS.url, 'pages'] };

/** The order as a list has shown it. */
function listed(requestid: number) {
  const pages = queries.getQueriesData<Lists>(lists).flatMap(([, list]) => list?.pages ?? []);
  return pages.flatMap(({ rows }) => rows).find(({ RequestId }) => RequestId === requestid);
}

/** One order as lists have it. What is read of it shows in them, too, and nobody loses his place there. */
async function readRow(requestid: number) {
  const known = queries.getQueryData<{ OrderList?: OrderListItem[] | null }>(rowKey(requestid));
  const { CompanyId = null, ParentId = null } = known?.OrderList?.[0] ?? {};
  const read = await ask(GET_MY_ORDERS, { ...rowQuestion(requestid), CompanyId, ParentId });
  const [fresh] = read.OrderList ?? [];
  if (!fresh) return known ?? read;
  const renewed = (row: OrderListItem) => (row.RequestId === fresh.RequestId ? fresh : row);
  queries.setQueriesData<Lists>(
    lists,
    (list) => list && { ...list, pages: list.pages.map((page) => ({ ...page, rows: page.rows.map(renewed) })) },
  );
  return read;
}

/** What shows how an order stands, besides its row. */
const shownBy = [GET_ORDER_PROCESS_HISTORY, GET_SERVICE_STATUS_FOR_SERVICE_PROVIDER, CHECK_CUSTOMER_FEEDBACK];

/** One order: its record, with all that happened to it, and its row of the lists. */
export function useOrder(reqId: number) {
  const record = useRead(GET_ORDER_PROCESS_HISTORY, { serviceRequestId: reqId });
  const row = useQuery({ queryKey: rowKey(reqId), queryFn: () => readRow(reqId) });
  const rowIn = (read: typeof row.data) => read?.OrderList?.[0] ?? listed(reqId);
  return {
    order: record.data,
    row: rowIn(row.data),
    error: record.error,
    /** What is known of it then: where it can't be read, the same as before. */
    async refetch() {
      const [{ data: order }, { data: read }] = await Promise.all([record.refetch(), row.refetch()]);
      return { order, row: rowIn(read) };
    },
  };
}

/** Changes an order, which is then read again. */
export function useChangeOrder<Sent extends object, Data extends object>(
  endpoint: Endpoint<Sent, Data>,
  reqId: number,
) {
  const readRowAgain = () => void queries.invalidateQueries({ queryKey: rowKey(reqId) });
  const { mutateAsync, isPending, variables } = useSend(endpoint, shownBy, readRowAgain);
  return {
    isPending,
    variables,
    /** Whether it was done, also when the control is gone by then. A failure is told already. */
    send: (sent: Sent) =>
      mutateAsync(sent).then(
        () => true,
        (error) => {
          // What got no answer may have been done: that shows, and the same step can be sent once more.
          const outdated = isRefusal(error) ? shownBy : [GET_ORDER_PROCESS_HISTORY];
          void readAgain(...outdated);
          readRowAgain();
          return false;
        },
      ),
  };
}
