/*
 * Shows a supplier the bid that he has already placed on a part: whether it is accepted, its price
 * and dates, and then the facts that BidFacts draws for buyers as well. It takes just the bid's Id
 * and reads the bid itself, so the page around it can draw the part without waiting.
 */
import { View } from 'react-native';
import { useRead } from '#/api/calls';
import { ApiEndpoints } from '#/api/endpoints';
import { CONTENT_SPACING, sharedStyles } from '#/components/basics/styles';
import { Facts } from '#/components/lists/Facts';
import { Loaded } from '#/components/page/Loaded';
import { paperDay } from '#/i18n/dates';
import { taka } from '#/i18n/numbers';
import { useTexts } from '#/i18n/texts';
import { BidState } from '../supplier/BidState';
import { BidFacts } from './BidFacts';

/** What the supplier himself has bid on a part, at his own price. */
export function MyBidCard({ id }: { id: number }) {
  const { t } = useTexts();
  // The Id comes from the part's MyBidId. If the reading brings no bid, the card is left out
  // altogether.
  const read = useRead(ApiEndpoints.GET_ONE_PARTS_BIDDING, { Id: id });
  return (
    <Loaded slim from={read}>
      {({ single: bid }) =>
        bid && (
          <View style={[sharedStyles.card, sharedStyles.padding, { gap: CONTENT_SPACING }]}>
            <BidState isAccepted={bid.Accepted} />
            <Facts
              facts={{
                [t({ en: 'Bid Price', bn: 'বিড প্রাইস' })]: taka(bid.BiddingPrice),
                [t({ en: 'Bidding Date', bn: 'বিডের তারিখ' })]: paperDay(bid.BiddingDate),
                [t({ en: 'Delivery Date', bn: 'ডেলিভারির তারিখ' })]: paperDay(bid.EstimatedSupplyDate ?? ''),
              }}
            />
            <BidFacts bid={bid} />
          </View>
        )
      }
    </Loaded>
  );
}
