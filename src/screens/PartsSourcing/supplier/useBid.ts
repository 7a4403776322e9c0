import type { QueryKey } from '@tanstack/react-query';
import { ask } from '#/api/calls';
import type { Endpoint } from '#/api/endpoints';
import { useOnce } from '#/api/useOnce';
import { useFinish } from '#/components/page/useFinish';
import { taka } from '#/i18n/numbers';
import { useTexts } from '#/i18n/texts';
import { showToast } from '#/state/toast';

/** Bids once. As long as nobody knows whether it has got through, a press only looks for it. */
export function useBid<Bid extends object>(
  about: QueryKey,
  endpoint: Endpoint<Bid>,
  /** In taka: what the supplier has to know of a bid that stands, whatever he would ask by now. */
  priceOf: (bid: Bid) => number,
  isThere: (bid: Bid) => Promise<boolean>,
) {
  const { t } = useTexts();
  const end = useFinish();
  const { press, ...deed } = useOnce<Bid, true>(['bid', ...about], {
    by: endpoint,
    run: (bid) => ask(endpoint, bid).then(() => true),
    look: async (bid) => (await isThere(bid)) || null,
    purpose: { of: (bid) => bid, name: (bid) => taka(priceOf(bid)), isOnly: true },
  });
  async function placeBid(bid: Bid) {
    const outcome = await press(bid);
    if (outcome?.is === 'refused') showToast(outcome.note || t('ui:refused'));
    if (outcome?.is === 'done') end({ message: t({ en: 'Requsition Success', bn: 'সফল হয়েছে' }) });
  }
  return { placeBid, deed: { ...deed, text: openBid } };
}

const openBid = {
  en: 'We don’t know yet whether your bid has reached us. Check again before you bid again.',
  bn: 'আপনার বিডটি আমরা পেয়েছি কি না এখনও জানা যায়নি। নতুন বিড করার আগে আবার দেখুন।',
};
