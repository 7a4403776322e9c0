import type { InfiniteData } from '@tanstack/react-query';
import { useQuery } from '@tanstack/react-query';
import type { OrderListItem } from '#/records/orders';
import { ask, useRead, useSend } from './calls';
import { ApiEndpoints, type Endpoint } from './endpoints';
import { queries } from './queries';

const { GET_MY_ORDERS, GET_ORDER_PROCESS_HISTORY, GET_SERVICE_STATUS_FOR_SERVICE_PROVIDER } = ApiEndpoints;

const rowQuestion = (requestid: number) => ({ requestid, pageNumber: 1 });
const rowKey = (requestid: number) => [GET_MY_ORDERS.url, rowQuestion(requestid)];

type Lists = InfiniteData<{ rows: OrderListItem[] }>;

/** One order as lists have it. What is read of it shows in them, too, and nobody loses his place there. */
async function readRow(requestid: number) {
  const known = queries.getQueryData<{ OrderList?: OrderListItem[] | null }>(rowKey(requestid));
  const { CompanyId = null, ParentId = null } = known?.OrderList?.[0] ?? {};
  const read = await ask(GET_MY_ORDERS, { ...rowQuestion(requestid), CompanyId, ParentId });
  const [fresh] = read.OrderList ?? [];
  if (!fresh) return known ?? read;
  const renewed = (row: OrderListItem) => (row.RequestId === fresh.RequestId ? fresh : row);
  queries.setQueriesData<Lists>(
    { queryKey: [GET_MY_ORDERS.url, 'pages'] },
    (list) => list && { ...list, pages: list.pages.map((page) => ({ ...page, rows: page.rows.map(renewed) })) },
  );
  return read;
}

/** One order: its record, with all that happened to it, and its row of the lists. */
export function useOrder(reqId: number) {
  const record = useRead(GET_ORDER_PROCESS_HISTORY, { serviceRequestId: reqId });
  const row = useQuery({ queryKey: rowKey(reqId), queryFn: () => readRow(reqId) });
  return {
    order: record.data,
    row: row.data?.OrderList?.[0],
    error: record.error,
    refetch: () => Promise.all([record.refetch(), row.refetch()]),
  };
}

/** Changes an order, which is then read again. */
export function useChangeOrder<Sent extends object, Data extends object>(
  endpoint: Endpoint<Sent, Data>,
  reqId: number,
) {
  const { mutateAsync, isPending, variables } = useSend(
    endpoint,
    [GET_ORDER_PROCESS_HISTORY, GET_SERVICE_STATUS_FOR_SERVICE_PROVIDER],
    () => void queries.invalidateQueries({ queryKey: rowKey(reqId) }),
  );
  return {
    isPending,
    variables,
    /** Whether it was done, also when the control is gone by then. A failure is told already. */
    send: (sent: Sent) =>
      mutateAsync(sent).then(
        () => true,
        () => false,
      ),
  };
}
