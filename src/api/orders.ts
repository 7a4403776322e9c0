import { useMutation, useQuery, type InfiniteData, type Query, type QueryFilters } from '@tanstack/react-query';
import type { OrderListItem, OrderListQuery, OrderProcessHistory } from '#/records/orders';
import { showToast } from '#/state/toast';
import { ask, certainly, failureText, isAtStart, once, patiently, readNow, useRead } from './calls';
import { ApiEndpoints, type Endpoint } from './endpoints';
import { queries } from './queries';

const { GET_MY_ORDERS, GET_ORDER_PROCESS_HISTORY, GET_SINGLE_CUSTOMER_VEHICLE } = ApiEndpoints;

const rowQuestion = (requestid: number) => ({ requestid, pageNumber: 1 });
const rowKey = (requestid: number) => [GET_MY_ORDERS.url, rowQuestion(requestid)];

type List = InfiniteData<{ rows: OrderListItem[] }>;
const lists = { queryKey: [GET_MY_ORDERS.url, 'pages'] };
const rowsOf = (list: List | undefined) => list?.pages.flatMap(({ rows }) => rows) ?? [];

/** The order as a list has shown it. */
const listed = (requestid: number) =>
  queries
    .getQueriesData<List>(lists)
    .flatMap(([, list]) => rowsOf(list))
    .find(({ RequestId }) => RequestId === requestid);

/** Changes the rows that lists have read, page by page. */
const changeRows = (which: QueryFilters, rowsOn: (rows: OrderListItem[], page: number) => OrderListItem[]) =>
  queries.setQueriesData<List>(
    which,
    (list) => list && { ...list, pages: list.pages.map((page, at) => ({ ...page, rows: rowsOn(page.rows, at + 1) })) },
  );

/** One order as lists have it. What is read of it shows in them, too. */
async function readRow(requestid: number) {
  const known = queries.getQueryData<{ OrderList?: OrderListItem[] | null }>(rowKey(requestid));
  const { CompanyId = null, ParentId = null } = known?.OrderList?.[0] ?? {};
  const read = await ask(GET_MY_ORDERS, { ...rowQuestion(requestid), CompanyId, ParentId });
  const [fresh] = read.OrderList ?? [];
  if (!fresh) return known ?? read;
  changeRows(lists, (rows) => rows.map((row) => (row.RequestId === requestid ? fresh : row)));
  return read;
}

/** All that shows how an order stands, and the money for it. */
const shownBy = [
  GET_MY_ORDERS,
  GET_ORDER_PROCESS_HISTORY,
  ApiEndpoints.GET_SERVICE_STATUS_FOR_SERVICE_PROVIDER,
  ApiEndpoints.GET_PAYMENT_INFO_FOR_SERVICE_PROVIDER,
  ApiEndpoints.GET_ORDER_LIST_FOR_DRIVER_SCREEN,
  ApiEndpoints.GET_NOTIFICATIONS,
  ApiEndpoints.CHECK_CUSTOMER_FEEDBACK,
  ApiEndpoints.GET_VEHICLES,
  ApiEndpoints.GET_DRIVER_LIST,
  ApiEndpoints.GET_USER_CREDIT_BALANCE,
  ApiEndpoints.GET_USER_CREDIT_HISTORY,
  ApiEndpoints.CREDIT_DEDUCTION_HISTORY,
];

/**
 * An order or money has moved, by the user's own hand or as a message says: what shows it is read again. Of a list that
 * was read further than the screen only the order itself is, so that nobody loses his place.
 */
export const renewOrders = (requestid?: number) =>
  Promise.all([
    ...shownBy.map(({ url }) => queries.invalidateQueries({ queryKey: [url], predicate: isAtStart })),
    ...(requestid ? queries.getQueryCache().findAll({ ...lists, type: 'active' }) : [])
      .filter((list) => !isAtStart(list))
      .map((list) => renewIn(list as Query<List>, requestid!).catch(() => {})),
  ]);

/** Asks a list for this one order, which may no longer be what it is narrowed to. */
async function renewIn(list: Query<List>, requestid: number) {
  const { queryKey } = list;
  if (!rowsOf(list.state.data).some(({ RequestId }) => RequestId === requestid)) return;
  const question = queryKey[2] as OrderListQuery;
  const rowsFor = async (part: Partial<OrderListQuery>) =>
    (await readNow(GET_MY_ORDERS, { ...question, ...part })).OrderList ?? [];
  const fresh = await rowsFor({ requestid });
  // A page that is under way would bring the rows before it back as they were. The list asks for it again.
  await queries.cancelQueries({ queryKey });
  changeRows({ queryKey }, (rows) => rows.flatMap((row) => (row.RequestId === requestid ? fresh : row)));
  if (fresh.length) return;
  // All that follow have moved up: what begins the next page now ends this one.
  const pageNumber = list.state.data!.pages.length;
  const last = await rowsFor({ pageNumber });
  await queries.cancelQueries({ queryKey });
  changeRows({ queryKey }, (rows, page) => (page === pageNumber ? last : rows));
}

/** One order: its record, with all that happened to it, and its row of the lists. */
function useOrder(reqId: number) {
  const record = useRead(GET_ORDER_PROCESS_HISTORY, { serviceRequestId: reqId });
  const row = useQuery({ queryKey: rowKey(reqId), queryFn: () => readRow(reqId) });
  const rowIn = (read: typeof row.data) => read?.OrderList?.[0] ?? listed(reqId);
  return {
    ...record,
    order: record.data,
    row: rowIn(row.data),
    /** What is known of it then: where it can't be read, the same as before. */
    async refetch() {
      const [{ data: order }, { data: read }] = await Promise.all([record.refetch(), row.refetch()]);
      return { order, row: rowIn(read) };
    },
  };
}

/** The same with the vehicle that it is for, once that is read. */
export function useOrderAndVehicle(reqId: number) {
  const read = useOrder(reqId);
  const vehicleid = read.order?.VehicleId ?? 0;
  const { data } = useRead(GET_SINGLE_CUSTOMER_VEHICLE, { vehicleid }, { when: !!vehicleid });
  return { ...read, vehicle: data?.Vehicle };
}

/**
 * Changes an order, which is then read again. Where its record shows the change, that decides after a lost answer
 * whether it was made.
 */
export function useChangeOrder<Sent extends object, Data extends object>(
  endpoint: Endpoint<Sent, Data>,
  reqId: number,
  isMade?: (order: OrderProcessHistory, sent: Sent) => boolean,
) {
  const change = (sent: Sent) =>
    certainly(
      ask(endpoint, sent),
      async () => !!isMade?.(await readNow(GET_ORDER_PROCESS_HISTORY, { serviceRequestId: reqId }), sent),
    );
  const { mutateAsync, isPending, variables } = useMutation({
    mutationFn: (sent: Sent) => once([endpoint.url, sent], () => change(sent)),
    onError(error) {
      showToast(failureText(error));
      void renewOrders(reqId);
    },
    onSuccess: () => patiently(renewOrders(reqId)),
  });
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
