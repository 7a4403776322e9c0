/*
 * Shows how the supplier's bid on a whole list stands, what he asked in total and which parts it
 * covers. The state comes from the first part and is drawn at once, while the total waits for a
 * read of its own. The parts get no press handler here, so they are there for reading only.
 */
import { View } from 'react-native';
import { useRead } from '#/api/calls';
import { ApiEndpoints } from '#/api/endpoints';
import { NeutralButton } from '#/components/basics/Button';
import { CONTENT_SPACING } from '#/components/basics/styles';
import { Loaded } from '#/components/page/Loaded';
import { useTexts } from '#/i18n/texts';
import { goBack } from '#/navigation';
import type { PartsRequisition } from '#/records/bidding';
import { Page } from '../Page';
import { WantedPart } from '../WantedPart';
import { BidState } from './BidState';
import { TotalPrice } from './TotalPrice';

/** A list on which the supplier has bid: what he wants for it, and whether he got it. */
export function OwnListBid({ id, parts }: { id: number; parts: PartsRequisition[] }) {
  const { t } = useTexts();
  const read = useRead(ApiEndpoints.GET_MANY_PARTS_BIDDING_BATCH, { RequisitionBatchId: id, isSeller: true });
  return (
    <Page footer={<NeutralButton showPrevIcon text={t('ui:back')} onPress={goBack} />}>
      <BidState isAccepted={!!parts[0]?.HasMyAcceptedBid} />
      <Loaded slim from={read}>
        {({ list }) => {
          // Picks the bid by the list's id, whatever else the answer holds. No such bid, or a
          // total of 0, draws no price bar.
          const own = list?.find(({ RequisitionBatchId }) => RequisitionBatchId === id);
          return !!own?.TotalBiddingPrice && <TotalPrice amount={own.TotalBiddingPrice} />;
        }}
      </Loaded>
      <View style={{ gap: CONTENT_SPACING }}>
        {parts.map((part) => (
          <WantedPart key={part.Id} part={part} />
        ))}
      </View>
    </Page>
  );
}
