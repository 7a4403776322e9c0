import { parseDate } from '#/i18n/dates';
import { afterCashback } from './cashback';
import { cardTotals, itemDay, splitPrice, sumOf } from './jobCardMoney';
import { cardStates, type CardState } from './jobCardRights';
import type { JobCardDetail, JobCardResult } from './jobCards';
import { parseStored } from './json';
import { amountsOf, cashbackOff, orderSteps, type OrderListItem, type OrderStatus, type TimeSlot } from './orders';

/**
 * An order and its job card are one thing. Each keeps what was said of it; here stands what of that holds, and what a
 * step on one of them does to the other.
 */

const { inReview, askedOffice, officeAnswered, approved, started, done, paid, startedUnanswered } = cardStates;
const { warrantyClaimed, claimProcessed, claimAccepted, claimRejected, cancelled } = cardStates;

type Card = Pick<JobCardResult, 'JobStatus' | 'DetailJson' | 'DeliveryDate' | 'DeliveryTimeSlot'>;

const agreed: number[] = [
  ...[approved, started, startedUnanswered, done, paid],
  ...[warrantyClaimed, claimProcessed, claimAccepted, claimRejected],
];

/** Its customer has said yes, or let his time pass, so that the garage began without him. */
export const isAgreed = (card: Pick<Card, 'JobStatus'> | null | undefined) => !!card && agreed.includes(card.JobStatus);

/** What a garage that was only asked for its price has named, and isn't thinking over. */
const named: number[] = [inReview, askedOffice, officeAnswered];

/** What the customer pays of a price, and what is paid in his place because he waits. */
interface Shares {
  price: number;
  cashback: number;
}

export interface Terms extends Shares {
  /** The cashback of any other price, in percent. */
  percent?: number;
  day: string | null;
  slot: TimeSlot | null;
}

/** Cashback stays as it was agreed for as long as the total does. */
export function sharesOf(total: number, { price, cashback, percent = 0 }: Omit<Terms, 'day' | 'slot'>): Shares {
  if (total === price + cashback) return { price, cashback };
  const { pays, cashback: share } = afterCashback(total, percent);
  return { price: pays, cashback: share };
}

/** A new card begins with what was ordered, for its day; where garages name the price, with nothing. */
export function ordered(
  row: OrderListItem,
  day: string | null | undefined,
  commission: number,
  addedOnCardBy: string,
): JobCardDetail {
  const { price, isUnpriced } = amountsOf(row);
  if (isUnpriced) return {};
  const service = {
    serviceId: row.ServiceId,
    serviceName: row.ServiceName,
    englishName: row.EnglishName,
    iconUrl: row.ImageLink,
    ...splitPrice(price + cashbackOff(row), commission),
    ...(day && row.StrDeliveryDate && { orderDate: itemDay(day) }),
  };
  return { serviceList: [{ ...service, addedOnCardBy }] };
}

/** What the customer is asked for, before cashback. */
export const cardTotal = ({ DetailJson }: Pick<Card, 'DetailJson'>) =>
  cardTotals(parseStored<JobCardDetail>(DetailJson) ?? {}).all.customerPrice;

/** What stands there for the service that was ordered. */
const itemsOf = (card: Card, id: number) =>
  (parseStored<JobCardDetail>(card.DetailJson)?.serviceList ?? []).filter(({ serviceId }) => serviceId === id);

/** Whether what was ordered is still part of what the order costs. */
export const keepsService = (card: Card | undefined, id: number) =>
  !card || !isAgreed(card) || itemsOf(card, id).length > 0;

/** What is still asked for the service that was ordered; without a card that was agreed to, whatever it costs. */
export const priceKept = (card: Card | undefined, id: number) =>
  card && isAgreed(card) ? sumOf(itemsOf(card, id)).customerPrice : Infinity;

/** When its work is to be done, if it says so: the year 9999 stands for no day. */
export function cardTime(card: Pick<Card, 'DeliveryDate' | 'DeliveryTimeSlot'> | null | undefined) {
  const day = card?.DeliveryDate;
  return {
    day: day && parseDate(day) && !day.startsWith('9999') ? day : null,
    slot: parseStored<{ id?: TimeSlot }>(card?.DeliveryTimeSlot)?.id ?? null,
  };
}

/** An order's price, day and slot: its own, or those of a card that was agreed to. A quotation is one before that. */
export function termsShown(own: Terms, card: Card | undefined, isQuotation = false): Terms {
  const isPriced = isAgreed(card) || (isQuotation && !!card && named.includes(card.JobStatus));
  if (!card || !isPriced) return own;
  const { day, slot } = cardTime(card);
  return { ...own, ...sharesOf(cardTotal(card), own), day: day ?? own.day, slot: slot ?? own.slot };
}

type Step = (typeof orderSteps)[keyof typeof orderSteps];

/** What somebody says on the card he needn't say of the order again. */
export const orderFollows: Partial<Record<number, Step>> = {
  [started]: orderSteps.started,
  [startedUnanswered]: orderSteps.started,
  [done]: orderSteps.done,
  [paid]: orderSteps.done,
  [warrantyClaimed]: orderSteps.claimed,
  [claimRejected]: orderSteps.refused,
};

/** Nor the other way round: where a step on the order brings a card that was agreed to, and any other. */
const cardFollows: Partial<Record<number, { agreed: CardState; other?: CardState }>> = {
  [orderSteps.started]: { agreed: started },
  [orderSteps.done]: { agreed: done, other: cancelled },
  [orderSteps.cancelled]: { agreed: cancelled, other: cancelled },
  [orderSteps.claimed]: { agreed: warrantyClaimed },
  [orderSteps.refused]: { agreed: claimRejected },
  [orderSteps.granted]: { agreed: claimAccepted },
};

/** Where a card stands once its order has taken a step, or once that was paid. */
export function cardAfter(JobStatus: number, step: number, isPaid: boolean) {
  const follows = cardFollows[step];
  // That nobody had answered is still to be read there.
  if (!follows || (step === orderSteps.started && JobStatus === startedUnanswered)) return JobStatus;
  const next = isAgreed({ JobStatus }) ? follows.agreed : (follows.other ?? JobStatus);
  return next === done && isPaid ? paid : next;
}

/** Whether a step on the order would end a card to which nobody has said yes. */
export const dropsCard = (step: number, JobStatus = cancelled as number) =>
  JobStatus !== cancelled && !isAgreed({ JobStatus }) && cardAfter(JobStatus, step, false) === cancelled;

const claims: number[] = [warrantyClaimed, claimProcessed, claimAccepted];

/**
 * Whether nothing can be done on a card any more: its warranty has ended, or its claim has on the order, whatever the card
 * says of it. What was claimed in time is answered afterwards.
 */
export const isClosed = ({ JobStatus }: Pick<Card, 'JobStatus'>, isExpired: boolean, status?: OrderStatus) =>
  status ? status !== 'Warranty Claimed' && (isExpired || claims.includes(JobStatus)) : isExpired;
