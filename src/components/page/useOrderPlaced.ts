/*
 * Gives a form the function to call once its order stands: it leads to the order's status, or to
 * the payment if that is due now and this user pays.
 */
import { usePaysOrders } from '#/api/customers';
import { useTexts } from '#/i18n/texts';
import { leadOn } from '#/navigation';
import { useFinish } from './useFinish';

interface Placed {
  service: number;
  RequestId: number;
  /** The way to the payment is offered at once, to him who pays. */
  isPaidNow: boolean;
}

export const orderPlaced = { en: 'Your order was submitted successfully!', bn: 'আপনার অর্ডারটি সফলভাবে সাবমিট হয়েছে!' };

/** Ends a form whose order stands. */
export function useOrderPlaced() {
  const { t } = useTexts();
  const finish = useFinish();
  const pays = usePaysOrders();
  return ({ service, RequestId, isPaidNow }: Placed) => {
    const ended = { serviceId: service, message: t(orderPlaced) };
    if (!isPaidNow || !pays) return finish(ended, { name: 'OrderStatus', params: { reqId: RequestId } });
    const payment = { name: 'Payment_Selector', params: { id: RequestId } } as const;
    const btnText = t({ en: 'Payment Options', bn: 'পেমেন্ট পেজে চলুন' });
    const handleSubmit = () => leadOn({ name: 'MyOrders_Screen' }, payment);
    // With the form still in front, `handleSubmit` goes along to the success screen. Otherwise
    // `useFinish` offers `payment` itself in a message, under the same `btnText`.
    finish({ ...ended, btnText, handleSubmit }, payment);
  };
}
