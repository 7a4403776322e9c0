/*
 * Opens a single bid by its Id and lets the buyer accept it or cancel it. BidDetails reads the bid
 * and hands it to Bid, which reads the part that it belongs to, marks the bid as seen and sends
 * the decision. After a decision the buyer is led to the part's own page.
 */
import { useRead } from '#/api/calls';
import { ApiEndpoints } from '#/api/endpoints';
import { Text } from '#/components/basics/Text';
import { Loaded } from '#/components/page/Loaded';
import { useTexts } from '#/i18n/texts';
import { leadOn, usePage, useParams } from '#/navigation';
import type { PartsBid } from '#/records/bidding';
import { DecisionButton } from '../DecisionButton';
import { NotFound } from '../NotFound';
import { Page } from '../Page';
import { useDecision } from '../useDecision';
import { WantedPart } from '../WantedPart';
import { OfferedPart } from './OfferedPart';
import { useSeen } from './useSeen';

/** A bid on one part, of which a message has told its buyer. */
export default function BidDetails() {
  const { Id } = useParams('BidDetails');
  // A refused reading and an empty one end in the same NotFound page.
  const read = useRead(ApiEndpoints.GET_ONE_PARTS_BIDDING, { Id });
  return (
    <Loaded from={read} refused={<NotFound />} empty={<NotFound />}>
      {({ single: bid }) => bid && <Bid bid={bid} />}
    </Loaded>
  );
}

function Bid({ bid }: { bid: PartsBid }) {
  const { t } = useTexts();
  const { Id, RequisitionId, Accepted, VoiceMessage } = bid;
  const { decide, isSending } = useDecision(ApiEndpoints.APPROVE_BID, RequisitionId);
  // The bid carries just the RequisitionId, so the part needs a reading of its own. Until that has
  // come, part is undefined and the bid is shown without it.
  const part = useRead(ApiEndpoints.GET_ONE_PARTS_REQUISITION, { Id: RequisitionId }).data?.single;
  useSeen(Id);
  const page = usePage();
  /** Once he has decided, the buyer sees the part, and behind it all that he has asked for. */
  function showPart() {
    // The answer may come after the buyer has gone elsewhere. Without this check he would be
    // pulled away from the page that he is on by then.
    if (!page.isInFront()) return;
    leadOn({ name: 'ProductSourcing' }, { name: 'productSourcingDetails', params: { Id: RequisitionId } });
  }
  return (
    <Page
      footer={
        <DecisionButton
          isAccepted={Accepted}
          isSending={isSending}
          cancelText={{ en: 'Cancel Bid', bn: 'বাতিল করুন' }}
          onDecide={(AcceptedBid) => decide({ Id, RequisitionId, AcceptedBid }, showPart)}
        />
      }
    >
      {part && <WantedPart part={part} />}
      <OfferedPart bid={bid}>
        {!!VoiceMessage && !Accepted && (
          <Text>{t({ en: 'Voice can be played after accepting bid', bn: 'বিড গ্রহন করলে ভয়েজ রেকর্ড শোনা যাবে' })}</Text>
        )}
      </OfferedPart>
    </Page>
  );
}
