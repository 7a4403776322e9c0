/*
 * Decides what a customer sees of an order before he can choose how to pay. The order is read
 * first; then OrderPayment goes through its cases in turn: an unsettled payment, a closed order, a
 * user without the right to pay, and last the methods. The chosen method is held at the top,
 * because everything below is unmounted when the screen loses focus.
 */
import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';
import { useRead } from '#/api/calls';
import { ApiEndpoints } from '#/api/endpoints';
import { useOpenPayments, useOrderToPay, whyClosed } from '#/api/payments';
import { useService } from '#/api/services';
import { Loader } from '#/components/basics/Loader';
import { Loaded } from '#/components/page/Loaded';
import { Notice } from '#/components/page/Notice';
import { useTexts } from '#/i18n/texts';
import { useParams } from '#/navigation';
import { rightsTo } from '#/records/orderRights';
import type { OrderListItem } from '#/records/orders';
import { useAuth } from '#/state/session';
import { PaymentMethods, type PaymentMethod } from './PaymentMethods';
import { UnsettledPayment } from './UnsettledPayment';

/**
 * Payment and OrderPayment hand this on untouched to PaymentMethods.
 */
interface Choice {
  method: PaymentMethod | null;
  onChoose: (method: PaymentMethod) => void;
}

/** Where a customer pays an order. */
export default function PaymentSelector() {
  const id = Number(useParams('Payment_Selector').id);
  const [method, setMethod] = useState<PaymentMethod | null>(null);
  // Whoever comes back may have paid meanwhile: he sees nothing of what was read before.
  return useIsFocused() ? <Payment id={id} method={method} onChoose={setMethod} /> : <Loader />;
}

function Payment({ id, ...choice }: Choice & { id: number }) {
  const { t } = useTexts();
  const read = useOrderToPay(id);
  return (
    <Loaded from={read}>
      {(order) =>
        order ? <OrderPayment order={order} renew={read.refetch} {...choice} /> : <Notice text={t('bkash:no_order')} />
      }
    </Loaded>
  );
}

function OrderPayment({ order, renew, ...choice }: Choice & { order: OrderListItem; renew: () => void }) {
  const { t } = useTexts();
  const user = useAuth(({ userInfo }) => userInfo);
  const open = useOpenPayments();
  const details = useService(order.ServiceId);
  // Nobody waits for it: until it is read, or if that fails, PaymentMethods gets no wallet and
  // shows no balance.
  const wallet = useRead(ApiEndpoints.GET_USER_CREDIT_BALANCE, {});

  // A cached list is not enough, as it may lack a payment begun since it was read.
  if (!open.isFetchedAfterMount) return <Loader />;
  // Looked for before the order is judged, so a payment still without its end is dealt with even
  // if the order already counts as closed.
  const unsettled = open.data?.find(({ requestId }) => requestId === order.RequestId);
  if (unsettled)
    return (
      <UnsettledPayment
        key={unsettled.transaction?.trxID}
        payment={unsettled}
        serviceId={order.ServiceId}
        onRefused={open.refetch}
      />
    );
  // Only a payment that is being confirmed offers another look; the other reasons come without a
  // button.
  const closed = whyClosed(order);
  if (closed && order.IsPaymentBeingConfirmed)
    return <Notice icon="timer-sand" text={t(closed)} action={t('ui:checkAgain')} onPress={renew} />;
  if (closed) return <Notice icon={order.Paid ? 'check-circle-outline' : undefined} text={t(closed)} />;
  if (!rightsTo({ row: order }, user)('pay')) return <Notice icon="account-outline" text={t(notOwn)} />;
  return (
    // Without the service nobody knows what the gateway costs, and whether the wallet may pay.
    <Loaded from={details}>
      {({ Service }) =>
        Service && <PaymentMethods order={order} service={Service} wallet={wallet.data} onRefused={renew} {...choice} />
      }
    </Loaded>
  );
}

const notOwn = {
  en: 'Only the customer can pay for this order',
  bn: 'এই অর্ডারের পেমেন্ট শুধু কাস্টমার নিজে করতে পারেন',
};
