/*
 * Opens a supplier's bid on a whole list in a modal that has two views: the price list, and what
 * was shown or said about one part. The prices are read when it opens, while the total comes with
 * the bid itself. Pressing a line fills shown, which swaps both content and footer; going back
 * empties it. The decision goes through useDecision and is given onClose to follow it.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useRead } from '#/api/calls';
import { ApiEndpoints } from '#/api/endpoints';
import { NeutralButton } from '#/components/basics/Button';
import { Chevron } from '#/components/basics/Chevron';
import { COLOR_BORDER } from '#/components/basics/colors';
import { Heading } from '#/components/basics/Heading';
import { CONTENT_SPACING, sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { Touchable } from '#/components/basics/Touchable';
import { VoiceNotePlayer } from '#/components/media/VoiceNotePlayer';
import { Loaded } from '#/components/page/Loaded';
import { TitledModal } from '#/components/page/TitledModal';
import { paperDay } from '#/i18n/dates';
import { taka } from '#/i18n/numbers';
import { useTexts } from '#/i18n/texts';
import type { PartsBid, PartsBidBatch, PartsRequisition } from '#/records/bidding';
import { BidPrice } from '../BidPrice';
import { DecisionButton } from '../DecisionButton';
import { PictureInLarge } from '../PictureInLarge';
import { useBuyerPrice } from '../useBuyerPrice';
import { useDecision } from '../useDecision';

interface Props {
  /** The list's name. */
  name: string | null | undefined;
  bid: PartsBidBatch;
  /** What was asked for. */
  parts: PartsRequisition[];
  onClose: () => void;
}

/** What a supplier wants for each part of a list and for all of them, and the buyer's word on it. */
export function BatchBid({ name, bid, parts, onClose }: Props) {
  const { t } = useTexts();
  // Both the reading of prices and the decision need the list's number beside that of the bid.
  const { RequisitionBatchId } = bid;
  const { decide, isSending } = useDecision(ApiEndpoints.APPROVE_BID_BATCH, RequisitionBatchId);
  const prices = useRead(ApiEndpoints.GET_MANY_PARTS_BIDDING, { RequisitionBatchId, PartsBiddingBatchId: bid.Id });
  // Undefined means the price list. While a part is shown the footer offers only the way back, so
  // the buyer decides with the price list before him.
  const [shown, show] = useState<PartsBid>();
  // The bid's own type name goes first, then the name of the part it answers: without a type name,
  // RequisitionId 7 takes the Name of the part with Id 7. If neither is found the name is empty.
  const nameOf = ({ PartsTypeName, RequisitionId }: PartsBid) =>
    PartsTypeName || parts.find(({ Id }) => Id === RequisitionId)?.Name || '';
  return (
    <TitledModal
      visibility
      title={t({ en: 'Bids Details', bn: 'বিডের বিবরন' })}
      titleRight={paperDay(bid.BiddingDate, 'MM/DD/YYYY h:mm A')}
      onRequestClose={onClose}
      footer={
        shown ? (
          <NeutralButton showPrevIcon text={t('add_service:back')} onPress={() => show(undefined)} />
        ) : (
          <DecisionButton
            isAccepted={bid.Accepted}
            isSending={isSending}
            onDecide={(AcceptedBid) =>
              decide({ BatchName: name, Id: bid.Id, RequisitionBatchId, AcceptedBid }, onClose)
            }
          />
        )
      }
    >
      <View style={[sharedStyles.padding, { gap: CONTENT_SPACING }]}>
        <BidPrice isTotal asked={bid.TotalBiddingPrice} />
        {shown ? (
          <Offered name={nameOf(shown)} bid={shown} />
        ) : (
          <View>
            <Heading style={sharedStyles.mediumBoldText}>{t({ en: 'Price list', bn: 'মূল্য তালিকা' })}</Heading>
            <Loaded slim from={prices}>
              {({ list }) =>
                (list ?? []).map((one, _place, all) => (
                  <PriceLine
                    key={one.Id}
                    name={nameOf(one)}
                    bid={one}
                    besideOpenable={all.some(hasMore)}
                    onPress={() => show(one)}
                  />
                ))
              }
            </Loaded>
          </View>
        )}
        <Text>
          {t({ en: 'Bid By:', bn: 'বিড করেছেন:' })}{' '}
          <Text style={sharedStyles.defaultBoldText}>{bid.PartsSupplierName}</Text>
        </Text>
      </View>
    </TitledModal>
  );
}

interface LineProps {
  name: string;
  /**
   * A bid on a single part of the list, unlike the bid on the whole list in Props.
   */
  bid: PartsBid;
  /** Some line of the list shows an arrow, so the prices of all stand beside its place. */
  besideOpenable: boolean;
  onPress: () => void;
}

/** Where the supplier has shown or said something, there is more to see. */
const hasMore = ({ Image, VoiceMessage }: PartsBid) => !!Image || !!VoiceMessage;

function PriceLine({ name, bid, besideOpenable, onPress }: LineProps) {
  const buyerPrice = useBuyerPrice();
  // The arrow's place is 24 wide even where a line has none, as long as another line has one;
  // otherwise its price would stand further right than the others. If no line has more to show,
  // the place is left out.
  const line = (
    <>
      <Text style={sharedStyles.flex}>
        {name} ({bid.NumberOfParts ?? 0})
      </Text>
      <Text style={sharedStyles.defaultBoldText}>{taka(buyerPrice(bid.BiddingPrice))}</Text>
      {besideOpenable && <View style={{ width: 24 }}>{hasMore(bid) && <Chevron />}</View>}
    </>
  );
  // Only a line with a picture or a voice message can be pressed, so the other view isn't opened
  // for a part with neither.
  return hasMore(bid) ? (
    <Touchable onPress={onPress} style={styles.line}>
      {line}
    </Touchable>
  ) : (
    <View style={styles.line}>{line}</View>
  );
}

/**
 * One of the two is enough to get here, so the picture may be missing beside a voice message;
 * PictureInLarge takes a null address too.
 */
function Offered({ name, bid: { Image, VoiceMessage } }: { name: string; bid: PartsBid }) {
  return (
    <View style={{ gap: CONTENT_SPACING }}>
      <Heading style={sharedStyles.mediumBoldText}>{name}</Heading>
      <PictureInLarge uri={Image} />
      {!!VoiceMessage && <VoiceNotePlayer url={VoiceMessage} />}
    </View>
  );
}

/**
 * The minimum height holds for pressable and plain lines alike, which keeps the list even.
 */
const styles = StyleSheet.create({
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: CONTENT_SPACING / 2,
    minHeight: 44,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: COLOR_BORDER,
  },
});
