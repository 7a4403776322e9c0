import type {
  JobCardDetail,
  JobCardPartItem,
  JobCardPriceSplit,
  JobCardServiceItem,
  JobCardTaskItem,
} from '#/records/jobCards';
import { useJobCards, type JobCardDraft, type JobCardTerms } from './jobCards';

function change<List extends 'serviceList' | 'taskList' | 'taskNames' | 'partsPriceList'>(
  reqId: number,
  list: List,
  id: number,
  item: NonNullable<JobCardDraft[List]>[number],
) {
  useJobCards.setState(({ drafts }) => {
    const draft = drafts[reqId];
    return { drafts: { ...drafts, [reqId]: { ...draft, [list]: { ...draft?.[list], [id]: item } } } };
  });
}

function changePart(reqId: number, partsPriceId: number, changes: Partial<JobCardPartItem>) {
  const part = useJobCards.getState().drafts[reqId]?.partsPriceList?.[partsPriceId];
  if (part !== null) change(reqId, 'partsPriceList', partsPriceId, { ...part, ...changes });
}

/** A service of the catalogue, with its price already split. */
interface AddedService extends JobCardPriceSplit {
  Id: number;
  ServiceName: string;
  EnglishName: string;
  IconUrl: string | null;
  addedOnCardBy: string;
  orderDate: string;
}

export const addServiceToJobCard = (reqId: number, service: AddedService) =>
  change(reqId, 'serviceList', service.Id, {
    serviceId: service.Id,
    customerPrice: service.customerPrice,
    supplierPrice: service.supplierPrice,
    torvanaPrice: service.torvanaPrice,
    garagePrice: service.garagePrice,
    serviceName: service.ServiceName,
    englishName: service.EnglishName,
    iconUrl: service.IconUrl,
    addedOnCardBy: service.addedOnCardBy,
    orderDate: service.orderDate,
  });

export const removeServiceFromJobCard = (reqId: number, serviceId: number) =>
  change(reqId, 'serviceList', serviceId, null);

/** A new task, or another one in its own place. */
export function addCustomTaskToJobCard(reqId: number, task: JobCardTaskItem, before?: string) {
  const { serviceUUId } = task;
  if (before && !useJobCards.getState().drafts[reqId]?.taskNames?.[serviceUUId])
    change(reqId, 'taskNames', serviceUUId, before);
  change(reqId, 'taskList', serviceUUId, task);
}

export const removeCustomTaskFromJobCard = (reqId: number, serviceUUId: number) =>
  change(reqId, 'taskList', serviceUUId, null);

/** A part with the price per piece that the customer pays. */
interface AddedPart extends Omit<JobCardPartItem, 'customerPrice' | 'name' | 'quantity'> {
  price: number;
  productName: string;
  quantity?: number;
}

export const addProductToJobCard = (reqId: number, { price, productName, quantity = 1, ...part }: AddedPart) =>
  change(reqId, 'partsPriceList', part.partsPriceId, { ...part, customerPrice: price, name: productName, quantity });

export const removeProductFromJobCard = (reqId: number, partsPriceId: number) =>
  change(reqId, 'partsPriceList', partsPriceId, null);

export const changeProductQuantity = (quantity: number | undefined, reqId: number, partsPriceId: number) =>
  changePart(reqId, partsPriceId, { quantity: quantity ?? 1 });

export const changeProductPrice = (prices: Partial<JobCardPriceSplit>, reqId: number, partsPriceId: number) =>
  changePart(reqId, partsPriceId, prices);

export const changeTerms = (reqId: number, terms: Partial<JobCardTerms>) =>
  useJobCards.setState(({ drafts }) => {
    const draft = drafts[reqId];
    return { drafts: { ...drafts, [reqId]: { ...draft, terms: { ...draft?.terms, ...terms } } } };
  });

/** Forgets a draft, unless it has been changed since. */
export const dropJobCardDraft = (reqId: number, draft: JobCardDraft | null | undefined) =>
  useJobCards.setState(({ drafts }) => (drafts[reqId] === draft ? { drafts: { ...drafts, [reqId]: undefined } } : {}));

/** The tasks that were added or changed. */
const tasksOf = (draft: JobCardDraft | undefined) => Object.values(draft?.taskList ?? {}).filter((task) => !!task);

/** The number of the next task. One that was taken off keeps its own until that is saved. */
export const nextTask = ({ taskList }: JobCardDetail, draft?: JobCardDraft) =>
  1 + Math.max(0, ...[...(taskList ?? []), ...tasksOf(draft)].map(({ serviceUUId }) => serviceUUId));

/**
 * Two people may have given the same number to a task of theirs, also to one that was taken off meanwhile. The one that
 * isn't saved yet takes another, or it would stand in the other's place.
 */
export function renumberTasks(reqId: number, detail: JobCardDetail) {
  const draft = useJobCards.getState().drafts[reqId];
  const taken = tasksOf(draft).filter((task) => {
    const other = detail.taskList?.find(({ serviceUUId }) => serviceUUId === task.serviceUUId);
    const names = [task.serviceName, draft?.taskNames?.[task.serviceUUId]];
    return other && (other.workerUserId !== task.workerUserId || !names.includes(other.serviceName));
  });
  if (!taken.length) return;
  const next = nextTask(detail, draft);
  const [taskList, taskNames] = [{ ...draft?.taskList }, { ...draft?.taskNames }];
  taken.forEach(({ serviceUUId }) => {
    delete taskList[serviceUUId];
    delete taskNames[serviceUUId];
  });
  taken.forEach((task, index) => {
    const serviceUUId = next + index;
    taskList[serviceUUId] = { ...task, serviceUUId };
  });
  useJobCards.setState(({ drafts }) => ({ drafts: { ...drafts, [reqId]: { ...drafts[reqId], taskList, taskNames } } }));
}

/**
 * What is on a card, as it was read, with what is not yet saved, in the order of the numbers. What came without a day
 * gets the given one.
 */
export const withDraft = (
  { serviceList, taskList, partsPriceList }: JobCardDetail,
  draft: JobCardDraft = {},
  day?: string,
) => ({
  serviceList: changed(serviceList, 'serviceId', draft.serviceList).map(
    ({ orderDate = day, ...service }): JobCardServiceItem => ({ ...service, orderDate }),
  ),
  taskList: changed(taskList, 'serviceUUId', draft.taskList),
  partsPriceList: changed(partsPriceList, 'partsPriceId', draft.partsPriceList).map(
    ({ quantity = 1, orderDate = day, ...part }): JobCardPartItem => ({ ...part, quantity, orderDate }),
  ),
});

function changed<Item extends object>(
  saved: Item[] | null | undefined,
  key: keyof Item,
  changes: Record<string, Partial<Item> | null> = {},
) {
  const items: Record<string, Item> = Object.fromEntries((saved ?? []).map((item) => [item[key], item]));
  Object.entries(changes).forEach(([id, change]) => {
    const item = items[id];
    if (!change) delete items[id];
    else if (key in change) items[id] = change as Item;
    else if (item) items[id] = { ...item, ...change };
  });
  return Object.values(items);
}
