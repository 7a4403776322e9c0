import { useRef } from 'react';
import { isRefusal, useRead, useSend } from '#/api/calls';
import { ApiEndpoints } from '#/api/endpoints';
import { renewOrders } from '#/api/orders';
import { parseDate, slashedDay } from '#/i18n/dates';
import { useTexts } from '#/i18n/texts';
import type { JobCardParams } from '#/navigation/params/garageOffice';
import { cardTotals, commissionsOf, USUAL_MONTHS, warrantyEnd } from '#/records/jobCardMoney';
import { cardStates, mayEdit, movesOf, stateAfterSave } from '#/records/jobCardRights';
import type { JobCardDetail, JobCardResult } from '#/records/jobCards';
import { parseStored } from '#/records/json';
import type { TimeSlot } from '#/records/orders';
import { useNow, useToday } from '#/state/clock';
import { dropJobCardDraft, useJobCards, withDraft, type JobCardTerms } from '#/state/jobCards';
import { useAuth, useSettings } from '#/state/session';
import { showToast } from '#/state/toast';

const { GET_ONE_JOB_CARD, GET_GARAGE_PROFILE, CREATE_JOB_CARD, UPDATE_JOB_CARD, UPDATE_JOB_CARD_STATUS } = ApiEndpoints;

export const cardSaved = { en: 'Job Card Successfully Updated', bn: 'জব কার্ড সফলভাবে আপডেট হয়েছে' };

/** "9999-12-31" stands for no day. */
const savedTerms = (card: JobCardResult | null | undefined) => ({
  day: card && !card.DeliveryDate.startsWith('9999') ? card.DeliveryDate : null,
  slot: parseStored<{ id?: TimeSlot }>(card?.DeliveryTimeSlot)?.id ?? null,
});

/** The seconds that the customer has left to answer; nothing when nobody waits for him. */
function useTimeLeft(card: JobCardResult | null | undefined) {
  const { JobCardGarageRecieveTimeOut: patience } = useSettings();
  const isWaiting = !!patience && card?.JobStatus === cardStates.inReview;
  const left = useNow(() =>
    isWaiting ? Math.max(0, Math.ceil(patience - (Date.now() - Date.parse(`${card.StatusChangedTime}Z`)) / 1000)) : -1,
  );
  return isWaiting ? left : undefined;
}

/** The job card of an order as it stands, with what was changed on it and is not yet saved. */
export function useJobCard({ reqId, isQuation: isQuotation, isSPInitiated, vehicleType }: JobCardParams) {
  const { t } = useTexts();
  const user = useAuth(({ userInfo }) => userInfo);
  const read = useRead(GET_ONE_JOB_CARD, { ServiceRequestId: reqId });
  const card = read.data?.JobCardResult;
  const draft = useJobCards(({ drafts }) => drafts[reqId]);
  const today = useToday();
  const timeLeft = useTimeLeft(card);

  const garage = user?.ServiceProviderAdditionalInformation?.ServiceProviderId ?? card?.ServiceProviderId;
  const hasMonths = !!card?.SPWarrantyInMonths;
  const profile = useRead(GET_GARAGE_PROFILE, { Id: garage ?? 0 }, { when: !!garage && !!read.data && !hasMonths });
  const usualMonths = profile.data?.ServiceProviderResult?.ServiceWarrantyInMonths;
  const monthsOf = (terms?: Partial<JobCardTerms>) =>
    terms?.months ?? card?.SPWarrantyInMonths ?? usualMonths ?? USUAL_MONTHS;

  const begun = card ? new Date(card.CreatedDate) : today;
  const standing = {
    card,
    isQuotation,
    isOver: warrantyEnd(begun, monthsOf()) < today,
    isLate: timeLeft === 0,
  };
  const canEdit = !!read.data && mayEdit(standing, user);
  // What nobody may save any more is no part of the card.
  const changes = canEdit ? draft : undefined;
  const items = withDraft(parseStored<JobCardDetail>(card?.DetailJson) ?? {}, changes);
  const terms: JobCardTerms = { ...savedTerms(card), ...changes?.terms, months: monthsOf(changes?.terms) };
  const totals = cardTotals(items);

  const create = useSend(CREATE_JOB_CARD);
  const update = useSend(UPDATE_JOB_CARD);
  const change = useSend(UPDATE_JOB_CARD_STATUS, [GET_ONE_JOB_CARD]);
  /** The answer to a first save was lost: there may be a card by now. */
  const isLost = useRef(false);

  /** Whether the card holds all that was changed. What went wrong has been said. */
  async function save(state?: number) {
    const known = isLost.current ? (await read.refetch()).data?.JobCardResult : card;
    if (isLost.current && known === undefined) return false;
    const { mutateAsync } = known ? update : create;
    try {
      await mutateAsync({
        id: known?.Id ?? null,
        ServiceRequestId: reqId,
        JobStatus: state ?? stateAfterSave(known?.JobStatus),
        TotalPrice: totals.all.customerPrice,
        DetailJson: JSON.stringify(items),
        ServiceProviderId: garage ?? null,
        vehicleType: vehicleType ?? known?.VehicleType ?? null,
        DeliveryDate: terms.day && slashedDay(parseDate(terms.day)).replace(/\b0/g, ''),
        deliveryTimeSlot: terms.slot,
        SPWarrantyInMonths: terms.months,
      });
      isLost.current = false;
    } catch (error) {
      isLost.current = !known && !isRefusal(error);
      // A card that was overtaken shows how it stands now.
      if (isRefusal(error)) void read.refetch();
      return false;
    }
    void renewOrders(reqId);
    const { isError } = await read.refetch();
    if (!isError) dropJobCardDraft(reqId);
    return true;
  }

  /** Brings the card there, with all that was changed on it: else the customer would agree to the old one. */
  async function move(state: number, note: string) {
    if (!card) return save(state);
    if (changes && !(await save(card.JobStatus))) return false;
    try {
      await change.mutateAsync({ Id: card.Id, JobStatus: state, note: note || undefined });
    } catch {
      void read.refetch();
      return false;
    }
    void renewOrders(reqId);
    if (state === cardStates.cancelled) dropJobCardDraft(reqId);
    return true;
  }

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
    hasChanges: !!changes,
    moves: read.data ? movesOf(standing, user) : [],
    timeLeft,
    commissions: commissionsOf(user, card, isSPInitiated ?? card?.IsSPInitiated ?? false),
    isSaving: create.isPending || update.isPending || change.isPending,
    move,
    async save() {
      if (await save()) showToast(t(cardSaved), 'success');
    },
  };
}

export type JobCard = ReturnType<typeof useJobCard>;
