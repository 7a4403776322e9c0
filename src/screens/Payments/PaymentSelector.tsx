import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';
import { useRead } from '#/api/calls';
import { ApiEndpoints } from '#/api/endpoints';
import { useOpenPayments, whyClosed } from '#/api/payments';
import { useService } from '#/api/services';
import { Loader } from '#/components/basics/Loader';
import { Failed, Notice } from '#/components/page/Notice';
import { useTexts } from '#/i18n/texts';
import { useParams } from '#/navigation';
import { rightsTo } from '#/records/orderRights';
import { useAuth } from '#/state/session';
import { PaymentMethods, type PaymentMethod } from './PaymentMethods';
import { UnsettledPayment } from './UnsettledPayment';

/** Where a customer pays an order. */
export default function PaymentSelector() {
  const { t } = useTexts();
  const id = Number(useParams('Payment_Selector').id);
  const [method, setMethod] = useState<PaymentMethod | null>(null);

  // Read anew for whoever comes back: he may have paid meanwhile.
  const when = useIsFocused();
  const orders = useRead(ApiEndpoints.GET_MY_ORDERS, { requestid: id, pageNumber: 1 }, { when });
  const order = orders.data?.OrderList?.[0];
  const details = useService(order?.ServiceId);
  const wallet = useRead(ApiEndpoints.GET_USER_CREDIT_BALANCE, {}, { when });
  const open = useOpenPayments(when);
  const mayPay = rightsTo(
    { row: order },
    useAuth(({ userInfo }) => userInfo),
  )('pay');

  if ([orders, details, wallet, open].some(({ isFetching }) => isFetching)) return <Loader />;
  if (orders.isError) return <Failed error={orders.error} onRetry={orders.refetch} />;
  if (!order) return <Notice text={t('bkash:no_order')} />;
  // Below the checkout it is the checkout that settles it.
  const unsettled = when && open.data?.find(({ requestId }) => requestId === id);
  if (unsettled)
    return (
      <UnsettledPayment
        key={unsettled.transaction?.trxID}
        payment={unsettled}
        serviceId={order.ServiceId}
        onRefused={open.refetch}
      />
    );
  const closed = whyClosed(order);
  if (closed && order.IsPaymentBeingConfirmed)
    return <Notice icon="timer-sand" text={t(closed)} action={t('ui:checkAgain')} onPress={orders.refetch} />;
  if (closed) return <Notice icon={order.Paid ? 'check-circle-outline' : undefined} text={t(closed)} />;
  if (!mayPay) return <Notice icon="account-outline" text={t(notOwn)} />;
  // Without the service nobody knows what the gateway costs, and whether the wallet may pay.
  if (!details.service) return <Failed error={details.error} onRetry={details.refetch} />;
  return (
    <PaymentMethods
      order={order}
      service={details.service}
      wallet={wallet.data}
      method={method}
      onChoose={setMethod}
      onRefused={orders.refetch}
    />
  );
}

const notOwn = {
  en: 'Only its customer can pay for this order',
  bn: 'এই অর্ডারের পেমেন্ট শুধু এর কাস্টমার করতে পারেন',
};
