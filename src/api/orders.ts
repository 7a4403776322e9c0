import { useQuery, type InfiniteData } from '@tanstack/react-query';
import type { OrderListItem, OrderProcessHistory } from '#/records/orders';
import { ask, readNow, together, useRead } from './calls';
import { ApiEndpoints, type Endpoint } from './endpoints';
import { queries } from './queries';
import { useSend } from './useSend';

const { GET_MY_ORDERS, GET_ORDER_PROCESS_HISTORY, GET_SINGLE_CUSTOMER_VEHICLE } = ApiEndpoints;

const rowQuestion = (requestid: number) => ({ requestid, pageNumber: 1 });
const rowKey = (requestid: number) => [GET_MY_ORDERS.url, rowQuestion(requestid)];

type List = InfiniteData<{ rows: OrderListItem[] }>;
const lists = { queryKey: [GET_MY_ORDERS.url, 'pages'] };

/** The order as a list has shown it. */
const listed = (requestid: number) =>
  queries
    .getQueriesData<List>(lists)
    .flatMap(([, list]) => list?.pages.flatMap(({ rows }) => rows) ?? [])
    .find(({ RequestId }) => RequestId === requestid);

/** One order as lists have it. What is read of it shows in them, too. */
async function readRow(requestid: number) {
  const known = queries.getQueryData<{ OrderList?: OrderListItem[] | null }>(rowKey(requestid));
  const { CompanyId = null, ParentId = null } = known?.OrderList?.[0] ?? {};
  const read = await ask(GET_MY_ORDERS, { ...rowQuestion(requestid), CompanyId, ParentId });
  const [fresh] = read.OrderList ?? [];
  if (!fresh) return known ?? read;
  const renewed = (row: OrderListItem) => (row.RequestId === requestid ? fresh : row);
  queries.setQueriesData<List>(
    lists,
    (list) => list && { ...list, pages: list.pages.map((page) => ({ ...page, rows: page.rows.map(renewed) })) },
  );
  return read;
}

/** One order: its record, with all that happened to it, and its row of the lists. */
function useOrderRecord(reqId: number) {
  const record = useRead(GET_ORDER_PROCESS_HISTORY, { serviceRequestId: reqId });
  const row = useQuery({ queryKey: rowKey(reqId), queryFn: () => readRow(reqId) });
  const rowIn = (read: typeof row.data) => read?.OrderList?.[0] ?? listed(reqId);
  return {
    ...record,
    order: record.data,
    row: rowIn(row.data),
    /** Both, for what can't do without either. */
    whole: together(record, row),
    /** What is known of it then: where it can't be read, the same as before. */
    async refetch() {
      const [{ data: order }, { data: read }] = await Promise.all([record.refetch(), row.refetch()]);
      return { order, row: rowIn(read) };
    },
  };
}

/** The same with the vehicle that it is for, once that is read. */
export function useOrderAndVehicle(reqId: number) {
  const read = useOrderRecord(reqId);
  const vehicleid = read.order?.VehicleId ?? 0;
  const { data } = useRead(GET_SINGLE_CUSTOMER_VEHICLE, { vehicleid }, { when: !!vehicleid });
  return {
    ...read,
    vehicle: data?.Vehicle,
    async refetch() {
      const latest = await read.refetch();
      const { VehicleId } = latest.order ?? {};
      const reading = !data && VehicleId ? readNow(GET_SINGLE_CUSTOMER_VEHICLE, { vehicleid: VehicleId }) : undefined;
      return { ...latest, vehicle: (data ?? (await reading?.catch(() => undefined)))?.Vehicle };
    },
  };
}

interface Change<Sent> {
  /** Whether the order's record shows the change, after a lost answer. What it doesn't show may be made twice. */
  isMade?: (order: OrderProcessHistory, sent: Sent) => boolean;
  /** What of the order is changed, where there is more than one thing that doesn't touch the others. */
  part?: string;
}

/** Changes an order. */
export function useChangeOrder<Sent extends object, Data extends object>(
  endpoint: Endpoint<Sent, Data>,
  reqId: number,
  { isMade, part }: Change<Sent> = {},
) {
  const { answerTo, isSending, sent } = useSend(
    endpoint,
    ['order', reqId, part],
    isMade
      ? { isDone: async (sent) => isMade(await readNow(GET_ORDER_PROCESS_HISTORY, { serviceRequestId: reqId }), sent) }
      : { mayRepeat: true },
  );
  return {
    isSending,
    sent,
    /** Whether it was done, also when the control is gone by then. A failure is told already. */
    send: (sent: Sent) =>
      answerTo(sent).then(
        () => true,
        () => false,
      ),
  };
}
