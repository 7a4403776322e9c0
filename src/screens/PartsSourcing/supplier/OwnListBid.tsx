import { View } from 'react-native';
import { useRead } from '#/api/calls';
import { ApiEndpoints } from '#/api/endpoints';
import { NeutralButton } from '#/components/basics/Button';
import { sharedStyles } from '#/components/basics/styles';
import { LoadedList } from '#/components/lists/LoadedList';
import { Footer } from '#/components/page/Footer';
import { useTexts } from '#/i18n/texts';
import { goBack, useParams } from '#/navigation';
import type { PartsRequisition } from '#/records/bidding';
import { WantedPart } from '../WantedPart';
import { BidState } from './BidState';
import { TotalPrice } from './TotalPrice';

/** A list on which the supplier has bid: what he wants for it, and whether he got it. */
export function OwnListBid({ parts }: { parts: PartsRequisition[] }) {
  const { t } = useTexts();
  const { Id } = useParams('reqPartsList');
  const read = useRead(ApiEndpoints.GET_MANY_PARTS_BIDDING_BATCH, { RequisitionBatchId: Id, isSeller: true });
  const bid = read.data?.list?.find(({ RequisitionBatchId }) => RequisitionBatchId === Id);
  return (
    <View style={sharedStyles.mainContainer}>
      <LoadedList
        from={read}
        rows={parts}
        keyOf={(part) => part.Id}
        empty={null}
        header={<BidState isAccepted={!!parts[0]?.HasMyAcceptedBid} />}
      >
        {(part) => <WantedPart part={part} />}
      </LoadedList>
      {!!bid?.TotalBiddingPrice && <TotalPrice amount={bid.TotalBiddingPrice} />}
      <Footer>
        <NeutralButton text={t({ en: 'Go Back', bn: 'ফিরে যান' })} onPress={goBack} />
      </Footer>
    </View>
  );
}
