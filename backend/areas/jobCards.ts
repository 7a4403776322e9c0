import { dayText, parseDate, today } from '#/i18n/dates';
import { cardTotals, isWarrantyOver, USUAL_MONTHS } from '#/records/jobCardMoney';
import { cardMoves, cardStates, mayEdit, movesOf, stateAfterSave, type CardState } from '#/records/jobCardRights';
import type { JobCardResult, JobCardSaveRequest } from '#/records/jobCards';
import { parseStored } from '#/records/json';
import { orderSteps } from '#/records/orders';
import { nationalPhone } from '#/records/phone';
import { getStaticConfig } from '#/records/staticConfig';
import { vehicleTypes } from '#/records/vehicles';
import { withDraft } from '#/state/jobCardDrafts';
import { allow, nextId, Refusal, type Answers, type Caller } from '../answers';
import { notify } from '../notify';
import { repairAreas, repairServices } from '../sample/repairs';
import type { World } from '../world';
import type { Order } from '../worlds/orders';
import { findServed, isBegunByGarage } from './orders/access';
import { finish } from './orders/finishing';
import { tellCustomer } from './orders/news';
import { amountDue, confirmReceipt, isBeingConfirmed } from './orders/payments';
import { stepOf, take } from './orders/steps';
import { canTake } from './orders/warranty';
import { worksAt } from '../belongs';
import { staffOf } from './staff';

const { draft, inReview, askedOffice, officeAnswered, approved, denied } = cardStates;
const { started, startedUnanswered, done, paid } = cardStates;
const { warrantyClaimed, claimRejected, toInspect, sentForInspection, inspectionDeclined, cancelled } = cardStates;

export const jobCards = {
  GET_ONE_JOB_CARD(asked, caller) {
    const { world, user, phone } = caller;
    const card = world.jobCards.find((one) =>
      'Id' in asked ? one.Id === asked.Id : one.ServiceRequestId === asked.ServiceRequestId,
    );
    const customer = nationalPhone(card?.RequestedByPhone ?? '');
    const mayRead = customer === phone || worksAt(caller, customer) || worksAt(caller, card?.ServiceProviderId ?? null);
    return { JobCardResult: mayRead || user.isContactCenterAdmin ? card : null };
  },

  CREATE_JOB_CARD(sent, caller) {
    const { world, user, phone } = caller;
    const order = findServed(sent.ServiceRequestId, caller);
    if (cardOf(order.RequestId, world)) throw new Refusal('This order has a job card already');
    const terms = user.ServiceProviderAdditionalInformation;
    allow(!!terms && worksAt(caller, order.garage));
    const state = sent.JobStatus ?? draft;
    allow(state === draft || (state === toInspect && order.answersAs === 'quotation'));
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
      ...contentOf(sent),
      ...stateOf(state, null),
    };
    world.jobCards.push(card);
    settle(card, world);
    tell(card, world);
    return {};
  },

  UPDATE_JOB_CARD(sent, caller) {
    const card = findCard(sent.id, caller);
    // A late save must not change what somebody has agreed to meanwhile.
    const isCurrent = [card.JobStatus, stateAfterSave(card.JobStatus)].includes(sent.JobStatus);
    // A longer warranty opens a card again whose own has ended.
    const warranted = { ...card, SPWarrantyInMonths: sent.SPWarrantyInMonths };
    if (!isCurrent || !mayEdit(standingOf(warranted, caller.world), caller.user)) throw overtaken();
    Object.assign(card, contentOf(sent));
    const isMoved = sent.JobStatus !== card.JobStatus;
    if (isMoved) Object.assign(card, stateOf(sent.JobStatus!, card.Note));
    settle(card, caller.world);
    if (isMoved) tell(card, caller.world);
    return {};
  },

  UPDATE_JOB_CARD_STATUS({ Id, JobStatus, note }, caller) {
    const card = findCard(Id, caller);
    const moves: number[] = movesOf(standingOf(card, caller.world), caller.user);
    if (!moves.includes(JobStatus)) throw overtaken();
    Object.assign(card, stateOf(JobStatus, note || null));
    settle(card, caller.world);
    goOn(card, caller);
    tell(card, caller.world);
    return {};
  },

  GET_MANY_TORVANA_REVIEW_JOBCARD(_sent, { world, user }) {
    allow(user.isContactCenterAdmin);
    return {
      JobCardListResult: world.jobCards
        .filter(({ JobStatus }) => JobStatus === askedOffice)
        .map((card) => ({ Id: card.Id, ServiceRequestId: card.ServiceRequestId, TotalPrice: priceOf(card) })),
    };
  },

  GET_REPAIR_SERVICE_AREA: () => ({ List: repairAreas }),
  GET_REPAIR_SERVICES: ({ ServiceArea, IsIntensive }) => ({ List: repairServices(ServiceArea, IsIntensive) }),
} satisfies Answers;

export const cardOf = (order: number, { jobCards }: World) =>
  jobCards.find(({ ServiceRequestId }) => ServiceRequestId === order);

const orderOf = ({ ServiceRequestId }: JobCardResult, { orders }: World) =>
  orders.find(({ RequestId }) => RequestId === ServiceRequestId);

function findCard(id: number | null, { world }: Caller) {
  const card = world.jobCards.find((one) => one.Id === id);
  if (!card) throw new Refusal('This job card was not found');
  return card;
}

const overtaken = () =>
  new Refusal({
    en: 'The job card has changed in the meantime. Please check its new status.',
    bn: 'জব কার্ডের স্ট্যাটাস এর মধ্যে বদলে গেছে। নতুন স্ট্যাটাস দেখে নিন।',
  });

/** What a save may change. */
type Content = 'DetailJson' | 'SPWarrantyInMonths' | 'DeliveryDate' | 'DeliveryTimeSlot' | 'VehicleType';

const contentOf = (sent: JobCardSaveRequest): Pick<JobCardResult, Content> => ({
  DetailJson: sent.DetailJson,
  SPWarrantyInMonths: sent.SPWarrantyInMonths,
  DeliveryDate: sent.DeliveryDate ? dayText(new Date(sent.DeliveryDate)) : '9999-12-31T00:00:00',
  DeliveryTimeSlot: sent.deliveryTimeSlot && JSON.stringify({ id: sent.deliveryTimeSlot }),
  VehicleType: sent.vehicleType ?? vehicleTypes.car,
});

const stateOf = (JobStatus: number, Note: string | null) => {
  const name = JobStatus === draft ? { en: 'Draft', bn: 'ড্রাফট' } : cardMoves[JobStatus as CardState];
  return {
    JobStatus,
    JobStatusName: name.en,
    JobStatusBnName: name.bn,
    Note,
    StatusChangedTime: new Date().toISOString().slice(0, -1),
  };
};

function standingOf(card: JobCardResult, { appInfo }: World) {
  const { JobCardGarageRecieveTimeOut: patience } = getStaticConfig(appInfo.StaticConfigurations);
  const waited = Date.now() - Date.parse(`${card.StatusChangedTime}Z`);
  return {
    card,
    isOver: isWarrantyOver(parseDate(card.CreatedDate)!, card.SPWarrantyInMonths ?? USUAL_MONTHS, today()),
    isLate: !!patience && waited >= patience * 1000,
  };
}

const priceOf = ({ DetailJson }: JobCardResult) =>
  cardTotals(withDraft(parseStored(DetailJson) ?? {})).all.customerPrice;

/** The states in which a card waits for somebody's answer. */
const turns: Record<'customer' | 'garage' | 'office', number[]> = {
  customer: [inReview, officeAnswered, toInspect],
  garage: [approved, denied, warrantyClaimed, sentForInspection, inspectionDeclined],
  office: [askedOffice],
};

export const waitsFor = (side: keyof typeof turns, card: JobCardResult | undefined) =>
  !!card && turns[side].includes(card.JobStatus);

const inspecting: number[] = [toInspect, sentForInspection, inspectionDeclined];

/** Nobody has agreed to what stands on such a card. */
const unpriced = [...inspecting, draft, cancelled];
const unagreed = [...unpriced, inReview, askedOffice, officeAnswered, denied];

/** What stands on the card is what its order costs. */
export const isPriceOf = ({ answersAs }: Order, { JobStatus }: JobCardResult) =>
  !(answersAs ? unpriced : unagreed).includes(JobStatus);

/** How many pieces of an offer customers have agreed to buy. */
export const piecesSold = (offer: number, { orders, jobCards }: World) =>
  jobCards
    .filter((card) => orders.some((order) => order.RequestId === card.ServiceRequestId && isPriceOf(order, card)))
    .flatMap(({ DetailJson }) => withDraft(parseStored(DetailJson) ?? {}).partsPriceList)
    .reduce((sum, { partsPriceId, quantity }) => sum + (partsPriceId === offer ? quantity : 0), 0);

/** The card is the order's price. */
function settle(card: JobCardResult, world: World) {
  const order = orderOf(card, world);
  if (!order) return;
  // The customer finds the garages that want to see the vehicle apart from those that have named a price.
  if (order.answersAs) order.answersAs = inspecting.includes(card.JobStatus) ? 'inspection' : 'quotation';
  if (isPriceOf(order, card)) order.fee = priceOf(card);
  if (!unagreed.includes(card.JobStatus)) order.isChosen = true;
}

/** How far the order is once its card is there. Nobody is paid for work that isn't done. */
const stepsOfOrder: Partial<Record<number, number>> = {
  [started]: orderSteps.started,
  [startedUnanswered]: orderSteps.started,
  [done]: orderSteps.done,
  [paid]: orderSteps.done,
  [warrantyClaimed]: orderSteps.claimed,
  [claimRejected]: orderSteps.refused,
};

/** What somebody says on the card he needn't say of the order again. */
function goOn(card: JobCardResult, caller: Caller) {
  const { world, phone } = caller;
  const order = orderOf(card, world);
  if (!order) return;
  const step = stepsOfOrder[card.JobStatus];
  if (step && canTake(step, order, world)) {
    if (worksAt(caller, order.garage)) order.technician ??= phone;
    if (step === orderSteps.done) finish(order, world);
    else take(step, order);
    if (step !== orderSteps.claimed) tellCustomer(order, stepOf(step), world);
  }
  const amount = amountDue(order);
  if (card.JobStatus !== paid || !amount || isBeingConfirmed(order.RequestId, world)) return;
  order.payments.push({ gateway: 'cash', amount, date: new Date().toISOString() });
  confirmReceipt(world, order, amount);
}

/** Whoever the card waits for now is told. */
function tell(card: JobCardResult, world: World) {
  const office = Object.values(world.users).filter((user) => user.isContactCenterAdmin);
  const people = {
    customer: [card.RequestedByPhone],
    garage: staffOf(card.ServiceProviderId, world).map(({ Phone }) => Phone),
    office: office.map(({ Phone }) => Phone),
  };
  const side = (Object.keys(people) as (keyof typeof people)[]).find((one) => waitsFor(one, card));
  if (!side) return;
  const { ServiceRequestId: RequestId, Id: JobCardId } = card;
  for (const phone of people[side])
    notify(
      nationalPhone(phone),
      {
        title: { en: `Job card of order #${RequestId}`, bn: `অর্ডার #${RequestId} এর জব কার্ড` },
        text: { en: card.JobStatusName, bn: card.JobStatusBnName },
        about: { TypeId: JOB_CARD, RequestId, JobCardId },
        data: { jobcardid: String(JobCardId) },
      },
      world,
    );
}

/** The type of a notification that opens a job card. */
const JOB_CARD = 8;
