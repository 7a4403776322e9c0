import { create } from 'zustand';
import type {
  JobCardDetail,
  JobCardPartItem,
  JobCardPriceSplit,
  JobCardResult,
  JobCardServiceItem,
  JobCardTaskItem,
} from '#/records/jobCards';
import { parseStored } from '#/records/json';

interface Lists {
  /** By `serviceId`, `serviceUUId` and `partsPriceId`. */
  serviceList: Record<number, JobCardServiceItem>;
  taskList: Record<number, JobCardTaskItem>;
  partsPriceList: Record<number, JobCardPartItem>;
}

/** What was put on a job card and is not yet saved, over what the back end had of it. */
export type JobCardDraft = Partial<Lists & ReturnType<typeof draftOf>>;

interface JobCards {
  /** By the id of the service request. */
  drafts: Record<number, JobCardDraft | undefined>;
  /** The prompt about a waiting job card may show. */
  promptVisibility: boolean;
  /** The notification that last changed that. */
  lastPrompt: number | null;
}

const initial: JobCards = { drafts: {}, promptVisibility: true, lastPrompt: null };

/** The job cards being written. They live as long as the app runs, and are changed only by the functions below. */
export const useJobCards = create<JobCards>()(() => initial);

function setDraft(reqId: number, draft: JobCardDraft) {
  useJobCards.setState(({ drafts }) => ({ drafts: { ...drafts, [reqId]: draft } }));
}

function putItem<List extends keyof Lists>(reqId: number, list: List, id: number, item: Lists[List][number]) {
  const draft = useJobCards.getState().drafts[reqId];
  setDraft(reqId, { ...draft, [list]: { ...draft?.[list], [id]: item } });
}

function removeItem(reqId: number, list: keyof Lists, id: number) {
  const draft = useJobCards.getState().drafts[reqId];
  if (!draft) return;
  const items: Record<number, unknown> = { ...draft[list] };
  delete items[id];
  setDraft(reqId, { ...draft, [list]: items });
}

function changePart(reqId: number, partsPriceId: number, changes: Partial<JobCardPartItem>) {
  const part = useJobCards.getState().drafts[reqId]?.partsPriceList?.[partsPriceId];
  if (part) putItem(reqId, 'partsPriceList', partsPriceId, { ...part, ...changes });
}

/** A service of the catalogue, with its price already split. */
interface AddedService extends Omit<JobCardPriceSplit, 'customerPrice'> {
  Id: number;
  OriginalPrice: number;
  ServiceName: string;
  EnglishName: string;
  IconUrl: string | null;
  addedOnCardBy: string;
}

export const addServiceToJobCard = (reqId: number, service: AddedService) =>
  putItem(reqId, 'serviceList', service.Id, {
    serviceId: service.Id,
    customerPrice: service.OriginalPrice,
    supplierPrice: service.supplierPrice,
    torvanaPrice: service.torvanaPrice,
    garagePrice: service.garagePrice,
    serviceName: service.ServiceName,
    englishName: service.EnglishName,
    iconUrl: service.IconUrl,
    addedOnCardBy: service.addedOnCardBy,
  });

export const removeServiceFromJobCard = (reqId: number, serviceId: number) =>
  removeItem(reqId, 'serviceList', serviceId);

export const addCustomTaskToJobCard = (reqId: number, task: JobCardTaskItem) =>
  putItem(reqId, 'taskList', task.serviceUUId, task);

export const updateCustomTaskFromJobCard = addCustomTaskToJobCard;

export const removeCustomTaskFromJobCard = (reqId: number, serviceUUId: number) =>
  removeItem(reqId, 'taskList', serviceUUId);

/** A part with the price per piece that the customer pays. */
interface AddedPart extends Omit<JobCardPartItem, 'customerPrice' | 'name' | 'quantity'> {
  price: number;
  productName: string;
  quantity?: number;
}

export const addProductToJobCard = (reqId: number, { price, productName, quantity = 1, ...part }: AddedPart) =>
  putItem(reqId, 'partsPriceList', part.partsPriceId, { ...part, customerPrice: price, name: productName, quantity });

export const removeProductFromJobCard = (reqId: number, partsPriceId: number) =>
  removeItem(reqId, 'partsPriceList', partsPriceId);

export const changeProductQuantity = (quantity: number | undefined, reqId: number, partsPriceId: number) =>
  changePart(reqId, partsPriceId, { quantity: quantity ?? 1 });

export const changeProductPrice = (prices: Partial<JobCardPriceSplit>, reqId: number, partsPriceId: number) =>
  changePart(reqId, partsPriceId, prices);

/** A card whose `DetailJson` the caller has parsed. */
export type ReadJobCard = Omit<JobCardResult, 'DetailJson'> & { DetailJson: JobCardDetail };

/** Takes the back end's card in place of the draft, with whatever was not yet saved. */
export const syncJobCard = (card: ReadJobCard) => setDraft(card.ServiceRequestId, draftOf(card));

const draftOf = ({ DetailJson, ...card }: ReadJobCard) => ({
  ...DetailJson,
  serviceList: byKey(DetailJson.serviceList, ({ serviceId }) => serviceId),
  taskList: byKey(DetailJson.taskList, ({ serviceUUId }) => serviceUUId),
  partsPriceList: byKey(
    DetailJson.partsPriceList?.map((part) => ({ ...part, quantity: part.quantity ?? 1 })),
    ({ partsPriceId }) => partsPriceId,
  ),
  cardId: card.Id,
  status: card.JobStatus,
  statusName: { en: card.JobStatusName, bn: card.JobStatusBnName },
  ServiceProviderId: card.ServiceProviderId,
  note: card.Note,
  customerPhone: card.RequestedByPhone,
  spPhone: card.ServiceProviderPhone,
  vehicleType: card.VehicleType,
  serviceProviderFMTWL: card.ServiceProviderFMTWL,
  serviceProviderNEMTWL: card.ServiceProviderNEMTWL,
  SPInitiatedFMTWL: card.SPInitiatedFMTWL,
  SPInitiatedNEMTWL: card.SPInitiatedNEMTWL,
  DeliveryDate: card.DeliveryDate,
  deliveryTimeSlot: parseStored<{ id?: number }>(card.DeliveryTimeSlot)?.id ?? null,
  createdDate: card.CreatedDate,
  StatusChangedTime: card.StatusChangedTime,
  commisionInfo: {
    servicePriceCommission: card.ServicePriceCommission,
    taskPriceCommission: card.TaskPriceCommission,
    partsPriceCommission: card.PartsPriceCommission,
    sPInitiatedCommissionPercent: card.SPInitiatedCommissionPercent,
    sPInitiatedPartsPriceCommission: card.SPInitiatedPartsPriceCommission,
    isSPInitiated: card.IsSPInitiated,
  },
});

const byKey = <Item>(items: Item[] | null | undefined, keyOf: (item: Item) => number): Record<number, Item> =>
  Object.fromEntries((items ?? []).map((item) => [keyOf(item), item]));

export const toggleJobCardPrompt = (notificationId: number) =>
  useJobCards.setState(({ promptVisibility }) => ({ promptVisibility: !promptVisibility, lastPrompt: notificationId }));

export const resetJobCard = () => useJobCards.setState(initial);
