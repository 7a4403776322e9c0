/*
 * Shows the percentage of a service's first cashback option, and explains the discount when
 * pressed. `cashbackOptions` decides whether there is anything to show; `small` then picks between
 * a filled pill and a plain row with an information icon. The press and the dialog are left to
 * `Explained`.
 */
import { StyleSheet } from 'react-native';
import { COLOR_PRIMARY } from '#/components/basics/colors';
import { Icon } from '#/components/basics/Icon';
import { CONTENT_SPACING, RADIUS, sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { useTexts } from '#/i18n/texts';
import { cashbackOptions } from '#/records/cashback';
import type { ServiceRecord } from '#/records/services';
import { Explained } from './Explained';

/**
 * Kept outside the component, as the texts are the same for each service.
 */
const points = [
  {
    en: 'In this cashback model, you are going to pay a discounted amount for a particular service.',
    bn: 'এই ক্যাশব্যাক মডেল এ আপনি কোন একটি সার্ভিস এর জন্য একটি ডিসকাউন্টেড এমাউন্ট পেমেন্ট করবেন।',
  },
  {
    en: 'Torvana will give you a cashback based on the cashback percentage you select.',
    bn: 'আপনি যত পেমেন্ট করছেন, তোরভানা সেটির একটি নির্দিস্ট পার্সেন্টেজ (আপনার সিলেকশন অনুযায়ী) ক্যাশব্যাক হিসেবে আপনাকে ফেরত দেবে।',
  },
  {
    en: 'This cashback will be instantly paid for the service, by the system.',
    bn: 'আপনাকে দেয়া ক্যাশব্যাক সাথে সাথে পেমেন্ট হয়ে যাবে সেই সার্ভিস এর জন্য।',
  },
];

interface Props {
  service: ServiceRecord;
  /** Beside other marks of the service; without it, on a page of its own. */
  small?: boolean;
}

/** Says how much comes off the price at most for whoever waits; nothing for a service without that choice. */
export function CashbackDiscountBadge({ service, small }: Props) {
  const { t } = useTexts();
  // The first option alone is shown, so the order matters: with 10 before 5 the badge says 10%. It
  // is the most one can get only if `cashbackOptions` puts the highest first.
  const [first] = cashbackOptions(service);
  // Stands after `useTexts`, because React needs the same hooks in each render, even when a
  // service has no option.
  if (!first) return null;
  // Either a list of styles or a single one. React Native flattens nested lists and ignores false,
  // so the percentage below can add its brand colour on top of both.
  const text = small ? [sharedStyles.smallBoldText, sharedStyles.textWhite] : sharedStyles.largeBoldText;
  return (
    <Explained
      title={{ en: 'Cashback (Discount)', bn: 'ক্যাশব্যাক (ডিসকাউন্ট)' }}
      points={points}
      style={small ? styles.small : styles.large}
    >
      <Text style={text}>৳+</Text>
      <Text style={text}>
        <Text style={[text, !small && sharedStyles.textBrand]}>{first.value}%</Text> {t('order_service:cashback')}
      </Text>
      {!small && <Icon name="information-outline" size={20} color={COLOR_PRIMARY} />}
    </Explained>
  );
}

/**
 * Both sizes keep a height of at least 44, so the small one is no harder to press. Its background
 * is the primary colour, which is why its text is white.
 */
const styles = StyleSheet.create({
  large: { ...sharedStyles.flexRowCentered, gap: CONTENT_SPACING / 2, minHeight: 44 },
  small: {
    ...sharedStyles.flexRowCentered,
    gap: 6,
    minHeight: 44,
    paddingHorizontal: CONTENT_SPACING,
    borderRadius: RADIUS.round,
    backgroundColor: COLOR_PRIMARY,
  },
});
