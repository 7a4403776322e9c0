import type { QueryKey } from '@tanstack/react-query';
import { showingBids } from '#/api/bids';
import { readAgain } from '#/api/queries';
import { useOnce } from '#/api/useOnce';
import { useFinish } from '#/components/page/useFinish';
import { useTexts } from '#/i18n/texts';
import { useAuth } from '#/state/session';
import { showToast } from '#/state/toast';

/** Bids once. As long as nobody knows whether it has got through, a press only looks for it. */
export function useBid<Bid>(
  about: QueryKey,
  send: (bid: Bid) => Promise<unknown>,
  isThere: (bid: Bid) => Promise<boolean>,
) {
  const { t } = useTexts();
  const phone = useAuth(({ userInfo }) => userInfo?.Phone);
  const end = useFinish();
  const { press, ...open } = useOnce<Bid, true>(['bid', phone, ...about], {
    run: async (bid) => {
      await send(bid);
      return true;
    },
    look: async (bid) => (await isThere(bid)) || null,
  });
  async function place(bid: Bid) {
    const outcome = await press(bid);
    if (outcome?.is === 'refused') showToast(outcome.note || t('ui:refused'));
    if (outcome?.is === 'done') end({ message: t({ en: 'Requsition Success', bn: 'সফল হয়েছে' }) });
    // However it ended: a colleague may have bid in the meantime.
    void readAgain(...showingBids);
  }
  return { place, open: { ...open, text: openBid } };
}

const openBid = {
  en: 'We don’t know yet whether your bid has reached us. Check again before you bid again.',
  bn: 'আপনার বিডটি আমরা পেয়েছি কি না এখনও জানা যায়নি। নতুন বিড করার আগে আবার দেখুন।',
};
