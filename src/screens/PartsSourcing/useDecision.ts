import { showingBids } from '#/api/bids';
import { useSend } from '#/api/calls';
import type { Endpoint } from '#/api/endpoints';
import { readAgain } from '#/api/queries';
import { useTexts } from '#/i18n/texts';
import { showToast } from '#/state/toast';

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
      // Without an answer it may have been heard all the same, and the supplier told.
      onError: () => void readAgain(...showingBids),
    });
  return { decide, isPending };
}
