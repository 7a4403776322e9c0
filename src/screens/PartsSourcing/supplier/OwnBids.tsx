/*
 * Shows a supplier the parts of a list on which a bid of his stands. If the first part says that
 * he bid on the whole, the state of that bid comes on top and its total is read separately, so the
 * parts needn't wait for it. Below, a part that has a bid of its own leads to its details, while
 * the others can't be pressed.
 */
import { View } from 'react-native';
import { useRead } from '#/api/calls';
import { ApiEndpoints } from '#/api/endpoints';
import { NeutralButton } from '#/components/basics/Button';
import { Chevron } from '#/components/basics/Chevron';
import { CONTENT_SPACING } from '#/components/basics/styles';
import { Loaded } from '#/components/page/Loaded';
import { useTexts } from '#/i18n/texts';
import { goBack, navigate } from '#/navigation';
import type { PartsRequisition } from '#/records/bidding';
import { Page } from '../Page';
import { WantedPart } from '../WantedPart';
import { BidState } from './BidState';
import { TotalPrice } from './TotalPrice';

interface Props {
  id: number;
  /**
   * Whether there is a bid on the whole, and whether it was accepted, is read from the first part
   * alone. An empty array is allowed and leaves just the footer.
   */
  parts: PartsRequisition[];
}

/** A list on which the supplier has bid, as a whole or on some of its parts, which lead to those bids. */
export function OwnBids({ id, parts }: Props) {
  const { t } = useTexts();
  return (
    <Page footer={<NeutralButton showPrevIcon text={t('ui:back')} onPress={goBack} />}>
      {parts[0]?.HasMyBid && <OnWhole id={id} isAccepted={!!parts[0].HasMyAcceptedBid} />}
      <View style={{ gap: CONTENT_SPACING }}>
        {parts.map((part) => {
          const show = () => navigate('productSourcingDetails', { Id: part.Id, fromSeller: true });
          return (
            <WantedPart key={part.Id} part={part} onPress={part.MyBidId ? show : undefined}>
              {!!part.MyBidId && <Chevron />}
            </WantedPart>
          );
        })}
      </View>
    </Page>
  );
}

/** What he wants for all of it, and whether he got it. */
function OnWhole({ id, isAccepted }: { id: number; isAccepted: boolean }) {
  // This read sits in a component of its own because a hook can't be skipped: mounted only for a
  // bid on the whole, it asks nothing for lists with bids on single parts.
  const read = useRead(ApiEndpoints.GET_MANY_PARTS_BIDDING_BATCH, { RequisitionBatchId: id, isSeller: true });
  return (
    <>
      <BidState isAccepted={isAccepted} />
      <Loaded slim from={read}>
        {({ list }) => {
          // The answer is searched for this list's id rather than taken by position. The `!!`
          // matters for a total of 0, which React Native would otherwise try to draw as bare text
          // outside a Text.
          const own = list?.find(({ RequisitionBatchId }) => RequisitionBatchId === id);
          return !!own?.TotalBiddingPrice && <TotalPrice amount={own.TotalBiddingPrice} />;
        }}
      </Loaded>
    </>
  );
}
