import { StyleSheet, View } from 'react-native';
import { COLOR_PRIMARY, COLOR_RED } from '#/components/basics/colors';
import { Drawn } from '#/components/basics/Drawn';
import { Icon, type IconName } from '#/components/basics/Icon';
import { RADIUS, sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { Touchable } from '#/components/basics/Touchable';
import { PartPicture } from '#/components/media/PartPicture';
import { paperDay } from '#/i18n/dates';
import { useTexts, type TextPair } from '#/i18n/texts';
import { navigate } from '#/navigation';
import type { BidFeedFilter, PartsRequisitionBatch } from '#/records/bidding';

interface Mark {
  icon: IconName;
  color: string;
  size: number;
  label: TextPair;
}

const accepted: Mark = {
  icon: 'check-circle',
  color: COLOR_PRIMARY,
  size: 22,
  label: { en: 'Bid accepted', bn: 'বিড গ্রহণ হয়েছে' },
};
const unseen: Mark = { icon: 'circle', color: COLOR_RED, size: 12, label: { en: 'New bid', bn: 'নতুন বিড এসেছে' } };
const open: Mark = { icon: 'flash', color: COLOR_RED, size: 22, label: { en: 'Open', bn: 'বিড চলছে' } };

const markOf = ({ HasAcceptedBid, HasMyAcceptedBid, HasUnseenBids }: PartsRequisitionBatch) =>
  HasAcceptedBid || HasMyAcceptedBid ? accepted : HasUnseenBids ? unseen : open;

interface Props {
  batch: PartsRequisitionBatch;
  /** Of the supplier's feed, from where one goes on to name prices. */
  filter?: BidFeedFilter;
}

/** A list of wanted parts: the buyer's way to its bids, and the supplier's to bidding on it. */
export function RequisitionBatchCard({ batch, filter }: Props) {
  const { t } = useTexts();
  const { Id, BatchName, CreatedOn } = batch;
  const { icon, color, size, label } = markOf(batch);
  const show = () =>
    filter
      ? navigate('reqPartsList', { Id, BatchName, fromSeller: true, ...filter })
      : navigate('reqPartsListBidding', { Id, BatchName, fromSeller: false });
  return (
    <Touchable onPress={show} style={[sharedStyles.row, sharedStyles.card]}>
      <PartPicture uri={null} style={styles.picture} />
      <View style={sharedStyles.flex}>
        <Text style={sharedStyles.mediumSemiBoldText}>{BatchName || 'UnNamed'}</Text>
        <Text style={sharedStyles.subText}>{paperDay(CreatedOn, 'D MMM YYYY')}</Text>
      </View>
      <Drawn label={t(label)}>
        <Icon name={icon} size={size} color={color} />
      </Drawn>
      <Icon name="chevron-right" />
    </Touchable>
  );
}

const styles = StyleSheet.create({ picture: { width: 44, height: 44, borderRadius: RADIUS.control } });
