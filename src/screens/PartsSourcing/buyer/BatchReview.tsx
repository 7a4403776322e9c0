/*
 * Shows the parts of one batch and, on the same screen, the bids made for the batch as a whole.
 * One read brings the parts, one the batch bids, and a third the unseen bids that mark single
 * parts. showsBids picks which of the two lists is drawn, and opened holds the Id of the bid that
 * BatchBid shows. A seller's view gets no footer, so the switch to the bids is offered to the
 * buyer alone, once mayHaveRows lets it through.
 */
import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';
import { View } from 'react-native';
import { useRead } from '#/api/calls';
import { ApiEndpoints } from '#/api/endpoints';
import { NeutralButton, PositiveButton } from '#/components/basics/Button';
import { Chevron } from '#/components/basics/Chevron';
import { Heading } from '#/components/basics/Heading';
import { sharedStyles } from '#/components/basics/styles';
import { LoadedList } from '#/components/lists/LoadedList';
import { Footer } from '#/components/page/Footer';
import { Notice } from '#/components/page/Notice';
import { useTexts } from '#/i18n/texts';
import { goBack, navigate, useBackAction, useParams } from '#/navigation';
import { BidRow } from '../BidRow';
import { Mark } from '../Mark';
import { mayHaveRows } from '../mayHaveRows';
import { WantedPart } from '../WantedPart';
import { BatchBid } from './BatchBid';

/** What the buyer has asked for, and what suppliers want for all of it. */
export default function BatchReview() {
  const { t } = useTexts();
  const { Id, BatchName, fromSeller } = useParams('reqPartsListBidding');
  const [showsBids, setShowsBids] = useState(false);
  // An Id is kept, not the bid itself. Closing clears it just for the bid that asks: if 7 was
  // opened and then 9, a late close from 7 leaves 9 open.
  const [opened, open] = useState<number>();
  // Given showsBids as its condition, so going back from the bids leads to the parts and not off
  // the screen.
  useBackAction(() => setShowsBids(false), showsBids);
  const parts = useRead(ApiEndpoints.GET_MANY_PARTS_REQUISITION, { PartsRequisitionBatchId: Id });
  const bids = useRead(ApiEndpoints.GET_MANY_PARTS_BIDDING_BATCH, { RequisitionBatchId: Id, isSeller: fromSeller });
  // Of bids on single parts only these tell where to look.
  const unseen = useRead(ApiEndpoints.BID_UNSEEN_LIST, {}, { when: useIsFocused() });
  // Without data the list is empty, so the lookup below and the header test need no check of their
  // own.
  const rows = bids.data?.list ?? [];
  // Looked up afresh on each render, so an open BatchBid gets the newest data of its bid, and it
  // goes away when the bid is no longer in the list.
  const bid = rows.find((one) => one.Id === opened);
  return (
    <View style={sharedStyles.mainContainer}>
      {showsBids ? (
        <LoadedList
          key="bids"
          from={bids}
          rows={rows}
          keyOf={(one) => one.Id}
          header={rows.length ? <Heading>{t('garage:bidList')}</Heading> : undefined}
          empty={<Notice icon="gavel" text={t('garage:noBid')} />}
        >
          {(one) => <BidRow bid={one} price={one.TotalBiddingPrice} onPress={() => open(one.Id)} />}
        </LoadedList>
      ) : (
        <LoadedList
          key="parts"
          from={parts}
          rows={parts.data?.list ?? []}
          keyOf={(one) => one.Id}
          empty={<Notice icon="shopping-outline" text={t('garage:parts_not_found')} />}
        >
          {(part) => (
            <WantedPart
              part={part}
              onPress={() => navigate('productSourcingDetails', { Id: part.Id, fromSeller, hideBidList: true })}
            >
              {unseen.data?.list?.some(({ RequisitionId }) => RequisitionId === part.Id) && <Mark state="unseen" />}
              <Chevron />
            </WantedPart>
          )}
        </LoadedList>
      )}
      {!fromSeller && (showsBids || mayHaveRows(bids)) && (
        <Footer>
          {showsBids ? (
            <NeutralButton showPrevIcon text={t('add_service:back')} onPress={goBack} />
          ) : (
            <PositiveButton showNextIcon text={t('garage:showBids')} onPress={() => setShowsBids(true)} />
          )}
        </Footer>
      )}
      {bid && (
        <BatchBid
          key={bid.Id}
          name={BatchName}
          bid={bid}
          parts={parts.data?.list ?? []}
          // An answer may come when another bid has been opened.
          onClose={() => open((now) => (now === bid.Id ? undefined : now))}
        />
      )}
    </View>
  );
}
