import { Platform } from 'react-native';
import { appType } from '#/device/appType';
import { getLocation } from '#/device/location';
import { useTexts } from '#/i18n/texts';
import type { ServiceOrderRequest } from '#/records/orders';
import { useCustomer } from '#/state/customer';
import { showToast } from '#/state/toast';
import { ask, failureText } from './calls';
import { ApiEndpoints } from './endpoints';
import { renewOrders } from './orders';
import { forgetPrices } from './prices';
import { useOnce } from './useOnce';

/** An order as its sender knows it; where it is sent from is found out on the way. */
export type OrderDraft = Omit<ServiceOrderRequest, 'apptype' | 'latitude' | 'longitude' | 'payfromcreditbalance'>;

export interface PlacedOrder {
  RequestId: number;
  /** What the customer has to pay, in taka. */
  customerFee: number;
}

interface Attempt {
  order: OrderDraft;
  /** The number of the latest order that was there before. */
  latest?: number;
}

/** The newest orders that this one would stand among. */
async function newestOrders({ customerphone }: OrderDraft) {
  const question = { pageNumber: 1, IsQuotationChild: false, customerphone: customerphone || null };
  return (await ask(ApiEndpoints.GET_MY_ORDERS, question)).OrderList ?? [];
}

/** An Android phone sends no order whose sender keeps his position to himself. Elsewhere it goes without one. */
async function position() {
  try {
    return (await getLocation()).coords;
  } catch (error) {
    if (Platform.OS === 'android' && (error as Error).message === 'Permission denied') throw error;
    return null;
  }
}

async function send(attempt: Attempt): Promise<PlacedOrder> {
  const { order } = attempt;
  const [coords, known] = await Promise.all([
    position(),
    // Without it nobody could tell later whether the order got through.
    newestOrders(order).catch((error) => Promise.reject(new Error(failureText(error)))),
  ]);
  attempt.latest = Math.max(0, ...known.map(({ RequestId }) => RequestId));
  const { RequestId = 0, customerFee = 0 } = await ask(ApiEndpoints.PLACE_ORDER, {
    ...order,
    apptype: appType,
    latitude: coords?.latitude || null,
    longitude: coords?.longitude || null,
    payfromcreditbalance: 0,
  });
  return { RequestId, customerFee };
}

async function lookFor({ order, latest = 0 }: Attempt): Promise<PlacedOrder | null> {
  const found = (await newestOrders(order)).find(
    ({ RequestId, ServiceId }) => RequestId > latest && ServiceId === order.service,
  );
  return found ? { RequestId: found.RequestId, customerFee: found.CustomerFee } : null;
}

/**
 * Places an order, once: whoever presses again, or comes back to the screen, waits for the same one, and a lost answer
 * is looked for among the orders. What staff order for the next customer is another one. What went wrong has been said
 * when no order comes back.
 */
export function usePlaceOrder(service: number) {
  const { t } = useTexts();
  const served = useCustomer(({ customerPhone }) => customerPhone);
  const { press, state } = useOnce(['order', service, served], { run: send, look: lookFor });

  async function place(order: OrderDraft) {
    const outcome = await press({ order });
    if (outcome?.is === 'done') {
      void renewOrders();
      forgetPrices();
      return outcome.result;
    }
    if (outcome?.is === 'refused')
      showToast(
        outcome.reason === 'Provider_Not_Found' ? 'Provider Not found' : outcome.note || 'Something went wrong!',
      );
    if (outcome?.is === 'failed') showToast(t(state === 'unknown' ? notArrived : 'ui:netError'));
    if (outcome?.is === 'unknown') showToast(t(openOrder));
    return undefined;
  }
  return { place, state };
}

const notArrived = {
  en: 'Your order has not reached us. You can place it again.',
  bn: 'আপনার অর্ডারটি পৌঁছায়নি। আবার অর্ডার করতে পারেন।',
};

/** What is said as long as nobody knows whether an order got through. */
export const openOrder = {
  en: 'We could not find out yet whether your order has reached us. Check again before you order anew.',
  bn: 'আপনার অর্ডারটি পৌঁছেছে কিনা এখনও জানা যায়নি। নতুন অর্ডার করার আগে আবার দেখুন।',
};
