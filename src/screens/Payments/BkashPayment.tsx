import { useQuery } from '@tanstack/react-query';
import { Loader } from '#/components/basics/Loader';
import { Notice } from '#/components/page/Notice';
import { useTexts } from '#/i18n/texts';
import { goBack, useParams } from '#/navigation';
import { keepPayment, OPEN_PAYMENTS, openPayments } from '#/state/openPayments';
import { BkashCheckout } from './BkashCheckout';
import { UnsettledPayment } from './UnsettledPayment';

/** Pays an order, or a recharge of the wallet, by bKash. */
export default function BkashPayment() {
  const { t } = useTexts();
  const { amount = 0, requestId = 0, id, recharge = false } = useParams('BkashPayment');
  const open = useQuery({ queryKey: [OPEN_PAYMENTS], queryFn: openPayments });

  if (!amount || !requestId) return <Notice text={t('bkash:no_order')} />;
  if (!open.data || !open.isFetchedAfterMount) return <Loader />;

  const own = open.data.find((one) => one.requestId === requestId);
  // The back end executes the payment that was created last: before there is another, that one must have its answer.
  const unsettled = own ?? open.data.find(({ transaction }) => !transaction);
  if (unsettled)
    return (
      <UnsettledPayment
        key={unsettled.requestId}
        payment={unsettled}
        serviceId={id}
        onPaid={own ? undefined : open.refetch}
        onRefused={open.refetch}
        onLeave={goBack}
      />
    );

  async function agree() {
    await keepPayment({ requestId, amount, recharge });
    await open.refetch();
  }
  return <BkashCheckout amount={amount} requestId={requestId} onAgree={agree} />;
}
