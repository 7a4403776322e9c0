import { useEffect } from 'react';
import { ask, certainly, readNow, useRead } from '#/api/calls';
import { ApiEndpoints } from '#/api/endpoints';
import { useNotifications } from '#/api/notifications';
import { renewed } from '#/api/queries';
import { useSending } from '#/api/useSend';
import { dayText, now, parseDate, slashedDay } from '#/i18n/dates';
import { useTexts } from '#/i18n/texts';
import type { JobCardParams } from '#/navigation/params/garageOffice';
import { carries } from '#/records/carries';
import { ownGarage } from '#/records/garages';
import { cardTotals, commissionsOf, isWarrantyOver, itemDay, USUAL_MONTHS } from '#/records/jobCardMoney';
import { cardStates, mayEdit, movesOf, stateAfterSave, type CardState } from '#/records/jobCardRights';
import type { JobCardDetail, JobCardResult } from '#/records/jobCards';
import { parseStored } from '#/records/json';
import type { TimeSlot } from '#/records/orders';
import { useNow, useToday } from '#/state/clock';
import { dropJobCardDraft, nextTask, renumberTasks, withDraft } from '#/state/jobCardDrafts';
import { useJobCards, type JobCardDraft, type JobCardTerms } from '#/state/jobCards';
import { useAuth, useSettings } from '#/state/session';
import { showToast } from '#/state/toast';

const { GET_ONE_JOB_CARD, CREATE_JOB_CARD, UPDATE_JOB_CARD, UPDATE_JOB_CARD_STATUS } = ApiEndpoints;
const { GET_GARAGE_PROFILE, UPDATE_NOTIFICATION_BY_ID } = ApiEndpoints;

export const cardSaved = { en: 'Job Card Successfully Updated', bn: 'জব কার্ড সফলভাবে আপডেট হয়েছে' };

type Card = JobCardResult | null | undefined;

const detailOf = (card: Card) => parseStored<JobCardDetail>(card?.DetailJson) ?? {};

/** "9999-12-31" stands for no day. */
const termsOf = (card: Card, usualMonths: number, changes?: Partial<JobCardTerms>): JobCardTerms => ({
  day: card?.DeliveryDate && !card.DeliveryDate.startsWith('9999') ? card.DeliveryDate : null,
  slot: parseStored<{ id?: TimeSlot }>(card?.DeliveryTimeSlot)?.id ?? null,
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

interface Step {
  state: CardState;
  note: string;
}

/** The job card of an order as it stands, with what was changed on it and is not yet saved. */
export function useJobCard({ reqId, isQuation: isQuotation, isSPInitiated, vehicleType }: JobCardParams) {
  const { t } = useTexts();
  const user = useAuth(({ userInfo }) => userInfo);
  const question = { ServiceRequestId: reqId };
  const read = useRead(GET_ONE_JOB_CARD, question);
  const card = read.data?.JobCardResult;
  const draft = useJobCards(({ drafts }) => drafts[reqId]);
  useEffect(() => renumberTasks(reqId, detailOf(card)), [reqId, card]);
  const today = useToday();
  const timeLeft = useTimeLeft(card);

  // Its customer may work for another garage himself.
  const garage = card?.ServiceProviderId ?? ownGarage(user);
  const hasMonths = !!card?.SPWarrantyInMonths;
  const profile = useRead(GET_GARAGE_PROFILE, { Id: garage ?? 0 }, { when: !!garage && !!read.data && !hasMonths });
  const garageMonths = profile.data?.ServiceProviderResult?.ServiceWarrantyInMonths;
  const usualMonths = garageMonths ?? USUAL_MONTHS;

  const begun = parseDate(card?.CreatedDate) ?? today;
  const standing = { card, isQuotation, isLate: timeLeft === 0 };
  // A longer warranty opens a card again whose own has ended.
  const canWarrant = !!read.data && mayEdit(standing, user);
  const { months } = termsOf(card, usualMonths, canWarrant ? draft?.terms : undefined);
  const isOver = isWarrantyOver(begun, months, today);
  const canEdit = canWarrant && !isOver;
  // What nobody may save any more is no part of the card.
  const changes = canEdit ? draft : undefined;
  const itemsOn = (card: Card, changes: JobCardDraft | undefined) =>
    withDraft(detailOf(card), changes, canEdit ? itemDay(dayText(today)) : undefined);
  const items = itemsOn(card, changes);
  const terms = { ...termsOf(card, usualMonths, changes?.terms), months };
  const totals = cardTotals(items);
  // What was saved with a step that failed then is no change any more.
  const isChanged =
    !!changes &&
    (!carries(termsOf(card, usualMonths), terms) || JSON.stringify(items) !== JSON.stringify(itemsOn(card, undefined)));

  const cardNow = async () => (await readNow(GET_ONE_JOB_CARD, question)).JobCardResult;

  /** Puts what was changed over the card as it is by now: a colleague may have written on it, too. Gives what it has put. */
  async function write(state?: number) {
    const known = await cardNow();
    renumberTasks(reqId, detailOf(known));
    const changes = canEdit ? useJobCards.getState().drafts[reqId] : undefined;
    // It was brought there before, but the answer was lost.
    if (!card && state && known?.JobStatus === state) return changes;
    const written = itemsOn(known, changes);
    const terms = termsOf(known, usualMonths, changes?.terms);
    const DetailJson = JSON.stringify(written);
    // Where it stood when he wrote: what has been agreed to meanwhile is not changed.
    const JobStatus = state ?? stateAfterSave((card ?? known)?.JobStatus);
    await certainly(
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
      }),
      async () => {
        const now = await cardNow();
        const sent = { ...terms, DetailJson, JobStatus: JobStatus ?? undefined };
        return carries({ ...now, ...termsOf(now, usualMonths) }, sent);
      },
    );
    return changes;
  }

  const bring = ({ Id, JobStatus: before }: JobCardResult, { state, note }: Step) =>
    certainly(
      ask(UPDATE_JOB_CARD_STATUS, { Id, JobStatus: state, note: note || undefined }),
      async () => state !== before && (await cardNow())?.JobStatus === state,
    );

  const { jobCards: reminders } = useNotifications({ fresh: false });
  /** Whoever has brought the card on needn't be reminded of it any more. */
  const forgetReminders = () =>
    reminders
      .filter(({ JobCardId }) => JobCardId === card?.Id)
      .forEach(({ Id }) => void ask(UPDATE_NOTIFICATION_BY_ID, { notificationId: Id }).catch(() => {}));

  const sending = useSending(['jobCard', reqId], async (step?: Step) => {
    // What the card holds now, or needs no more.
    let written = step?.state === cardStates.cancelled ? draft : null;
    // What was changed goes along with a step: else the customer would agree to the old card.
    if (!card || !step) written = await write(step?.state);
    else if (changes) written = await write(card.JobStatus);
    if (card && step) await bring(card, step);
    if (step) forgetReminders();
    // Until the card is read again, its changes are all that shows them.
    const reading = read.refetch({ cancelRefetch: false });
    if (step) await renewed();
    if (step || !(await reading).isError) dropJobCardDraft(reqId, written);
  });

  return {
    reqId,
    read,
    card,
    user,
    items,
    totals,
    terms,
    /** What a new task is warranted for, unless told otherwise. */
    taskMonths: changes?.terms?.months ?? card?.SPWarrantyInMonths ?? garageMonths ?? 6,
    begun,
    canEdit,
    canWarrant,
    isChanged,
    nextTask: nextTask(detailOf(card), draft),
    moves: read.data ? movesOf({ ...standing, isOver }, user) : [],
    timeLeft,
    commissions: commissionsOf(user, card, isSPInitiated ?? card?.IsSPInitiated ?? false),
    isSaving: sending.isPending,
    save: () => sending.mutate(undefined, { onSuccess: () => showToast(t(cardSaved), 'success') }),
    /** Whether the card was brought there, with all that was changed on it. What went wrong has been said. */
    move: (state: CardState, note: string) =>
      sending.mutateAsync({ state, note }).then(
        () => true,
        () => false,
      ),
  };
}

export type JobCard = ReturnType<typeof useJobCard>;
