import { ActivityIndicator, StyleSheet, View } from 'react-native';
import type { PriceState } from '#/api/prices';
import { COLOR_GRAY_200, COLOR_PRIMARY, COLOR_RED } from '#/components/basics/colors';
import { Icon } from '#/components/basics/Icon';
import { OldPrice } from '#/components/basics/OldPrice';
import { CONTENT_SPACING, RADIUS, sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { Touchable } from '#/components/basics/Touchable';
import { taka } from '#/i18n/numbers';
import { useTexts } from '#/i18n/texts';
import type { PriceQuestion } from '#/records/prices';
import { useAnnounced } from '#/state/announce';

/** What the answers cost so far, in taka: what `usePrices` gives. */
export interface FormPrice {
  is: PriceState;
  total: number | null;
  /** What it was asked for. */
  asked?: PriceQuestion[];
  /** What it would be without a reduction. */
  before?: number | null;
  /** A garage has yet to name it. */
  isUnpriced?: boolean;
  retry?: () => void;
}

interface Props {
  /** How far the form is, in words. */
  label: string;
  done: number;
  of: number;
  price?: FormPrice;
}

/** How far a form is, and what it costs. */
export const StepBar = ({ label, done, of, price }: Props) => (
  <View style={styles.bar}>
    <View
      accessible
      role="progressbar"
      aria-label={label}
      aria-valuemin={0}
      aria-valuemax={of}
      aria-valuenow={done}
      style={styles.marks}
    >
      {Array.from({ length: of }, (_, step) => (
        <View key={step} style={[styles.mark, step < done && sharedStyles.bgPrimary]} />
      ))}
    </View>
    {price && <PriceTag {...price} />}
  </View>
);

/** The price, or why there is none yet; a failed one can be asked for again. */
export function PriceTag({ is, total, before, isUnpriced, retry }: FormPrice) {
  const { t } = useTexts();
  const price = total !== null && taka(isUnpriced ? null : total, '৳ ');
  useAnnounced(is !== 'asking' && is !== 'failed' && price);
  if (is === 'asking') {
    return (
      <View role="status" style={styles.price}>
        <Text style={sharedStyles.subText}>{t({ en: 'Getting the price...', bn: 'মূল্য হিসেব করা হচ্ছে...' })}</Text>
        <ActivityIndicator color={COLOR_PRIMARY} />
      </View>
    );
  }
  if (is === 'failed')
    return <Retry text={t({ en: 'No price. Try again', bn: 'মূল্য জানা যায়নি। আবার চেষ্টা করুন' })} onPress={retry} />;
  if (!price) return null;
  return (
    <View role="status" style={styles.price}>
      {!!before && before !== total && <OldPrice amount={before} sign="৳ " />}
      <Text style={sharedStyles.largeBoldText}>{price}</Text>
    </View>
  );
}

/** Says what could not be found out; a press asks again. */
export function Retry({ text, onPress }: { text: string; onPress?: () => void }) {
  useAnnounced(text);
  return (
    <Touchable onPress={onPress} style={styles.price}>
      <Text style={{ color: COLOR_RED }}>{text}</Text>
      <Icon name="refresh" size={20} color={COLOR_RED} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: CONTENT_SPACING,
    // Room for the price, so that nothing moves when it comes.
    minHeight: 44,
    paddingHorizontal: CONTENT_SPACING,
  },
  marks: { flex: 1, flexDirection: 'row', gap: 4 },
  mark: { flex: 1, height: 4, borderRadius: RADIUS.round, backgroundColor: COLOR_GRAY_200 },
  price: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 44 },
});
