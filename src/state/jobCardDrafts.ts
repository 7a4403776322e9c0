import { splitPrice } from '#/records/jobCardMoney';
import type { JobCardDetail, JobCardPartItem, JobCardServiceItem, JobCardTaskItem } from '#/records/jobCards';
import { nationalPhone } from '#/records/phone';
import { useJobCards, type JobCardDraft, type JobCardTerms } from './jobCards';

/** What a row is found by, whatever else is changed of it. */
type Named =
  | Pick<JobCardServiceItem, 'serviceId'>
  | Pick<JobCardTaskItem, 'taskId' | 'serviceUUId'>
  | Pick<JobCardPartItem, 'partsPriceId' | 'addedOnCardBy'>;

/** Two people may sell the same part on one card, each at his price. */
export function rowId(item: Named) {
  if ('partsPriceId' in item) return `${item.partsPriceId} ${nationalPhone(item.addedOnCardBy ?? '')}`;
  return String('serviceUUId' in item ? (item.taskId ?? item.serviceUUId) : item.serviceId);
}

const listOf = (item: Named) =>
  'partsPriceId' in item ? 'partsPriceList' : 'serviceUUId' in item ? 'taskList' : 'serviceList';

function put(reqId: number, item: Named, change: object | null) {
  const list = listOf(item);
  useJobCards.setState(({ drafts }) => {
    const draft = drafts[reqId];
    return { drafts: { ...drafts, [reqId]: { ...draft, [list]: { ...draft?.[list], [rowId(item)]: change } } } };
  });
}

/** A row of one's own that is on the card already makes way. A new task gets its number from the card. */
export const addToJobCard = (reqId: number, item: JobCardServiceItem | JobCardTaskItem | JobCardPartItem) =>
  put(reqId, item, item);

export const removeFromJobCard = (reqId: number, item: Named) => put(reqId, item, null);

function change(reqId: number, item: Named, changes: object) {
  const known = useJobCards.getState().drafts[reqId]?.[listOf(item)]?.[rowId(item)];
  if (known !== null) put(reqId, item, { ...known, ...changes });
}

export const changeTask: (
  reqId: number,
  task: JobCardTaskItem,
  changes: Partial<JobCardTaskItem> & { commission: number },
) => void = change;

export const changePart: (
  reqId: number,
  part: Pick<JobCardPartItem, 'partsPriceId' | 'addedOnCardBy'>,
  changes: Partial<JobCardPartItem>,
) => void = change;

export const changeTerms = (reqId: number, terms: Partial<JobCardTerms>) =>
  useJobCards.setState(({ drafts }) => {
    const draft = drafts[reqId];
    return { drafts: { ...drafts, [reqId]: { ...draft, terms: { ...draft?.terms, ...terms } } } };
  });

/** Forgets a draft, unless it has been changed since. */
export const dropJobCardDraft = (reqId: number, draft: JobCardDraft | undefined) =>
  useJobCards.setState(({ drafts }) => (drafts[reqId] === draft ? { drafts: { ...drafts, [reqId]: undefined } } : {}));

/**
 * What is on a card, as it was read, with what is not yet saved, in the order of the numbers. What came without a day
 * gets the given one.
 */
export function withDraft(detail: JobCardDetail, draft: JobCardDraft = {}, day?: string) {
  const { serviceList, taskList, partsPriceList } = detail;
  let last = Math.max(0, ...(taskList ?? []).map(({ serviceUUId }) => serviceUUId));
  return {
    serviceList: changed(serviceList, draft.serviceList, 'serviceId').map(
      ({ orderDate = day, ...service }): JobCardServiceItem => ({ ...service, orderDate }),
    ),
    taskList: changed(taskList, draft.taskList, 'serviceUUId')
      .map(({ commission, ...task }: JobCardTaskItem & { commission?: number }) =>
        commission === undefined ? task : { ...task, ...splitPrice(task.customerPrice, commission) },
      )
      .map((task): JobCardTaskItem => (task.serviceUUId ? task : { ...task, serviceUUId: ++last })),
    partsPriceList: changed(partsPriceList, draft.partsPriceList, 'partsPriceId').map(
      ({ quantity = 1, orderDate = day, ...part }): JobCardPartItem => ({ ...part, quantity, orderDate }),
    ),
  };
}

/** What others have taken off stays off: only a whole row makes a new one. */
function changed<Item extends Named>(
  saved: Item[] | null | undefined,
  changes: Record<string, Partial<Item> | null> = {},
  number: keyof Item,
) {
  const rows = new Map((saved ?? []).map((item) => [rowId(item), item]));
  Object.entries(changes).forEach(([id, change]) => {
    if (!change) rows.delete(id);
    else if (rows.has(id) || number in change) rows.set(id, { ...rows.get(id), ...change } as Item);
  });
  // New ones have none yet.
  const place = (item: Item) => Number(item[number]) || Infinity;
  return [...rows.values()].sort((one, other) => place(one) - place(other) || 0);
}
