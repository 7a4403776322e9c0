/*
 * Builds what readers get of a job card from the stored card, its order and that order's terms.
 * cardShown looks up an order's card and passes it to shown, which returns a changed copy and
 * leaves the stored card as it is.
 */
import type { TextPair } from '#/i18n/texts';
import { cardMoves, cardStates, type CardState } from '#/records/jobCardRights';
import type { JobCardResult } from '#/records/jobCards';
import type { World } from '../../world';
import type { Order } from '../../worlds/orders';
import { versionOf } from '../../versions';
import { isPassedOver } from './steps';
import { cardOf, termsOf } from './terms';

const { draft, cancelled, passedOver } = cardStates;

/** States that aren't called as the step that leads there. */
const names: Partial<Record<number, TextPair>> = {
  [draft]: { en: 'Draft', bn: 'ড্রাফট' },
  [cancelled]: { en: 'Cancelled', bn: 'বাতিল হয়েছে' },
};

/**
 * An empty note becomes null, and the time is the present one in UTC without its final Z.
 */
export const stateOf = (JobStatus: number, Note: string | null = null) => {
  const name = names[JobStatus] ?? cardMoves[JobStatus as CardState];
  return {
    JobStatus,
    JobStatusName: name.en,
    JobStatusBnName: name.bn,
    Note: Note || null,
    StatusChangedTime: new Date().toISOString().slice(0, -1),
  };
};

export const orderOf = ({ ServiceRequestId }: JobCardResult, { orders }: World) =>
  orders.find(({ RequestId }) => RequestId === ServiceRequestId)!;

/** What a save may change. */
export const contentOf = (card: JobCardResult) => {
  // The version is made from these fields alone, so a mere change of state leaves it the same.
  const { DetailJson, SPWarrantyInMonths, DeliveryDate, DeliveryTimeSlot, VehicleType } = card;
  return { DetailJson, SPWarrantyInMonths, DeliveryDate, DeliveryTimeSlot, VehicleType };
};

/** A card as everybody reads it. */
export function shown(card: JobCardResult, world: World): JobCardResult {
  const order = orderOf(card, world);
  // Kept from the card because stateOf stamps the present moment, which would make the state look
  // new at each reading.
  const { StatusChangedTime, Note } = card;
  return {
    ...card,
    ...(isPassedOver(order, world) && { ...stateOf(passedOver, Note), StatusChangedTime }),
    CashBackPercentage: termsOf(order, world).percent,
    Version: versionOf(contentOf(card)),
  };
}

export function cardShown(order: Order, world: World) {
  const card = cardOf(order, world);
  return card && shown(card, world);
}
