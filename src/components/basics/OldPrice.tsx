import { taka } from '#/i18n/numbers';
import { useTexts } from '#/i18n/texts';
import { Text } from './Text';

/** What something would cost without its reduction. Nobody hears that a price is struck through. */
export function OldPrice({ amount, sign }: { amount: number; sign?: string }) {
  const { t } = useTexts();
  const price = taka(amount);
  return (
    <Text
      aria-label={t({ en: `instead of ${price}`, bn: `${price} এর বদলে` })}
      style={{ textDecorationLine: 'line-through' }}
    >
      {taka(amount, sign)}
    </Text>
  );
}
