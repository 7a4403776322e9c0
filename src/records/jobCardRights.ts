import type { TextPair } from '#/i18n/texts';
import type { UserInfoRecord } from './accounts';
import { ownGarage } from './garages';
import type { JobCardDetail, JobCardResult } from './jobCards';
import { nationalPhone } from './phone';
import { isContactCentre, worksForGarage } from './roles';

/** How a job card stands, and who moves it on. */
export const cardStates = {
  draft: 1,
  inReview: 2,
  askedOffice: 3,
  officeAnswered: 4,
  approved: 5,
  denied: 6,
  started: 8,
  done: 9,
  paid: 11,
  warrantyClaimed: 14,
  claimProcessed: 15,
  claimAccepted: 16,
  claimRejected: 17,
  startedUnanswered: 18,
  cancelled: 19,
  /** Another quotation was chosen: this one waits until that is cancelled. */
  passedOver: 20,
  toInspect: 21,
  sentForInspection: 22,
  inspectionDeclined: 23,
} as const;

const is = cardStates;

export type CardState = (typeof cardStates)[keyof typeof cardStates];

/** What somebody does who brings the card there. */
export const cardMoves: Record<CardState, TextPair> = {
  [is.draft]: { en: 'Update (Draft)', bn: 'আপডেট (ড্রাফট)' },
  [is.inReview]: { en: 'Customer Review', bn: 'কাস্টমার রিভিউ' },
  [is.askedOffice]: { en: 'Want Torvana’s feedback', bn: 'তোরভানা এর ফিডব্যাক চাই' },
  [is.officeAnswered]: { en: 'Torvana review Done', bn: 'তোরভানা রিভিউ হয়ে গেছে' },
  [is.approved]: { en: 'Approving to start work', bn: 'কাজ শুরুর অনুমতি দিচ্ছি' },
  [is.denied]: { en: 'Want Modification on job card', bn: 'জব কার্ডের পরিবর্তন চাই' },
  [is.started]: { en: 'Work Started', bn: 'কাজ শুরু হয়েছে' },
  [is.done]: { en: 'Work Completed', bn: 'কাজ শেষ হয়ে গেছে' },
  [is.paid]: { en: 'Payment Done', bn: 'পেমেন্ট হয়েছে' },
  [is.warrantyClaimed]: { en: 'Want to claim warranty', bn: 'ওয়ারেন্টি ক্লেইম করতে চাই' },
  [is.claimProcessed]: { en: 'Claim processing ongoing', bn: 'ক্লেইম প্রসেসিং চলছে' },
  [is.claimAccepted]: { en: 'Claim approved', bn: 'ক্লেইম এপ্রুভ করা হয়েছে' },
  [is.claimRejected]: { en: 'Claim rejected', bn: 'ক্লেইম রিজেক্ট করা হয়েছে' },
  [is.startedUnanswered]: { en: 'Work Started By SP', bn: 'কাজ শুরু হয়ে গেছে' },
  [is.cancelled]: { en: 'Cancel job card', bn: 'জব কার্ড বাতিল করুন' },
  [is.passedOver]: { en: 'Another quotation was chosen', bn: 'অন্য একটি কোটেশন বেছে নেওয়া হয়েছে' },
  [is.toInspect]: { en: 'Want to inspection', bn: 'ইন্সপেকশন করতে চাই' },
  [is.sentForInspection]: { en: 'Send for inspection', bn: 'ইন্সপেকশন এ পাঠাতে চাই' },
  [is.inspectionDeclined]: { en: 'Decline inspection', bn: 'ইন্সপেকশন এ পাঠাতে চাই না' },
};

type Side = 'garage' | 'customer' | 'office';

/** The states in which a card waits for somebody's answer. */
const turns: Record<Side, CardState[]> = {
  customer: [is.inReview, is.officeAnswered, is.toInspect],
  garage: [is.approved, is.denied, is.warrantyClaimed, is.sentForInspection, is.inspectionDeclined],
  office: [is.askedOffice],
};

type Stated = Pick<JobCardResult, 'JobStatus'> | null | undefined;
export const waitsFor = (side: Side, card: Stated) => !!card && (turns[side] as number[]).includes(card.JobStatus);

const answers: CardState[] = [is.askedOffice, is.approved, is.denied];
const working: CardState[] = [is.started, is.done, is.paid, is.cancelled];
/** What a garage answers to a claim. */
export const claiming: CardState[] = [is.claimProcessed, is.claimAccepted, is.claimRejected];

/**
 * Where each side may bring a card from where it stands, and whether the garage may still change what is on it. Three
 * states have no name: cards only stand there, and nobody brings them to it.
 */
const rules: Partial<Record<number, Partial<Record<Side, CardState[]>> & { isEditable?: boolean }>> = {
  [is.draft]: { garage: [is.draft, is.inReview], isEditable: true },
  [is.inReview]: { customer: answers },
  [is.askedOffice]: { office: [is.officeAnswered, is.cancelled] },
  [is.officeAnswered]: { customer: answers },
  [is.approved]: { garage: working },
  [is.denied]: { garage: [is.draft, is.inReview], isEditable: true },
  7: { garage: [is.draft, is.inReview], isEditable: true },
  [is.started]: { garage: working, isEditable: true },
  [is.done]: { garage: [is.started, is.done, is.paid] },
  [is.paid]: { customer: [is.warrantyClaimed] },
  12: { garage: [is.draft, is.inReview], customer: answers, isEditable: true },
  13: { customer: answers },
  [is.warrantyClaimed]: { garage: claiming },
  [is.claimProcessed]: { garage: claiming },
  [is.claimAccepted]: { garage: claiming },
  [is.startedUnanswered]: { garage: [is.done, is.paid, is.cancelled] },
  [is.toInspect]: { customer: [is.sentForInspection, is.inspectionDeclined] },
  [is.sentForInspection]: { garage: [is.draft, is.inReview], isEditable: true },
  [is.inspectionDeclined]: { garage: [is.inReview], isEditable: true },
};

/** What the garage may do once the customer has let the time for his answer pass. */
const unanswered: CardState[] = [is.startedUnanswered, is.cancelled];
/** Nobody has ordered what was only quoted. */
const unansweredQuotation: CardState[] = [is.cancelled];

export interface CardStanding {
  card: Pick<JobCardResult, 'JobStatus' | 'RequestedByPhone' | 'ServiceProviderId'> | null | undefined;
  /** The garage is only asked for a quotation, which begins with a look at the vehicle. */
  isQuotation?: boolean;
  /** The card's warranty has ended, and with it all that can be done. */
  isOver?: boolean;
  /** The customer has let the time for his answer pass. */
  isLate?: boolean;
}

const isOfGarage = (user: UserInfoRecord, { card }: CardStanding) =>
  worksForGarage(user) && (!card || ownGarage(user) === card.ServiceProviderId);

/** What somebody is to a card. The customer stays its customer, whatever his job is. */
const sides: Record<Side, (user: UserInfoRecord, standing: CardStanding) => boolean> = {
  garage: isOfGarage,
  customer: (user, { card }) =>
    !!card?.RequestedByPhone && nationalPhone(card.RequestedByPhone) === nationalPhone(user.Phone),
  office: isContactCentre,
};

export const isOn = (side: Side, card: CardStanding['card'], user: UserInfoRecord | null) =>
  !!user && sides[side](user, { card });

/** Whether it waits for the user. */
export const awaits = (card: CardStanding['card'], user: UserInfoRecord | null) =>
  (Object.keys(sides) as Side[]).some((side) => waitsFor(side, card) && isOn(side, card, user));

/** Where the user may bring the card; nowhere as long as it waits for somebody else. */
export function movesOf(standing: CardStanding, user: UserInfoRecord | null): CardState[] {
  const { card, isQuotation, isOver, isLate } = standing;
  if (!user || isOver) return [];
  if (!card) return isQuotation && isOfGarage(user, standing) ? [is.toInspect] : [];
  const rule = rules[card.JobStatus] ?? {};
  const moves = (Object.keys(sides) as Side[]).flatMap((side) => {
    if (!sides[side](user, standing)) return [];
    if (side !== 'garage' || card.JobStatus !== is.inReview || !isLate) return rule[side] ?? [];
    return isQuotation ? unansweredQuotation : unanswered;
  });
  return [...new Set(moves)];
}

/** Whether the user may change what is on the card. The office only judges it. */
export const mayEdit = (standing: CardStanding, user: UserInfoRecord | null) =>
  !!user &&
  !standing.isOver &&
  !isContactCentre(user) &&
  isOfGarage(user, standing) &&
  !!rules[standing.card?.JobStatus ?? is.draft]?.isEditable;

/** It names neither work nor parts. */
export const isEmpty = (detail: JobCardDetail | null) => !Object.values(detail ?? {}).some((items) => items?.length);

/** Where a save leaves the card: what comes back from an inspection goes to the customer, once it isn't empty. */
export const stateAfterSave = (state: number | undefined, detail?: JobCardDetail) =>
  state === is.sentForInspection && !(detail && isEmpty(detail)) ? is.inReview : (state ?? null);
