/*
 * Shows the commission percentage from the settings and, in bold, the price after useBuyerPrice
 * has been applied to it. Without a percentage in the settings the text says 0%.
 */
import { sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { taka, typedNumber } from '#/i18n/numbers';
import { useTexts } from '#/i18n/texts';
import { useSettings } from '#/state/session';
import { useBuyerPrice } from '../useBuyerPrice';

/** What a buyer will pay for the price that a supplier is typing. */
export function CommissionLine({ price }: { price: string }) {
  const { t } = useTexts();
  const { TorvanaCommissionForPartsBidding: percent = 0 } = useSettings();
  const buyerPrice = useBuyerPrice();
  // Negated rather than written as `<= 0`, because NaN fails every comparison: this way text that
  // gives no number draws nothing, just as zero does.
  if (!(typedNumber(price) > 0)) return null;
  return (
    <Text role="status">
      {t({
        en: `Torvana commission ${percent}%, Total price`,
        bn: `তোরভানার কমিশন ${percent}%, মোট মূল্য`,
      })}{' '}
      <Text style={sharedStyles.defaultBoldText}>{taka(buyerPrice(price))}</Text>
    </Text>
  );
}
