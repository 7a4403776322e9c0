import { View } from 'react-native';
import { sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { NumberField } from '#/components/fields/NumberField';
import { BengaliDigits, typedNumber } from '#/i18n/numbers';
import { useTexts } from '#/i18n/texts';
import { CommissionLine } from './CommissionLine';

export const priceLabel = { en: 'Price(Per item)', bn: 'প্রাইস(প্রতিটি আইটেম)' };

interface Props {
  /** How many are wanted. */
  pieces: number | null | undefined;
  value: string;
  onChange: (price: string) => void;
}

/** What a supplier asks for a part: once, however many pieces are wanted. */
export function PriceField({ pieces, value, onChange }: Props) {
  const { t } = useTexts();
  return (
    <View style={{ gap: 4 }}>
      <NumberField whole required label={t(priceLabel)} placeholder="0" value={value} onChangeText={onChange} />
      {!!pieces && pieces > 1 && (
        <Text style={sharedStyles.subText}>
          {t({ en: `For all ${pieces} pieces`, bn: `মোট ${BengaliDigits(pieces)} পিসের জন্য` })}
        </Text>
      )}
      <CommissionLine price={value} />
    </View>
  );
}

/** Nothing is a price, too; an empty field is none. */
export const isPrice = (text: string) => typedNumber(text, true) >= 0;
