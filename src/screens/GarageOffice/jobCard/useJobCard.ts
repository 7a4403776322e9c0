import { useMutation } from '@tanstack/react-query';
import { useEffect } from 'react';
import { ask, failureText, isRefusal, once, patiently, readNow, useRead } from '#/api/calls';
import { ApiEndpoints } from '#/api/endpoints';
import { renewOrders } from '#/api/orders';
import { parseDate, slashedDay } from '#/i18n/dates';
import { useTexts } from '#/i18n/texts';
import type { JobCardParams } from '#/navigation/params/garageOffice';
import { cardTotals, commissionsOf, isWarrantyOver, USUAL_MONTHS } from '#/records/jobCardMoney';
import { cardStates, mayEdit, movesOf, stateAfterSave, type CardState } from '#/records/jobCardRights';
import type { JobCardDetail, JobCardResult } from '#/records/jobCards';
import { parseStored } from '#/records/json';
import type { TimeSlot } from '#/records/orders';
import { useNow, useToday } from '#/state/clock';
import { dropJobCardDraft, renumberTasks, withDraft } from '#/state/jobCardDrafts';
import { useJobCards, type JobCardDraft, type JobCardTerms } from '#/state/jobCards';
import { useAuth, useSettings } from '#/state/session';
import { showToast } from '#/state/toast';

const { GET_ONE_JOB_CARD, GET_GARAGE_PROFILE, CREATE_JOB_CARD, UPDATE_JOB_CARD, UPDATE_JOB_CARD_STATUS } = ApiEndpoints;

export const cardSaved = { en: 'Job Card Successfully Updated', bn: 'জব কার্ড সফলভাবে আপডেট হয়েছে' };

type Card = JobCardResult | null | undefined;

const detailOf = (card: Card) => parseStored<JobCardDetail>(card?.DetailJson) ?? {};
const itemsOn = (card: Card, changes: JobCardDraft | undefined) => withDraft(detailOf(card), changes);

/** "9999-12-31" stands for no day. */
const termsOf = (card: Card, usualMonths: number, changes?: Partial<JobCardTerms>): JobCardTerms => ({
  day: card && !card.DeliveryDate.startsWith('9999') ? card.DeliveryDate : null,
  slot: parseStored<{ id?: TimeSlot }>(card?.DeliveryTimeSlot)?.id ?? null,
  months: card?.SPWarrantyInMonths ?? usualMonths,
  ...changes,
});

/** The seconds that the customer has left to answer; nothing when nobody waits for him. */
function useTimeLeft(card: Card) {
  const { JobCardGarageRecieveTimeOut: patience } = useSettings();
  const isWaiting = !!patience && card?.JobStatus === cardStates.inReview;
  const left = useNow(() =>
    isWaiting ? Math.max(0, Math.ceil(patience - (Date.now() - Date.parse(`${card.StatusChangedTime}Z`)) / 1000)) : -1,
  );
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

  const garage = user?.ServiceProviderAdditionalInformation?.ServiceProviderId ?? card?.ServiceProviderId;
  const hasMonths = !!card?.SPWarrantyInMonths;
  const profile = useRead(GET_GARAGE_PROFILE, { Id: garage ?? 0 }, { when: !!garage && !!read.data && !hasMonths });
  const usualMonths = profile.data?.ServiceProviderResult?.ServiceWarrantyInMonths ?? USUAL_MONTHS;

  const begun = parseDate(card?.CreatedDate) ?? today;
  const standing = {
    card,
    isQuotation,
    isOver: isWarrantyOver(begun, termsOf(card, usualMonths).months, today),
    isLate: timeLeft === 0,
  };
  const canEdit = !!read.data && mayEdit(standing, user);
  // What nobody may save any more is no part of the card.
  const changes = canEdit ? draft : undefined;
  const items = itemsOn(card, changes);
  const terms = termsOf(card, usualMonths, changes?.terms);
  const totals = cardTotals(items);

  /** Puts what was changed over the card as it is by now: a colleague may have written on it, too. Gives what it has put. */
  async function write(state?: number) {
    const { JobCardResult: known } = await readNow(GET_ONE_JOB_CARD, question);
    renumberTasks(reqId, detailOf(known));
    const changes = canEdit ? useJobCards.getState().drafts[reqId] : undefined;
    // It was brought there before, but the answer was lost.
    if (!card && state && known?.JobStatus === state) return changes;
    const written = itemsOn(known, changes);
    const { day, slot, months } = termsOf(known, usualMonths, changes?.terms);
    await ask(known ? UPDATE_JOB_CARD : CREATE_JOB_CARD, {
      id: known?.Id ?? null,
      ServiceRequestId: reqId,
      // Where it stood when he wrote: what has been agreed to meanwhile is not changed.
      JobStatus: state ?? stateAfterSave((card ?? known)?.JobStatus),
      TotalPrice: cardTotals(written).all.customerPrice,
      DetailJson: JSON.stringify(written),
      ServiceProviderId: garage ?? null,
      vehicleType: vehicleType ?? known?.VehicleType ?? null,
      DeliveryDate: day && slashedDay(parseDate(day)).replace(/\b0/g, ''),
      deliveryTimeSlot: slot,
      SPWarrantyInMonths: months,
    });
    return changes;
  }

  async function bring({ Id, JobStatus: before }: JobCardResult, { state, note }: Step) {
    try {
      await ask(UPDATE_JOB_CARD_STATUS, { Id, JobStatus: state, note: note || undefined });
    } catch (error) {
      if (isRefusal(error) || state === before) throw error;
      const { JobCardResult: now } = await readNow(GET_ONE_JOB_CARD, question);
      if (now?.JobStatus !== state) throw error;
    }
  }

  const sending = useMutation({
    mutationFn: (step?: Step) =>
      once(['job card', reqId], async () => {
        // What the card holds now, or needs no more.
        let written = step?.state === cardStates.cancelled ? draft : null;
        // What was changed goes along with a step: else the customer would agree to the old card.
        if (!card || !step) written = await write(step?.state);
        else if (changes) written = await write(card.JobStatus);
        if (card && step) await bring(card, step);
        return written;
      }),
    onError(error) {
      showToast(failureText(error));
      void read.refetch();
    },
    async onSuccess(written, step) {
      void renewOrders(reqId);
      if (!step) showToast(t(cardSaved), 'success');
      // Until the card is read again, its changes are all that shows them.
      const reading = read.refetch();
      if (step) await patiently(reading);
      if (step || !(await reading).isError) dropJobCardDraft(reqId, written);
    },
  });

  return {
    reqId,
    read,
    card,
    user,
    items,
    totals,
    terms,
    begun,
    canEdit,
    moves: read.data ? movesOf(standing, user) : [],
    timeLeft,
    commissions: commissionsOf(user, card, isSPInitiated ?? card?.IsSPInitiated ?? false),
    isSaving: sending.isPending,
    save: () => sending.mutate(undefined),
    /** Whether the card was brought there, with all that was changed on it. What went wrong has been said. */
    move: (state: CardState, note: string) =>
      sending.mutateAsync({ state, note }).then(
        () => true,
        () => false,
      ),
  };
}

export type JobCard = ReturnType<typeof useJobCard>;
