/*
 * Reads one requisition and picks the view for whoever opened it. A buyer gets BidsOnPart. A
 * bidder gets the part with his own bid if MyBidId is set, and otherwise the form for a new one.
 */
import { useRead } from '#/api/calls';
import { ApiEndpoints } from '#/api/endpoints';
import { Loaded } from '#/components/page/Loaded';
import { useParams } from '#/navigation';
import { isSupplier } from '#/records/roles';
import { useUserIs } from '#/state/session';
import { NotFound } from '../NotFound';
import { Page } from '../Page';
import { AskedPart } from './AskedPart';
import { BidsOnPart } from './BidsOnPart';
import { MyBidCard } from './MyBidCard';
import { SingleBidForm } from './SingleBidForm';

/** One part that is wanted. Its buyer chooses among the bids on it; whoever sells sees his own, or bids. */
export default function RequisitionItem() {
  const { Id, fromSeller, hideBidList } = useParams('productSourcingDetails');
  // Suppliers are bidders however they came. Anybody else, such as a garage that bids too, counts
  // as one only if the route says fromSeller.
  const isBidder = useUserIs(isSupplier) || !!fromSeller;
  const read = useRead(ApiEndpoints.GET_ONE_PARTS_REQUISITION, { Id });
  return (
    <Loaded from={read} empty={<NotFound />}>
      {({ single: part }) =>
        part &&
        (!isBidder ? (
          <BidsOnPart part={part} hideBidList={hideBidList} />
        ) : part.MyBidId ? (
          <Page>
            <AskedPart part={part} />
            <MyBidCard id={part.MyBidId} />
          </Page>
        ) : (
          <SingleBidForm part={part} />
        ))
      }
    </Loaded>
  );
}
