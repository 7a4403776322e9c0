import { View } from 'react-native';
import { NumberField } from '#/components/fields/NumberField';
import { typedNumber } from '#/i18n/numbers';
import { useTexts } from '#/i18n/texts';
import { CommissionLine } from './CommissionLine';

export const priceLabel = { en: 'Price(Per item)', bn: 'প্রাইস(প্রতিটি আইটেম)' };

interface Props {
  value: string;
  onChange: (price: string) => void;
}

/** What a supplier asks for one piece of a part. */
export function PriceField({ value, onChange }: Props) {
  const { t } = useTexts();
  return (
    <View style={{ gap: 4 }}>
      <NumberField whole required label={t(priceLabel)} placeholder="0" value={value} onChangeText={onChange} />
      <CommissionLine price={value} />
    </View>
  );
}

/** Nothing is a price, too; an empty field is none. */
export const isPrice = (text: string) => typedNumber(text, true) >= 0;
