import { ask, CallFailed, certainly, changeAnswer, failureText, readNow, useRead } from '#/api/calls';
import { ApiEndpoints } from '#/api/endpoints';
import { useNotifications } from '#/api/notifications';
import { persistently } from '#/api/queries';
import { useSending } from '#/api/useSend';
import { dayText, now, parseDate, slashedDay } from '#/i18n/dates';
import { useTexts } from '#/i18n/texts';
import type { JobCardParams } from '#/navigation/params/garageOffice';
import { carries } from '#/records/carries';
import { ownGarage, type GarageProfileRecord } from '#/records/garages';
import { cardTotals, isWarrantyOver, itemDay, USUAL_MONTHS, withoutShares } from '#/records/jobCardMoney';
import { cardStates, claiming, mayEdit, movesOf, stateAfterSave, type CardState } from '#/records/jobCardRights';
import type { JobCardDetail, JobCardResult, JobCardStatusChange } from '#/records/jobCards';
import { parseStored } from '#/records/json';
import { cardTime, isAgreed, sharesOf } from '#/records/orderAndCard';
import { amountsOf, cashbackOff, pricedAt } from '#/records/orders';
import { timeIsOver, useDayLeft, useNow, useToday } from '#/state/clock';
import { dropJobCardDraft, withDraft } from '#/state/jobCardDrafts';
import { useJobCards, type JobCardDraft, type JobCardTerms } from '#/state/jobCards';
import { useSettings } from '#/state/session';
import { showToast } from '#/state/toast';
import { useCard } from './useCard';

const { GET_ONE_JOB_CARD, CREATE_JOB_CARD, UPDATE_JOB_CARD, UPDATE_JOB_CARD_STATUS } = ApiEndpoints;
const { GET_GARAGE_PROFILE, UPDATE_NOTIFICATION_BY_ID } = ApiEndpoints;

export const cardSaved = { en: 'Job Card Successfully Updated', bn: 'জব কার্ড সফলভাবে আপডেট হয়েছে' };

type Card = JobCardResult | null | undefined;

const detailOf = (card: Card) => parseStored<JobCardDetail>(card?.DetailJson) ?? {};

const termsOf = (card: Card, usualMonths: number, changes?: Partial<JobCardTerms>): JobCardTerms => ({
  ...cardTime(card),
  months: card?.SPWarrantyInMonths ?? usualMonths,
  ...changes,
});

/** The seconds that the customer has left to answer; nothing when nobody waits for him. */
function useTimeLeft(card: Card) {
  const { JobCardGarageRecieveTimeOut: patience } = useSettings();
  const isWaiting = !!patience && card?.JobStatus === cardStates.inReview;
  const left = useNow(() => {
    if (!isWaiting) return -1;
    const waited = card.StatusChangedTime ? now() - Date.parse(`${card.StatusChangedTime}Z`) : 0;
    return Math.max(0, Math.ceil(patience - waited / 1000));
  });
  return isWaiting ? left : undefined;
}

const monthsOf = ({ ServiceProviderResult }: { ServiceProviderResult?: GarageProfileRecord | null } = {}) =>
  ServiceProviderResult?.ServiceWarrantyInMonths ?? USUAL_MONTHS;

/** Work that is done may have been paid before. */
const isBrought = (now: number | undefined, state: CardState) =>
  now === state || (state === cardStates.done && now === cardStates.paid);

/** What somebody has read who agrees to a price, answers a claim, or says that he was paid: it must still hold. */
type Seen = Pick<JobCardStatusChange, 'JobStatusBefore' | 'Version' | 'AmountDue'>;

interface Step {
  state: CardState;
  note: string;
  seen: Seen;
}

/** The job card of an order as it stands, with what was changed on it and is not yet saved. */
export function useJobCard({ reqId, isQuation: isQuotation, isSPInitiated, vehicleType }: JobCardParams) {
  const { t } = useTexts();
  const { start, mayBegin, ...known } = useCard(reqId, isSPInitiated);
  const { read, card, order, row, user } = known;
  const draft = useJobCards(({ drafts }) => drafts[reqId]);
  const today = useToday();
  const timeLeft = useTimeLeft(card);

  // Its customer may work for another garage himself.
  const garage = card?.ServiceProviderId ?? ownGarage(user);
  const hasMonths = !!card?.SPWarrantyInMonths;
  const profile = useRead(GET_GARAGE_PROFILE, { Id: garage ?? 0 }, { when: !!garage && !!read.data && !hasMonths });
  const usualMonths = monthsOf(profile.data);

  const begun = parseDate(card?.CreatedDate) ?? today;
  const standing = { card, isQuotation: order?.IsQuotationChild ?? isQuotation, isLate: timeLeft === 0 };
  // A longer warranty opens a card again whose own has ended.
  const canWarrant = !!read.data && (!!card || mayBegin) && mayEdit(standing, user);
  const { months } = termsOf(card, usualMonths, canWarrant ? draft?.terms : undefined);
  const isOver = known.isClosed(isWarrantyOver(begun, months, today));
  const canEdit = canWarrant && !isOver;
  // What nobody may save any more is no part of the card.
  const changes = canEdit ? draft : undefined;
  const itemsOn = (card: Card, changes: JobCardDraft | undefined) =>
    withDraft(card ? detailOf(card) : start, changes, canEdit ? itemDay(dayText(today)) : undefined);
  const items = itemsOn(card, changes);
  const terms = { ...termsOf(card, usualMonths, changes?.terms), months };
  const chosenDay = changes?.terms?.day ?? null;
  const dayLeft = useDayLeft(chosenDay);
  /** One that was agreed stays. */
  const isDayOver = !!chosenDay && !dayLeft && !carries(cardTime(card), { day: chosenDay });
  const totals = cardTotals(items);
  const agreed = {
    price: row ? amountsOf(row).price : 0,
    cashback: cashbackOff(row),
    percent: card?.CashBackPercentage,
  };
  const shares = sharesOf(totals.all.customerPrice, agreed);
  /** The order at the price of all that stands on the page, saved or not, once its customer has agreed to any. */
  const priced = row && isAgreed(card) ? pricedAt(shares.price, row) : undefined;
  /** Nothing can be saved until the garage's own warranty is known. */
  const lacksMonths = canEdit && !hasMonths && !changes?.terms?.months && !profile.data;
  /** Also while nothing of it can be saved. */
  const isChanged =
    !!draft &&
    (!carries(termsOf(card, usualMonths), termsOf(card, usualMonths, draft.terms)) ||
      JSON.stringify(itemsOn(card, draft)) !== JSON.stringify(itemsOn(card, undefined)));

  /** What can be written on: a cancelled card makes way for another. */
  async function cardNow() {
    const { JobCardResult: now } = await readNow(GET_ONE_JOB_CARD, { ServiceRequestId: reqId });
    return !card && now?.JobStatus === cardStates.cancelled ? null : now;
  }

  /** Puts what was changed over the card as it is by now: a colleague may have written on it, too. */
  const write = persistently(async (state: number | undefined) => {
    const known = await cardNow();
    const changes = canEdit ? useJobCards.getState().drafts[reqId] : undefined;
    // It was brought there before, but the answer was lost.
    const isBegun = !card && !!state && known?.JobStatus === state;
    const saved = isBegun ? known : await send(known, changes, state);
    // Without it the changes are all that shows what was saved, until the card is read again.
    if (!saved) return;
    changeAnswer(GET_ONE_JOB_CARD, { ServiceRequestId: reqId }, () => ({ JobCardResult: saved }));
    dropJobCardDraft(reqId, changes);
  });

  async function send(known: Card, changes: JobCardDraft | undefined, state: number | undefined) {
    const written = itemsOn(known, changes);
    // Nobody is bound to what was shown until the garage's own warranty was known.
    const giving = lacksMonths ? await readNow(GET_GARAGE_PROFILE, { Id: garage ?? 0 }) : profile.data;
    const terms = termsOf(known, monthsOf(giving), changes?.terms);
    const DetailJson = JSON.stringify(written);
    // Where it stood when he wrote: what has been agreed to meanwhile is not changed.
    const JobStatus = state ?? stateAfterSave((card ?? known)?.JobStatus, written);
    const answer = await certainly(
      ask(known ? UPDATE_JOB_CARD : CREATE_JOB_CARD, {
        id: known?.Id ?? null,
        ServiceRequestId: reqId,
        JobStatus,
        TotalPrice: cardTotals(written).all.customerPrice,
        DetailJson,
        ServiceProviderId: garage ?? null,
        vehicleType: vehicleType ?? known?.VehicleType ?? null,
        DeliveryDate: terms.day && slashedDay(parseDate(terms.day)).replace(/\b0/g, ''),
        deliveryTimeSlot: terms.slot,
        SPWarrantyInMonths: terms.months,
        Version: known?.Version,
      }),
      async () => {
        const now = await cardNow();
        const sent = { ...terms, DetailJson: withoutShares(DetailJson), JobStatus: JobStatus ?? undefined };
        return carries({ ...now, DetailJson: withoutShares(now?.DetailJson), ...termsOf(now, usualMonths) }, sent);
      },
    );
    return answer?.JobCardResult ?? cardNow().catch(() => null);
  }

  const bring = ({ Id, JobStatus: before }: JobCardResult, { state, note, seen }: Step) =>
    certainly(
      ask(UPDATE_JOB_CARD_STATUS, { Id, JobStatus: state, note: note || undefined, ...seen }),
      async () => state !== before && isBrought((await cardNow())?.JobStatus, state),
    );

  const { jobCards: reminders } = useNotifications({ fresh: false });
  /** Whoever has brought the card on needn't be reminded of it any more. */
  const forgetReminders = () =>
    reminders
      .filter(({ JobCardId }) => JobCardId === card?.Id)
      .forEach(({ Id }) => void ask(UPDATE_NOTIFICATION_BY_ID, { notificationId: Id }).catch(() => {}));

  const save = async (step?: Step) => {
    if (isDayOver && step?.state !== cardStates.cancelled) throw new CallFailed(t(timeIsOver), true);
    // What was changed goes along with a step: else the customer would agree to the old card.
    if (!card || !step) await write(step?.state);
    else if (changes) await write(card.JobStatus);
    if (card && step) await bring(card, step);
    if (step) forgetReminders();
    // It needs no changes any more.
    if (step?.state === cardStates.cancelled) dropJobCardDraft(reqId, draft);
  };
  const sending = useSending(['jobCard', reqId], save, (error) =>
    failureText(error, 'Something went wrong! try again later'),
  );

  return {
    ...known,
    reqId,
    items,
    totals,
    shares,
    priced,
    terms,
    /** What a new task is warranted for, unless told otherwise. */
    taskMonths: changes?.terms?.months ?? card?.SPWarrantyInMonths ?? (profile.data ? usualMonths : 6),
    lacksMonths,
    begun,
    canEdit,
    canWarrant,
    isChanged,
    isDayOver,
    moves: read.data ? movesOf({ ...standing, isOver }, user) : [],
    timeLeft,
    isSaving: sending.isSending,
    save: () => sending.send(undefined, () => showToast(t(cardSaved), 'success')),
    /** What the user reads of it before he brings the card there. */
    seenBefore: (state: CardState): Seen => ({
      JobStatusBefore: claiming.includes(state) ? card?.JobStatus : undefined,
      Version: state === cardStates.approved ? card?.Version : undefined,
      AmountDue: state === cardStates.paid && priced ? amountsOf(priced).due : undefined,
    }),
    /** Whether the card was brought there, with all that was changed on it. What went wrong has been said. */
    move: (step: Step) =>
      sending.answerTo(step).then(
        () => true,
        () => false,
      ),
  };
}

export type JobCard = ReturnType<typeof useJobCard>;
