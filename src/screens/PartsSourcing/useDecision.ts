import type { Endpoint } from '#/api/endpoints';
import { useSend } from '#/api/useSend';
import { useTexts } from '#/i18n/texts';
import { showToast } from '#/state/toast';

/** The buyer takes a bid, or no longer wants it. */
export function useDecision<Sent extends { AcceptedBid: boolean }>(
  endpoint: Endpoint<Sent>,
  /** The part or the list that it is on. */
  wanted: number,
) {
  const { t } = useTexts();
  const { send, isSending } = useSend(endpoint, ['bid', endpoint.url, wanted], { mayRepeat: true });
  const decide = (sent: Sent, onDone: () => void) =>
    send(sent, () => {
      onDone();
      showToast(
        sent.AcceptedBid
          ? t({ en: 'Bid accepted successfully', bn: 'বিড গ্রহণ করা হয়েছে' })
          : t({ en: 'Bid rejected successfully', bn: 'বিড বাতিল করা হয়েছে' }),
        'success',
      );
    });
  return { decide, isSending };
}
