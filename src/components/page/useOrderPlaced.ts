import { usePaysOrders } from '#/api/customers';
import { useTexts } from '#/i18n/texts';
import { reset } from '#/navigation';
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
  return ({ service, RequestId, isPaidNow }: Placed) =>
    finish({
      serviceId: service,
      message: t(orderPlaced),
      ...(isPaidNow &&
        pays && {
          btnText: t({ en: 'Payment Options', bn: 'পেমেন্ট পেজে চলুন' }),
          handleSubmit: () =>
            reset(
              { name: 'Home_Screen' },
              { name: 'MyOrders_Screen' },
              { name: 'Payment_Selector', params: { id: RequestId } },
            ),
        }),
    });
}
