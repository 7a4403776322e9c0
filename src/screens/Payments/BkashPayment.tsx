import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';
import { useOpenPayments } from '#/api/payments';
import { Loader } from '#/components/basics/Loader';
import { Notice } from '#/components/page/Notice';
import { taka } from '#/i18n/numbers';
import { useTexts } from '#/i18n/texts';
import { goBack, useParams, useUnfinished } from '#/navigation';
import { keepPayment, type OpenPayment } from '#/state/openPayments';
import { BkashCheckout } from './BkashCheckout';
import { UnsettledPayment } from './UnsettledPayment';

/** Pays an order, or a recharge of the wallet, by bKash. */
export default function BkashPayment() {
  const { t } = useTexts();
  useUnfinished();
  const { amount = 0, requestId = 0, id, recharge = false } = useParams('BkashPayment');
  const isFocused = useIsFocused();
  const open = useOpenPayments();
  /** Another payment that has come to its end here. */
  const [earlier, setEarlier] = useState<OpenPayment | null>(null);

  if (!amount || !requestId) return <Notice text={t('bkash:no_order')} />;
  if (!open.data || !open.isFetchedAfterMount) return <Loader />;

  if (earlier) {
    const sum = taka(earlier.amount);
    return (
      <Notice
        icon="check-circle-outline"
        text={t({
          en: `Your earlier payment of ${sum} is complete. You can now pay ${taka(amount)}.`,
          bn: `আপনার আগের ${sum} এর পেমেন্ট সম্পন্ন হয়েছে। এখন ${taka(amount)} পেমেন্ট করতে পারেন।`,
        })}
        action={t('payment_selector:continue')}
        onPress={() => setEarlier(null)}
      />
    );
  }

  const own = open.data.find((one) => one.requestId === requestId);
  // The back end executes the payment that was created last: before there is another, that one must have its answer.
  const unsettled = own ?? open.data.find(({ transaction }) => !transaction);
  if (unsettled)
    return (
      <UnsettledPayment
        key={[unsettled.requestId, unsettled.transaction?.trxID].join()}
        payment={unsettled}
        serviceId={id}
        onPaid={
          own
            ? undefined
            : () => {
                setEarlier(unsettled);
                void open.refetch();
              }
        }
        onRefused={open.refetch}
        onLeave={goBack}
      />
    );

  // Below another screen it may not be the latest payment any more: it begins anew.
  if (!isFocused) return <Loader />;

  async function agree() {
    await keepPayment({ requestId, amount, recharge, isUnsent: true });
    await open.refetch();
  }
  return <BkashCheckout amount={amount} requestId={requestId} onAgree={agree} />;
}
