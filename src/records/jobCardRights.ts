import type { TextPair } from '#/i18n/texts';
import type { UserInfoRecord } from './accounts';
import { ownGarage } from './garages';
import type { JobCardResult } from './jobCards';
import { nationalPhone } from './phone';
import { isContactCentre, worksForGarage } from './roles';

/** How a job card stands, and who moves it on. The back end names the states that are missing here. */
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

export type CardState = (typeof cardStates)[keyof typeof cardStates];

/** What somebody does who brings the card there. */
export const cardMoves: Record<CardState, TextPair> = {
  1: { en: 'Update (Draft)', bn: 'আপডেট (ড্রাফট)' },
  2: { en: 'Customer Review', bn: 'কাস্টমার রিভিউ' },
  3: { en: 'Want Torvana’s feedback', bn: 'তোরভানা এর ফিডব্যাক চাই' },
  4: { en: 'Torvana review Done', bn: 'তোরভানা রিভিউ হয়ে গেছে' },
  5: { en: 'Approving to start work', bn: 'কাজ শুরুর অনুমতি দিচ্ছি' },
  6: { en: 'Want Modification on job card', bn: 'জব কার্ডের পরিবর্তন চাই' },
  8: { en: 'Work Started', bn: 'কাজ শুরু হয়েছে' },
  9: { en: 'Work Completed', bn: 'কাজ শেষ হয়ে গেছে' },
  11: { en: 'Payment Done', bn: 'পেমেন্ট হয়েছে' },
  14: { en: 'Want to claim warranty', bn: 'ওয়ারেন্টি ক্লেইম করতে চাই' },
  15: { en: 'Claim processing ongoing', bn: 'ক্লেইম প্রসেসিং চলছে' },
  16: { en: 'Claim approved', bn: 'ক্লেইম এপ্রুভ করা হয়েছে' },
  17: { en: 'Claim rejected', bn: 'ক্লেইম রিজেক্ট করা হয়েছে' },
  18: { en: 'Work Started By SP', bn: 'কাজ শুরু হয়ে গেছে' },
  19: { en: 'Cancel job card', bn: 'জব কার্ড বাতিল করুন' },
  20: { en: 'Another quotation was chosen', bn: 'অন্য একটি কোটেশন বেছে নেওয়া হয়েছে' },
  21: { en: 'Want to inspection', bn: 'ইন্সপেকশন করতে চাই' },
  22: { en: 'Send for inspection', bn: 'ইন্সপেকশন এ পাঠাতে চাই' },
  23: { en: 'Decline inspection', bn: 'ইন্সপেকশন এ পাঠাতে চাই না' },
};

type Side = 'garage' | 'customer' | 'office';

/** The states in which a card waits for somebody's answer. */
const turns: Record<Side, CardState[]> = { customer: [2, 4, 21], garage: [5, 6, 14, 22, 23], office: [3] };

type Stated = Pick<JobCardResult, 'JobStatus'> | null | undefined;
export const waitsFor = (side: Side, card: Stated) => !!card && (turns[side] as number[]).includes(card.JobStatus);

const answers: CardState[] = [3, 5, 6];
const working: CardState[] = [8, 9, 11, 19];
const claiming: CardState[] = [15, 16, 17];

/** Where each side may bring a card from where it stands, and whether the garage may still change what is on it. */
const rules: Partial<Record<number, Partial<Record<Side, CardState[]>> & { isEditable?: boolean }>> = {
  1: { garage: [1, 2], isEditable: true },
  2: { customer: answers },
  3: { office: [4, 19] },
  4: { customer: answers },
  5: { garage: working },
  6: { garage: [1, 2], isEditable: true },
  7: { garage: [1, 2], isEditable: true },
  8: { garage: working, isEditable: true },
  9: { garage: [8, 9, 11] },
  11: { customer: [14] },
  12: { garage: [1, 2], customer: answers, isEditable: true },
  13: { customer: answers },
  14: { garage: claiming },
  15: { garage: claiming },
  16: { garage: claiming },
  18: { garage: [9, 11, 19] },
  21: { customer: [22, 23] },
  22: { garage: [1, 2], isEditable: true },
  23: { garage: [2], isEditable: true },
};

/** What the garage may do once the customer has let the time for his answer pass. */
const unanswered: CardState[] = [18, 19];
/** Nobody has ordered what was only quoted. */
const unansweredQuotation: CardState[] = [19];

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
  if (!card) return isQuotation && isOfGarage(user, standing) ? [cardStates.toInspect] : [];
  const rule = rules[card.JobStatus] ?? {};
  const moves = (Object.keys(sides) as Side[]).flatMap((side) => {
    if (!sides[side](user, standing)) return [];
    if (side !== 'garage' || card.JobStatus !== cardStates.inReview || !isLate) return rule[side] ?? [];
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
  !!rules[standing.card?.JobStatus ?? cardStates.draft]?.isEditable;

/** Where a save leaves the card: what comes back from an inspection goes to the customer. */
export const stateAfterSave = (state: number | undefined) =>
  state === cardStates.sentForInspection ? cardStates.inReview : (state ?? null);
