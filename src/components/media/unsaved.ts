import type { TextPair } from '#/i18n/texts';

const unsaved = {
  en: 'Save your recording first, or record again',
  bn: 'আগে ভয়েস রেকর্ডটি সেভ করুন, অথবা আবার রেকর্ড করুন',
};

const reasons: Partial<Record<string, TextPair>> = {
  sending: { en: 'Still being uploaded. One moment, please.', bn: 'এখনও আপলোড হচ্ছে, একটু অপেক্ষা করুন।' },
  failed: {
    en: 'The upload failed. Try again, or remove it.',
    bn: 'আপলোড করা যায়নি। আবার চেষ্টা করুন, অথবা রিমুভ করুন।',
  },
  unsaved,
  unchecked: unsaved,
};

/** Why nobody can go on yet: the first of these pictures and voice notes that is not saved; nothing when all are. */
export const unsavedText = (files: { status: string }[]) =>
  files.map(({ status }) => reasons[status]).find((reason) => reason);
