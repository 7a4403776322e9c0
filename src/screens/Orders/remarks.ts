import type { TextPair } from '#/i18n/texts';

/** A reason for a rating; the back end is told its name. */
export interface Remark {
  Id: number;
  Name: string;
  label: TextPair;
}

export const RECOMMENDS_IF_BETTER = 2;

/** From so many stars on a customer was content. */
export const GOOD = 4;

/** For those who were content, and for all others. */
export const feedbackRemarkOptions: Record<'five' | 'other', Remark[]> = {
  five: [
    { Id: 1, Name: 'willShare', label: { en: 'Of course', bn: 'অবশ্যই করবো' } },
    {
      Id: RECOMMENDS_IF_BETTER,
      Name: 'wouldRecommendIfBetter',
      label: { en: 'Would recommend if better', bn: 'আরেকটু ভাল হলে করতাম' },
    },
  ],
  other: [
    { Id: 1, Name: 'serviceQuality', label: { en: 'Service quality', bn: 'সার্ভিসের মান' } },
    { Id: 2, Name: 'Pricing', label: { en: 'Pricing', bn: 'প্রাইস' } },
    { Id: 3, Name: 'timeliness', label: { en: 'Timeliness', bn: 'সময়ানুবর্তিতা' } },
  ],
};

/** By the number of stars. */
export const ratingWords: Partial<Record<number, TextPair>> = {
  1: { en: 'Worst', bn: 'জঘন্য' },
  2: { en: 'Bad', bn: 'বাজে' },
  3: { en: 'Ok', bn: 'মোটামুটি' },
  4: { en: 'Good', bn: 'ভাল' },
  5: { en: 'Excellent!', bn: 'দারুণ!' },
};

/** What is asked after the stars. */
export function followUp(review: number, wantsMore: boolean): TextPair {
  if (wantsMore)
    return {
      en: 'Which improvement(s) do you want to see in us to be able to recommend?',
      bn: 'কোন জিনিসটা ভাল হলে আপনি এই সার্ভিসটা রিকমেন্ড করবেন?',
    };
  if (review >= GOOD)
    return {
      en: 'Would you please recommend this service to anyone?',
      bn: 'আমাদের এই সার্ভিসটা অন্য কারও কাছে কি আপনি রিকমেন্ড করবেন?',
    };
  if (review === 3)
    return {
      en: 'Which improvement(s) do you want to see to give a 5 Star?',
      bn: 'কোন জিনিসটা ভাল হলে আপনি এই সার্ভিসটায় 5 Star দেবেন?',
    };
  return {
    en: 'Sorry, which things made you so unhappy?',
    bn: 'দুঃখিত। ঠিক কি কারণে আপনার এত খারাপ লেগেছে?',
  };
}
