/*
 * Shows a cashback amount between two icons, in a row that opens an explanation when pressed. The
 * badge supplies only the texts and the look; `Explained` around it handles the press and the
 * dialog.
 */
import { CashbackIcon } from '#/components/basics/CashbackPill';
import { COLOR_PRIMARY } from '#/components/basics/colors';
import { Icon } from '#/components/basics/Icon';
import { CONTENT_SPACING, sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { useTexts } from '#/i18n/texts';
import { Explained } from './Explained';

/**
 * Shown in this order. `Explained` uses the translated text as the key of each point, so no two
 * may read the same in either language.
 */
const points = [
  {
    en: 'In this cashback model, you are going to pay the full amount for a particular service.',
    bn: 'এই ক্যাশব্যাক মডেল এ আপনি কোন একটি সার্ভিস এর জন্য ফুল এমাউন্ট পেমেন্ট করবেন।',
  },
  {
    en: 'Torvana will give you a fixed bonus, or a percentage of the payment amount as bonus in your credit balance.',
    bn: 'আপনি যত পেমেন্ট করছেন, সেটির একটি পার্সেন্টেজ অথবা ফিক্সড একটি এমাউন্ট বোনাস হিসেবে আপনি সাথে সাথে ফেরত পাবেন।',
  },
  {
    en: 'You can use this cashback bonus to pay for Repair services.',
    bn: 'আপনাকে দেয়া বোনাস ক্যাশব্যাক আপনি ব্যবহার করতে পারবেন তোরভানা এর রিপেয়ার সার্ভিস এর পেমেন্ট এর জন্য।',
  },
];

/** Says how much of a price returns as credit, such as "5%"; a press explains it. */
export function CashbackBadge({ amount }: { amount: string }) {
  // `amount` is printed as it comes, with its sign: "5%" reads "5% CashBack" in English. Digits
  // aren't converted for Bengali here, so the caller has to pass them as they should appear.
  const { t } = useTexts();
  return (
    <Explained
      title={{ en: 'Cashback (Bonus)', bn: 'ক্যাশব্যাক (বোনাস)' }}
      points={points}
      style={[sharedStyles.flexRowCentered, { gap: CONTENT_SPACING / 2, minHeight: 44 }]}
    >
      <CashbackIcon size={24} />
      <Text style={sharedStyles.largeBoldText}>
        {amount} {t({ en: 'CashBack', bn: 'ক্যাশব্যাক' })}
      </Text>
      <Icon name="information-outline" size={20} color={COLOR_PRIMARY} />
    </Explained>
  );
}
