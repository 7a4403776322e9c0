import { useSend } from '#/api/calls';
import { ApiEndpoints, type Endpoint } from '#/api/endpoints';
import { useTexts } from '#/i18n/texts';
import { showToast } from '#/state/toast';

/** Whatever shows how bids stand. */
export const showingBids = [
  ApiEndpoints.GET_MANY_PARTS_REQUISITION_BATCH,
  ApiEndpoints.GET_MANY_PARTS_BIDDING_BATCH,
  ApiEndpoints.GET_MANY_PARTS_BIDDING,
  ApiEndpoints.GET_ONE_PARTS_BIDDING,
  ApiEndpoints.BID_UNSEEN_LIST,
];

/** The buyer takes a bid, or no longer wants it. It may be said twice: whoever had no answer presses again. */
export function useDecision<Sent extends { AcceptedBid: boolean }>(endpoint: Endpoint<Sent>) {
  const { t } = useTexts();
  const { mutate, isPending } = useSend(endpoint, showingBids);
  const decide = (sent: Sent, onDone: () => void) =>
    mutate(sent, {
      onSuccess() {
        onDone();
        showToast(
          sent.AcceptedBid
            ? t({ en: 'Bid accepted successfully', bn: 'বিড গ্রহণ করা হয়েছে' })
            : t({ en: 'Bid rejected successfully', bn: 'বিড বাতিল করা হয়েছে' }),
          'success',
        );
      },
    });
  return { decide, isPending };
}
