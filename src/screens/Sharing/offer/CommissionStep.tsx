/*
 * Shows how the hourly rate is divided between driver and owner, and lets an owner type the
 * driver's part in percent. The typed text belongs to the parent and comes back through onChange,
 * so both amounts are split again on every keystroke. commissionFault is exported because
 * OfferForm holds its step back by the same rule that shows the error here.
 */
import { Image, StyleSheet, View, type ImageSourcePropType } from 'react-native';
import { COLOR_BORDER } from '#/components/basics/colors';
import { storeImage } from '#/components/basics/images';
import { CONTENT_SPACING, sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { AmountInput } from '#/components/fields/AmountInput';
import { BengaliDigits } from '#/i18n/numbers';
import { useTexts } from '#/i18n/texts';
import { resourceIds } from '#/records/resources';
import { kinds } from '../kinds';
import { split } from './split';

interface Props {
  /** In percent, as it was typed. */
  value: string;
  onChange: (commission: string) => void;
  /**
   * The lowest percentage that commissionFault accepts, itself included.
   */
  least: number;
  /** In taka an hour. */
  rate: number;
  /** He offers himself, and keeps it all. */
  isDriver: boolean;
}

/** What the driver gets of the rate, and what is left. */
export function CommissionStep({ value, onChange, least, rate, isDriver }: Props) {
  const { t, isBn } = useTexts();
  // An emptied field counts as 0 percent, since Number('') is 0. The amounts are also shown for a
  // value that is refused.
  const { driver, owner } = split(rate, Number(value));
  const fault = commissionFault(value, least, isBn);
  const title = t({ en: "Driver's commission", bn: 'ড্রাইভার এর কমিশন' });
  return (
    <>
      {!isDriver && (
        <View style={{ gap: 4 }}>
          <AmountInput
            required
            label={`${title} (%)`}
            value={value}
            maxLength={3}
            onChangeText={onChange}
            error={fault}
          />
          {!fault && <Text style={sharedStyles.subText}>{minimum(least, isBn)}</Text>}
        </View>
      )}
      <View style={[sharedStyles.card, sharedStyles.padding, { gap: CONTENT_SPACING }]}>
        <Text style={[sharedStyles.textHeading, sharedStyles.centeredText]}>
          {isBn ? `৳${BengaliDigits(rate)}/ঘণ্টা` : `৳${rate}/hour`}
        </Text>
        <View style={styles.shares}>
          <Share
            picture={kinds[resourceIds.DRIVER].picture}
            amount={driver}
            who={isDriver ? '' : t({ en: 'The driver gets', bn: 'ড্রাইভার পাবে' })}
          />
          {!isDriver && (
            <Share
              picture={{ uri: storeImage('images/ResourceSharing/man.png') }}
              amount={owner}
              who={t({ en: 'I get', bn: 'আমি পাবো' })}
            />
          )}
        </View>
      </View>
    </>
  );
}

/**
 * Serves both as the hint under the field and as the error. The hint is left out while there is an
 * error, so it doesn't appear twice.
 */
const minimum = (least: number, isBn: boolean) => (isBn ? `সর্বনিম্ন ${BengaliDigits(least)}%` : `Minimum ${least}`);

/** Why an owner can't give his driver so much of the rate, in percent. */
export function commissionFault(value: string, least: number, isBn: boolean) {
  // With a least of 70, '69' and an empty field are refused, and '70' passes.
  if (Number(value) < least) return minimum(least, isBn);
  // The field takes three characters, so 101 to 999 can be typed and need this limit. Exactly 100
  // passes and leaves the owner nothing.
  if (Number(value) > 100) return isBn ? `সর্বোচ্চ ${BengaliDigits(100)}%` : 'Maximum 100';
  return null;
}

/**
 * accessible joins picture, words and amount into one element for screen readers. The double
 * negation turns an empty who into false, as React Native wants strings only inside Text.
 */
const Share = ({ picture, amount, who }: { picture: ImageSourcePropType; amount: number; who: string }) => (
  <View accessible style={styles.share}>
    <Image source={picture} style={styles.picture} />
    {!!who && <Text style={sharedStyles.subText}>{who}</Text>}
    <Text style={sharedStyles.textHeading}>৳{BengaliDigits(amount)}</Text>
  </View>
);

const styles = StyleSheet.create({
  shares: {
    flexDirection: 'row',
    justifyContent: 'space-around',
    paddingTop: CONTENT_SPACING,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: COLOR_BORDER,
  },
  share: { alignItems: 'center' },
  picture: { width: 64, height: 64, resizeMode: 'contain' },
});
