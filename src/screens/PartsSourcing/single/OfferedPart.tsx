/*
 * Draws a bid as its buyer sees it, from the price down to the voice note. The sheet over the list
 * of bids and the page for a single bid both use it, and the decision buttons stay with them. A
 * caller can put a remark of its own between the facts and the voice note through children.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { COLOR_GRAY_100 } from '#/components/basics/colors';
import { CONTENT_SPACING, RADIUS } from '#/components/basics/styles';
import { Facts } from '#/components/lists/Facts';
import { LoadingImage } from '#/components/media/LoadingImage';
import { VoiceNotePlayer } from '#/components/media/VoiceNotePlayer';
import { paperDay } from '#/i18n/dates';
import { useTexts } from '#/i18n/texts';
import type { PartsBid } from '#/records/bidding';
import { BidPrice } from '../BidPrice';
import { deliveryLabel } from '../DeliveryDay';
import { BidFacts } from './BidFacts';

interface Props {
  bid: PartsBid;
  /** Stands over the voice note. */
  children?: ReactNode;
}

/** All that a buyer is told of a bid on one of his parts. */
export function OfferedPart({ bid, children }: Props) {
  const { t } = useTexts();
  // Image and VoiceMessage are tested with !! below, because an empty string left as a child of a
  // View is an error in React Native.
  const { BiddingPrice, EstimatedSupplyDate, PartsSupplierName, Image, VoiceMessage } = bid;
  return (
    <View style={{ gap: CONTENT_SPACING }}>
      <BidPrice asked={BiddingPrice} />
      <Facts
        facts={{
          [t(deliveryLabel)]: paperDay(EstimatedSupplyDate ?? '', 'MMMM D, YYYY'),
          [t({ en: 'Bid By', bn: 'বিড করেছেন' })]: PartsSupplierName,
        }}
      />
      {!!Image && (
        <View style={styles.picture}>
          <LoadingImage source={{ uri: Image }} alt={t('ui:image')} resizeMode="cover" />
        </View>
      )}
      <BidFacts bid={bid} />
      {children}
      {!!VoiceMessage && <VoiceNotePlayer url={VoiceMessage} />}
    </View>
  );
}

/**
 * The frame sets the shape, so the layout doesn't depend on the picture's own size: at a width of
 * 360 it is 200 high. Hiding the overflow is what rounds the picture's corners.
 */
const styles = StyleSheet.create({
  picture: {
    aspectRatio: 1.8,
    borderRadius: RADIUS.control,
    overflow: 'hidden',
    backgroundColor: COLOR_GRAY_100,
  },
});
