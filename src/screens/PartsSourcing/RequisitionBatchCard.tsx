/*
 * Shows a list's name, day and bidding state in a card that leads on to another page. Whether a
 * filter is given decides the side: with one the card acts for a supplier, without one for a
 * buyer.
 */
import { StyleSheet, View } from 'react-native';
import { Chevron } from '#/components/basics/Chevron';
import { RADIUS, sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { Touchable } from '#/components/basics/Touchable';
import { PartPicture } from '#/components/media/PartPicture';
import { paperDay } from '#/i18n/dates';
import { navigate } from '#/navigation';
import type { BidFeedFilter, PartsRequisitionBatch } from '#/records/bidding';
import { Mark } from './Mark';

/**
 * Acceptance goes before news: a list with an accepted bid and unseen ones is 'accepted', and
 * 'open' is left when no flag is set.
 */
const stateOf = ({ HasAcceptedBid, HasMyAcceptedBid, HasUnseenBids }: PartsRequisitionBatch) =>
  HasAcceptedBid || HasMyAcceptedBid ? 'accepted' : HasUnseenBids ? 'unseen' : 'open';

interface Props {
  batch: PartsRequisitionBatch;
  /** Of the supplier's feed, from where one goes on to name prices. */
  filter?: BidFeedFilter;
}

/** A list of wanted parts: the buyer's way to its bids, and the supplier's to bidding on it. */
export function RequisitionBatchCard({ batch, filter }: Props) {
  const { Id, BatchName, CreatedOn } = batch;
  // Even an empty filter object counts as the supplier's. It is spread last, so a field of it
  // named like one before would replace that one.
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
      <Mark state={stateOf(batch)} />
      <Chevron />
    </Touchable>
  );
}

const styles = StyleSheet.create({ picture: { width: 44, height: 44, borderRadius: RADIUS.control } });
