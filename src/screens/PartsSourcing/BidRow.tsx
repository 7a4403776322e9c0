/*
 * Shows a supplier's name, a mark if the bid is accepted, and the price as the buyer pays it. The
 * row keeps no state: the press goes to onPress, and acceptance comes in with the bid.
 */
import { Chevron } from '#/components/basics/Chevron';
import { sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { Touchable } from '#/components/basics/Touchable';
import { taka } from '#/i18n/numbers';
import type { PartsBid } from '#/records/bidding';
import { Mark } from './Mark';
import { useBuyerPrice } from './useBuyerPrice';

interface Props {
  /**
   * Only these two fields are needed; the price comes separately, so the caller decides which sum
   * is shown.
   */
  bid: Pick<PartsBid, 'PartsSupplierName' | 'Accepted'>;
  /** What the supplier asks. */
  price: number | null | undefined;
  /**
   * Should open a dialog, as the row announces one to screen readers.
   */
  onPress: () => void;
}

/** One of the bids that a buyer chooses from. */
export function BidRow({ bid: { PartsSupplierName, Accepted }, price, onPress }: Props) {
  const buyerPrice = useBuyerPrice();
  return (
    <Touchable
      aria-haspopup="dialog"
      onPress={onPress}
      style={[sharedStyles.row, sharedStyles.card, Accepted ? sharedStyles.chosen : sharedStyles.bgGray]}
    >
      <Text style={[sharedStyles.mediumSemiBoldText, sharedStyles.flex]}>{PartsSupplierName}</Text>
      {Accepted && <Mark state="accepted" />}
      <Text style={sharedStyles.mediumBoldText}>{taka(buyerPrice(price))}</Text>
      <Chevron />
    </Touchable>
  );
}
