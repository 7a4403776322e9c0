/*
 * Answers requests about job cards and keeps each card in step with the order it belongs to. What
 * a garage sends passes through writtenIn and withShares, which set defaults, refuse unusable
 * prices and work out the shares again. A new card is then pushed to world.jobCards, while a later
 * save or move goes through change(), which also updates the order and tells the customer of a new
 * price or day. tell() comes last, as it reads the state the card has by then. Cards and orders
 * are altered in place in the shared world with no rollback, so refusals have to come before the
 * first write.
 */
import { dayText } from '#/i18n/dates';
import { taka } from '#/i18n/numbers';
import type { TextPair } from '#/i18n/texts';
import { commissionsOf, splitPrice } from '#/records/jobCardMoney';
import { cardMoves, cardStates, isEmpty, mayEdit, movesOf, stateAfterSave, waitsFor } from '#/records/jobCardRights';
import type { JobCardDetail, JobCardResult, JobCardSaveRequest } from '#/records/jobCards';
import { parseStored } from '#/records/json';
import { notificationTypes } from '#/records/messageTypes';
import { cardTotal, isAgreed, isClosed, orderFollows } from '#/records/orderAndCard';
import { orderSteps } from '#/records/orders';
import { nationalPhone } from '#/records/phone';
import { getStaticConfig } from '#/records/staticConfig';
import { vehicleTypes } from '#/records/vehicles';
import { withDraft } from '#/state/jobCardDrafts';
import { allow, nextId, Refusal, type Answers, type Caller } from '../answers';
import { profileOf, worksAt } from '../belongs';
import { notify } from '../notify';
import { repairAreas, repairServices } from '../sample/repairs';
import { checkVersion, readAnew, versionOf } from '../versions';
import type { World } from '../world';
import type { Order } from '../worlds/orders';
import { findServed, isBegunByGarage } from './orders/access';
import { contentOf, orderOf, shown, stateOf } from './orders/cards';
import { inOne, tellCustomer, tellSides } from './orders/news';
import { amountDue, checkConfirmed, checkReceipt, confirmReceipt, paymentsBy } from './orders/payments';
import { isDone, isOver, isPassedOver, isQuotation, statusOf, stepOf, waitsForYear } from './orders/steps';
import { cardOf, termsOf } from './orders/terms';
import { changedDay, newDay } from './orders/times';
import { advance, tellRivals } from './orders/together';
import { canTake, isCardOver } from './orders/warranty';
import { officeOf, staffOf } from './staff';
import { moveWash } from './washes';

const { draft, inReview, toInspect, askedOffice, paid, claimAccepted, cancelled, passedOver } = cardStates;

export const jobCards = {
  GET_ONE_JOB_CARD(asked, caller) {
    const { world, user, phone } = caller;
    // New cards are pushed to the end and an order may get another after a cancelled one, so the
    // search by order runs from the back to find the latest.
    const card = world.jobCards.findLast((one) =>
      'Id' in asked ? one.Id === asked.Id : one.ServiceRequestId === asked.ServiceRequestId,
    );
    if (!card) return { JobCardResult: null };
    const customer = nationalPhone(card.RequestedByPhone);
    const mayRead = customer === phone || worksAt(caller, customer) || worksAt(caller, card.ServiceProviderId);
    // Whoever heard of none would begin another.
    if (!mayRead && !user.isContactCenterAdmin) throw new Refusal(notFound);
    return { JobCardResult: shown(card, world) };
  },

  CREATE_JOB_CARD(sent, caller) {
    const { world, user, phone } = caller;
    const order = findServed(sent.ServiceRequestId, caller);
    // Only a cancelled card makes room for a second one on the same order.
    const known = cardOf(order, world);
    // A colleague has begun it: what is written goes on that one.
    if (known && known.JobStatus !== cancelled) throw new Refusal('This order has a job card already', readAnew);
    if (isPassedOver(order, world)) throw new Refusal(cardMoves[passedOver]);
    if (isOver(order, world) || isDone(order)) throw overtaken();
    const terms = user.ServiceProviderAdditionalInformation;
    // The terms! below rely on this check: the card copies its terms and warranty liabilities from
    // the caller's own record.
    allow(!!terms && worksAt(caller, order.garage));
    // A card starts as a draft unless the request says otherwise. The one other start is
    // toInspect, and that only while the order is still a quotation.
    const state = sent.JobStatus ?? draft;
    allow(state === draft || (state === toInspect && isQuotation(order, world)));
    // The order of the spreads matters. The terms come first so that the card's own fields win
    // over equal names in them, and stateOf comes last so that nothing sent can set the state.
    const card: JobCardResult = {
      ...terms!,
      Id: nextId(world),
      ServiceRequestId: order.RequestId,
      ServiceProviderId: order.garage!,
      RequestedByPhone: order.customer,
      ServiceProviderPhone: phone,
      CreatedDate: new Date().toISOString(),
      IsSPInitiated: isBegunByGarage(order, world),
      ServiceProviderFMTWL: terms!.FirstMonthTorvanaWarrantyLiability ?? 0,
      ServiceProviderNEMTWL: terms!.NextElevenMonthsTorvanaWarrantyLiability ?? 0,
      SPInitiatedFMTWL: terms!.SPInitiatedFirstMonthTorvanaWarrantyLiability ?? 0,
      SPInitiatedNEMTWL: terms!.SPInitiatedNextElevenMonthsTorvanaWarrantyLiability ?? 0,
      ...writtenIn(sent),
      ...stateOf(state),
    };
    // Needs the finished card, because the commissions are read from its terms and from
    // IsSPInitiated. With no earlier card to compare, each task is split like a service here.
    card.DetailJson = withShares(card);
    world.jobCards.push(card);
    tell(card, caller);
    return { JobCardResult: shown(card, world) };
  },

  UPDATE_JOB_CARD(sent, caller) {
    const { world } = caller;
    const card = findCard(sent.id, caller);
    // A late save must not change what somebody has agreed to meanwhile.
    const isCurrent = [card.JobStatus, stateAfterSave(card.JobStatus)].includes(sent.JobStatus);
    // A longer warranty opens a card again whose own has ended.
    const warranted = { ...card, SPWarrantyInMonths: sent.SPWarrantyInMonths };
    if (!isCurrent || !mayEdit(standingOf(warranted, world), profileOf(caller))) throw overtaken();
    checkVersion(sent.Version, contentOf(card));
    const content = writtenIn(sent);
    // Has to run before change(), which overwrites the stored DetailJson that the tasks are
    // compared with.
    const DetailJson = withShares({ ...card, ...content }, card);
    // Nobody is asked to agree to nothing.
    const isMoved = sent.JobStatus !== card.JobStatus && !isEmpty(parseStored(content.DetailJson));
    // If isMoved is false, the spread adds nothing and the state fields stay as they are. On a
    // move the note already on the card is handed on.
    change(card, { ...content, DetailJson, ...(isMoved && stateOf(sent.JobStatus!, card.Note)) }, caller);
    if (isMoved) tell(card, caller);
    return { JobCardResult: shown(card, world) };
  },

  UPDATE_JOB_CARD_STATUS({ Id, JobStatus, note, JobStatusBefore, Version, AmountDue }, caller) {
    const { world } = caller;
    const card = findCard(Id, caller);
    const order = orderOf(card, world);
    const standing = standingOf(card, world);
    const moves: number[] = movesOf(standing, profileOf(caller));
    // After a lost answer it may stand there already.
    const isOvertaken =
      JobStatusBefore !== undefined && ![JobStatusBefore, JobStatus].includes(standing.card.JobStatus);
    // Some moves of a card take the order along to a step of its own. For the others step is
    // undefined, isBehind is false and the order's steps are left alone.
    const step = orderFollows[JobStatus];
    const isBehind = !!step && order.steps.at(-1)!.StatusId !== step;
    // Comes before the general refusal so that the caller reads the actual reason. An order that
    // already stands at the step isn't asked, nor does it have to pass canFollow.
    if (isBehind && waitsForYear(order, world))
      throw new Refusal('This service waits for the payment of the whole year');
    if (isOvertaken || !moves.includes(JobStatus) || (isBehind && !canFollow(step, order, world))) throw overtaken();
    // Version and AmountDue are optional: a request without them is not compared. An AmountDue of
    // 0 does count and is refused if something is due by now.
    if (Version && Version !== versionOf(contentOf(card))) throw overtaken();
    if (AmountDue !== undefined && AmountDue !== amountDue(order, world))
      throw new Refusal('The amount to pay has changed');
    // Nothing else says what the money is for.
    if (JobStatus === cancelled && !order.fee) {
      if (order.payments.length) throw new Refusal(paymentsBy(order).app.length ? paidInApp : paidAtGarage);
      checkConfirmed(order.RequestId, world);
    }
    // Stands ahead of change(), so a refusal here leaves card and order untouched. The cash itself
    // is booked further down by takeCash.
    if (JobStatus === paid && amountDue(order, world)) checkReceipt(order, world);
    // Must be read before change() sets the new state. A repeated request finds the state already
    // there and so sends no second notification.
    const isNew = card.JobStatus !== JobStatus;
    change(card, stateOf(JobStatus, note), caller);
    if (isBehind) {
      // The first of the garage's people to move the order on becomes its technician; one already
      // set is kept.
      if (worksAt(caller, order.garage)) order.technician ??= caller.phone;
      advance(step, order, world, { by: caller.phone });
      if (step !== orderSteps.claimed) tellCustomer(order, stepOf(step), caller);
    }
    if (JobStatus === paid) takeCash(order, world);
    if (isNew) tell(card, caller);
    return {};
  },

  GET_MANY_TORVANA_REVIEW_JOBCARD(_sent, { world, user }) {
    return {
      JobCardListResult: world.jobCards
        .filter((card) => shown(card, world).JobStatus === askedOffice)
        .map((card) => ({ Id: card.Id, ServiceRequestId: card.ServiceRequestId, TotalPrice: cardTotal(card) })),
    };
  },

  GET_REPAIR_SERVICE_AREA: () => ({ List: repairAreas }),
  GET_REPAIR_SERVICES: ({ ServiceArea, IsIntensive }) => ({ List: repairServices(ServiceArea, IsIntensive) }),
} satisfies Answers;

const notFound = 'This job card was not found';

/**
 * Proves only that the card exists. Whether the caller may act on it is settled afterwards by
 * mayEdit or movesOf, so a new handler has to ask one of them as well.
 */
function findCard(id: number | null, { world }: Caller) {
  const card = world.jobCards.find((one) => one.Id === id);
  if (!card) throw new Refusal(notFound);
  return card;
}

/**
 * One answer for several causes: the order is finished, the state has moved on, the caller may not
 * make this change, or the Version differs.
 */
const overtaken = () =>
  new Refusal({
    en: 'The job card has changed in the meantime. Please check it again.',
    bn: 'জব কার্ডটি এর মধ্যে বদলে গেছে। আবার দেখে নিন।',
  });

/**
 * Used when the order has payments but none of them came through the app.
 */
const paidAtGarage = {
  en: 'This job is paid already. It can be cancelled once that is given back and noted on the order.',
  bn: 'এই কাজের পেমেন্ট হয়ে গেছে। টাকা ফেরত দিয়ে অর্ডারে লিখে রাখলে এটি বাতিল করা যাবে।',
};
/** The garage can't give that back. */
const paidInApp = {
  en: 'This job was paid in the app. To cancel it, please call the hotline.',
  bn: 'এই কাজের পেমেন্ট অ্যাপে করা হয়েছে। বাতিল করতে হটলাইনে কল করুন।',
};

/**
 * Creating and saving share these defaults, so a field left out of a later save is reset, not
 * kept: no vehicle type becomes a car and no date becomes the last day of 9999. A warranty of 0
 * months becomes 1, while 6 stays 6.
 */
const writtenIn = (sent: JobCardSaveRequest): ReturnType<typeof contentOf> => ({
  DetailJson: withNumbers(sent.DetailJson),
  // Without any it would be locked for good on the next day.
  SPWarrantyInMonths: Math.max(1, sent.SPWarrantyInMonths),
  DeliveryDate: sent.DeliveryDate ? dayText(new Date(sent.DeliveryDate)) : '9999-12-31T00:00:00',
  DeliveryTimeSlot: sent.deliveryTimeSlot && JSON.stringify({ id: sent.deliveryTimeSlot }),
  VehicleType: sent.vehicleType ?? vehicleTypes.car,
});

/** What is added up must be numbers: it stands in the customer's bill, too. */
function withNumbers(DetailJson: string) {
  // withDraft serves only the check here; the text is returned just as it was sent.
  const { serviceList, taskList, partsPriceList } = withDraft(parseStored(DetailJson) ?? {});
  const items = [...serviceList, ...taskList, ...partsPriceList];
  const numbers = items.flatMap((item) => [
    item.customerPrice,
    item.supplierPrice,
    'quantity' in item ? item.quantity : 1,
  ]);
  // A missing price passes, but text such as "500" fails, since Number.isFinite converts nothing
  // and adding text would join it instead of summing. The total may be 0 but not negative.
  const isSound = numbers.every((one) => one == null || Number.isFinite(one)) && cardTotal({ DetailJson }) >= 0;
  if (!isSound) throw new Refusal('The price is not valid');
  return DetailJson;
}

/** Who gets what of the prices follows from the card's terms, whatever a phone says of it. */
function withShares(card: JobCardResult, before?: JobCardResult) {
  const detail: JobCardDetail = parseStored(card.DetailJson) ?? {};
  const { service, task, part } = commissionsOf(null, card, card.IsSPInitiated);
  // The earlier tasks come from the stored card, whose shares were worked out here before, and not
  // from the request.
  const known = parseStored<JobCardDetail>(before?.DetailJson)?.taskList ?? [];
  // In each entry the computed shares follow the sent fields and so replace them. For a part
  // bought at 900 and sold at 700, splitPrice gets 700 as the cost. A list that is missing stays
  // missing, as JSON.stringify drops undefined.
  return JSON.stringify({
    ...detail,
    serviceList: detail.serviceList?.map((one) => ({ ...one, ...splitPrice(one.customerPrice, service) })),
    taskList: detail.taskList?.map((one) => {
      // A task has terms of its own from its first change on.
      const old = known.find(({ serviceUUId }) => serviceUUId === one.serviceUUId);
      // A new task at 500 has no old entry and is split by the service commission. Raised to 600
      // it is split by the task commission; saved again at 600 it keeps the shares it has. Going
      // back to 500 is a change as well and uses the task commission.
      const isKept = old?.customerPrice === one.customerPrice;
      const { torvanaPrice, garagePrice } = isKept ? old : splitPrice(one.customerPrice, old ? task : service);
      return { ...one, supplierPrice: 0, torvanaPrice, garagePrice };
    }),
    partsPriceList: detail.partsPriceList?.map((one) => ({
      ...one,
      // A part that is sold at a loss costs Torvana nothing.
      ...splitPrice(one.customerPrice, part, Math.min(one.supplierPrice ?? 0, one.customerPrice)),
    })),
  } satisfies JobCardDetail);
}

function standingOf(card: JobCardResult, world: World) {
  const order = orderOf(card, world);
  const { JobCardGarageRecieveTimeOut: patience } = getStaticConfig(world.appInfo.StaticConfigurations);
  // The stored time carries no zone, so the Z makes it count as UTC instead of the server's local
  // time. The patience is in seconds: 300 gives 300000 ms. With 0 or no setting a card is never
  // late.
  const waited = Date.now() - Date.parse(`${card.StatusChangedTime}Z`);
  return {
    card: shown(card, world),
    isQuotation: isQuotation(order, world),
    isOver: isClosed(card, isCardOver(card), statusOf(order)),
    isLate: !!patience && waited >= patience * 1000,
  };
}

/** How many pieces of an offer customers have agreed to buy. */
export const piecesSold = (offer: number, { jobCards }: World) =>
  jobCards
    .filter(isAgreed)
    .flatMap(({ DetailJson }) => withDraft(parseStored(DetailJson) ?? {}).partsPriceList)
    .reduce((sum, { partsPriceId, quantity }) => sum + (partsPriceId === offer ? quantity : 0), 0);

/** Changes a card. Who hasn't done so himself is told what it means for his order. */
function change(card: JobCardResult, changes: Partial<JobCardResult>, caller: Caller) {
  const { world, phone } = caller;
  const order = orderOf(card, world);
  // Price, day and quotation state are taken before Object.assign, as they are worked out from the
  // card and could not be compared afterwards.
  const [before, wasQuotation] = [termsOf(order, world), isQuotation(order, world)];
  const dayBefore = newDay(order, world);
  const was = card.JobStatus;
  // Remembers the card that carried an agreed price before the changes below can take that
  // agreement away. A total of 0 is not remembered.
  if (isAgreed(card) && cardTotal(card)) order.pricedCard = card.Id;
  Object.assign(card, changes);
  // Set when a card returns to draft from another state, kept through further saves as a draft,
  // and cleared once it leaves draft. A card that has been a draft from the start doesn't set it.
  order.isReworked = card.JobStatus === draft && (was !== draft || order.isReworked);
  moveWash(order, world);
  const isOpen = isQuotation(order, world);
  if (isOpen !== wasQuotation) tellRivals(order, caller);
  // Price and day are reported only if the order was no quotation both before and after, and not
  // to a customer who made the change himself.
  if (isOpen || wasQuotation || order.customer === phone) return;
  const { price } = termsOf(order, world);
  const isPriced = price && price !== before.price;
  const text = inOne(
    isPriced ? { en: `It costs ${taka(price)} now`, bn: `এখন মূল্য ${taka(price)}` } : undefined,
    changedDay(dayBefore, order, world),
  );
  // With neither a new price nor a new day there is no text and nothing is sent.
  if (text.en) tellCustomer(order, text, caller);
}

/** What is under way there goes on; what was called done too early, too. */
const canFollow = (step: number, order: Order, world: World) =>
  canTake(step, order, world) || (step === orderSteps.started && isDone(order));

/** The garage has got all that was left to pay. */
function takeCash(order: Order, world: World) {
  // Worked out again after the card and order have moved. If nothing is due, no payment of 0 is
  // added to the order.
  const amount = amountDue(order, world);
  if (!amount) return;
  order.payments.push({ gateway: 'cash', amount, date: new Date().toISOString() });
  confirmReceipt(world, order, amount);
}

/** What people have waited for, though there is nothing left that they have to do. */
const news: Partial<Record<number, TextPair>> = {
  [claimAccepted]: { en: 'The warranty claim is approved', bn: 'ওয়ারেন্টি ক্লেইম এপ্রুভ করা হয়েছে' },
  [cancelled]: { en: 'The job card was cancelled', bn: 'জব কার্ডটি বাতিল করা হয়েছে' },
};

/** A customer would take "Customer Review", the name of the state, for stars that he is to give. */
const askedOfCustomer: Partial<Record<number, TextPair>> = {
  [inReview]: { en: 'Please check it and answer', bn: 'দেখে উত্তর দিন' },
  [toInspect]: { en: 'The garage wants to inspect the vehicle first', bn: 'গ্যারেজ আগে গাড়িটি ইন্সপেকশন করতে চায়' },
};

/** Whoever the card waits for now is told. */
function tell(card: JobCardResult, caller: Caller) {
  const { world } = caller;
  const order = orderOf(card, world);
  const text = news[card.JobStatus];
  // Goes out independently of the search below, so a state with news can also lead to a
  // notification for whoever has to act.
  if (text) tellSides(order, text, caller);
  const people = {
    customer: [card.RequestedByPhone],
    garage: staffOf(card.ServiceProviderId, world).map(({ Phone }) => Phone),
    office: officeOf(world),
  };
  // Only one side is notified, the first that waitsFor accepts, so the order of the keys in people
  // decides: customer, garage, office. If none has to act, nothing more is sent.
  const side = (Object.keys(people) as (keyof typeof people)[]).find((one) => waitsFor(one, card));
  if (!side) return;
  const { ServiceRequestId: RequestId, Id: JobCardId } = card;
  for (const phone of people[side])
    notify(
      nationalPhone(phone),
      {
        title: { en: `Job card of order #${RequestId}`, bn: `অর্ডার #${RequestId} এর জব কার্ড` },
        text: askedOfCustomer[card.JobStatus] ?? { en: card.JobStatusName, bn: card.JobStatusBnName },
        about: { TypeId: notificationTypes.jobCard, RequestId, JobCardId },
        data: { jobcardid: String(JobCardId) },
      },
      world,
    );
}
