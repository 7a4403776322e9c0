/*
 * Shows a buyer one of his parts together with the bids on it, and lets him open a bid and decide
 * on it. BidsOnPart reads the bids once and shares that reading between its footer and Bids. Bids
 * keeps the Id of the opened bid and looks the bid itself up in the list. BidDetailSheet sends the
 * decision and closes through the callback that Bids gives it.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { useRead, type Reading } from '#/api/calls';
import { ApiEndpoints } from '#/api/endpoints';
import { NeutralButton, PositiveButton } from '#/components/basics/Button';
import { Heading } from '#/components/basics/Heading';
import { CONTENT_SPACING, sharedStyles } from '#/components/basics/styles';
import { Loaded } from '#/components/page/Loaded';
import { Notice } from '#/components/page/Notice';
import { TitledModal } from '#/components/page/TitledModal';
import { paperDay } from '#/i18n/dates';
import { useTexts } from '#/i18n/texts';
import { goBack, useBackAction } from '#/navigation';
import type { PartsBid, PartsRequisition } from '#/records/bidding';
import { BidRow } from '../BidRow';
import { DecisionButton } from '../DecisionButton';
import { mayHaveRows } from '../mayHaveRows';
import { Page } from '../Page';
import { useDecision } from '../useDecision';
import { AskedPart } from './AskedPart';
import { OfferedPart } from './OfferedPart';
import { useSeen } from './useSeen';

/** To the buyer: what he has asked for, and the bids on this part alone. They may have a page of their own behind it. */
export function BidsOnPart({ part, hideBidList }: { part: PartsRequisition; hideBidList?: boolean }) {
  const { t } = useTexts();
  // The reading is made here and not in Bids, because the footer needs it while Bids isn't drawn:
  // mayHaveRows decides from it whether the button to the bids appears.
  const bids = useRead(ApiEndpoints.GET_MANY_PARTS_BIDDING, { RequisitionId: part.Id, isSeller: false });
  // This matters with hideBidList alone. Then the part comes first, and the button puts the bids
  // in its place. Without hideBidList, both stand on one page and this stays false.
  const [showsBids, setShowsBids] = useState(false);
  // The action applies only while the bids have replaced the part: going back then returns to the
  // part instead of leaving the page.
  useBackAction(() => setShowsBids(false), showsBids);
  return (
    <Page
      footer={
        <>
          <NeutralButton showPrevIcon text={t('ui:back')} onPress={goBack} />
          {hideBidList && !showsBids && mayHaveRows(bids) && (
            <PositiveButton showNextIcon text={t('garage:showBids')} onPress={() => setShowsBids(true)} />
          )}
        </>
      }
    >
      {!showsBids && <AskedPart part={part} />}
      {(showsBids || !hideBidList) && <Bids from={bids} />}
    </Page>
  );
}

function Bids({ from: read }: { from: Reading<{ list?: PartsBid[] | null }> }) {
  const { t } = useTexts();
  // Holds the Id and not the bid. It is undefined while no sheet is open, and useSeen does nothing
  // then. Each newly opened Id is reported as seen.
  const [opened, open] = useState<number>();
  useSeen(opened);
  // Looked up at every render, so the open sheet follows the list when it is read again, for
  // example with a changed Accepted. If the bid has gone from the list, the sheet goes too.
  const bid = read.data?.list?.find(({ Id }) => Id === opened);
  return (
    <>
      <Loaded slim from={read} empty={<Notice icon="gavel" text={t('garage:noBid')} />}>
        {({ list }) =>
          !!list?.length && (
            <View style={{ gap: CONTENT_SPACING }}>
              <Heading>{t('garage:bidList')}</Heading>
              {list.map((bid) => (
                <BidRow key={bid.Id} bid={bid} price={bid.BiddingPrice} onPress={() => open(bid.Id)} />
              ))}
            </View>
          )
        }
      </Loaded>
      {bid && (
        <BidDetailSheet
          key={bid.Id}
          bid={bid}
          // An answer may come when another bid has been opened.
          onClose={() => open((now) => (now === bid.Id ? undefined : now))}
        />
      )}
    </>
  );
}

function BidDetailSheet({ bid, onClose }: { bid: PartsBid; onClose: () => void }) {
  const { t } = useTexts();
  const { Id, RequisitionId, Accepted } = bid;
  // Each sheet has its own decision state, and it is keyed by the bid's Id. If bid 5 is answered
  // when bid 8 is open, the onClose of 5 finds 8 and leaves it open.
  const { decide, isSending } = useDecision(ApiEndpoints.APPROVE_BID, RequisitionId);
  return (
    <TitledModal
      visibility
      title={t({ en: 'Bids', bn: 'বিড' })}
      titleRight={paperDay(bid.BiddingDate, 'MM/DD/YYYY h:mm A')}
      onRequestClose={onClose}
      footer={
        <DecisionButton
          isAccepted={Accepted}
          isSending={isSending}
          onDecide={(AcceptedBid) => decide({ Id, RequisitionId, AcceptedBid }, onClose)}
        />
      }
    >
      <View style={sharedStyles.padding}>
        <OfferedPart bid={bid} />
      </View>
    </TitledModal>
  );
}
