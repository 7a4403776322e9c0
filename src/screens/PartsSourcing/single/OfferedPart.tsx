import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { COLOR_GRAY_100 } from '#/components/basics/colors';
import { CONTENT_SPACING, RADIUS, sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { Facts } from '#/components/lists/Facts';
import { LoadingImage } from '#/components/media/LoadingImage';
import { VoiceNotePlayer } from '#/components/media/VoiceNotePlayer';
import { paperDay } from '#/i18n/dates';
import { taka } from '#/i18n/numbers';
import { useTexts } from '#/i18n/texts';
import type { PartsBid } from '#/records/bidding';
import { useBuyerPrice } from '../useBuyerPrice';
import { BidFacts } from './BidFacts';

interface Props {
  bid: PartsBid;
  /** Stands over the voice note. */
  children?: ReactNode;
}

/** All that a buyer is told of a bid on one of his parts. */
export function OfferedPart({ bid, children }: Props) {
  const { t } = useTexts();
  const buyerPrice = useBuyerPrice();
  const { BiddingPrice, EstimatedSupplyDate, PartsSupplierName, Image, VoiceMessage } = bid;
  return (
    <View style={{ gap: CONTENT_SPACING }}>
      <View>
        <Text style={sharedStyles.largeBoldText}>
          {t({ en: 'Bid Price:', bn: 'বিড মূল্য:' })} {taka(buyerPrice(BiddingPrice))}
        </Text>
        <Text style={sharedStyles.subText}>
          {t({ en: '* Delivery charge will be added', bn: '* সাথে ডেলিভারি চার্জ যোগ হবে' })}
        </Text>
      </View>
      <Facts
        facts={{
          [t({ en: 'Estimated Delivery Date', bn: 'সম্ভাব্য ডেলিভারি তারিখ' })]: paperDay(
            EstimatedSupplyDate ?? '',
            'MMMM D, YYYY',
          ),
          [t({ en: 'Bid By', bn: 'বিড করেছেন' })]: PartsSupplierName,
        }}
      />
      {!!Image && (
        <View style={styles.picture}>
          <LoadingImage source={{ uri: Image }} alt={t({ en: 'Image', bn: 'ছবি' })} resizeMode="cover" />
        </View>
      )}
      <BidFacts bid={bid} />
      {children}
      {!!VoiceMessage && <VoiceNotePlayer url={VoiceMessage} />}
    </View>
  );
}

const styles = StyleSheet.create({
  picture: {
    aspectRatio: 1.8,
    borderRadius: RADIUS.control,
    overflow: 'hidden',
    backgroundColor: COLOR_GRAY_100,
  },
});
