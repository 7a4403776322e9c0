import { Platform } from 'react-native';
import { appType } from '#/device/appType';
import { getLocation } from '#/device/location';
import { textOf, type TextPair } from '#/i18n/texts';
import type { OrderDraft } from '#/records/newOrders';
import { deliveryTypes, type OrderListItem } from '#/records/orders';
import { decisionsOf, isSameOrder } from '#/records/sameOrder';
import { traitsOf } from '#/records/services';
import { useServed } from '#/state/served';
import { endToast, showToast } from '#/state/toast';
import { addressNow } from './addresses';
import { useIsServing } from './customers';
import { ApiEndpoints } from './endpoints';
import { findNewOrder, latestOrder, orderName } from './newestOrders';
import { sendOrder } from './sendOrder';
import { useOnce } from './useOnce';
import { useOrderKey } from './useOrderKey';

/** An order that stands. Its fee is what the customer has to pay, in taka. */
type PlacedOrder = Pick<OrderListItem, 'RequestId' | 'CustomerFee'> & Partial<OrderListItem>;

const finding = { en: 'Finding your position...', bn: 'আপনার অবস্থান খোঁজা হচ্ছে...' };
const lost = { en: 'Your position can’t be found. Please try again.', bn: 'আপনার অবস্থান পাওয়া যায়নি। আবার চেষ্টা করুন।' };

/** Where the phone is. An Android phone sends no order whose sender keeps that to himself; elsewhere it goes without. */
async function position(isNeeded: boolean) {
  // The first exact one takes some iPhones ten seconds.
  const patience = setTimeout(() => showToast(textOf(finding)), 1500);
  try {
    return (await getLocation()).coords;
  } catch (error) {
    if (Platform.OS === 'android' && (error as Error).message === 'Permission denied') throw error;
    if (isNeeded) throw new Error(textOf(lost));
    return null;
  } finally {
    clearTimeout(patience);
    endToast(textOf(finding));
  }
}

/** The way to the customer is found by it, and insurers want it. */
function placeOf({ service, deliveryLocationType }: OrderDraft, isServing: boolean) {
  const { hasNoPlace, isInsurance } = traitsOf(service);
  if (isServing || hasNoPlace) return null;
  return position(isInsurance || deliveryLocationType === deliveryTypes.position);
}

interface Attempt {
  order: OrderDraft;
  /** What else was decided, such as the hour of a wash, which is booked by itself. */
  besides?: unknown;
  /** It is for somebody else, who may be anywhere. */
  isServing: boolean;
  /** The name of the garage that was chosen. */
  garage?: string;
}

/** An order goes to a saved address by its words, too. */
async function toAddressNow(attempt: Attempt): Promise<Attempt> {
  const { order } = attempt;
  const isSaved = order.deliveryLocationType === deliveryTypes.savedAddress && !!order.userAddressId;
  const address = isSaved && (await addressNow(order.userAddressId!));
  return address ? { ...attempt, order: { ...order, deliveryLocation: address.FullAddress ?? '' } } : attempt;
}

async function send({ order: { told, ...order }, isServing }: Attempt): Promise<PlacedOrder> {
  const coords = await placeOf(order, isServing);
  const { RequestId = 0, customerFee = 0 } = await sendOrder(ApiEndpoints.PLACE_ORDER, {
    ...order,
    ...(told && { additionalServiceInformation: { ...order.additionalServiceInformation, ...told } }),
    apptype: appType,
    latitude: coords?.latitude || null,
    longitude: coords?.longitude || null,
    payfromcreditbalance: 0,
  });
  return { RequestId, CustomerFee: customerFee };
}

const purpose = {
  of: ({ order, besides }: Attempt) => [decisionsOf(order), besides],
  name: ({ order }: Attempt, placed: PlacedOrder) => orderName(placed, order.makemodel),
};

/** Where an order shows whose answer was lost, and what is said of one that was declined. */
interface Trace {
  /** For what of the customer's it is, where he may have one such order for each. */
  of?: unknown[];
  /** The latest one before. */
  latest: () => Promise<number>;
  find: (sent: OrderDraft, latest: number, garage?: string) => Promise<PlacedOrder | null>;
  /** What is said when the back end declines without a word of its own. */
  refused: TextPair;
}

/** Among the orders of the customer who is served, or those of the user himself. */
function amongOrders(customerphone: string): Trace {
  const question = { IsQuotationChild: false, customerphone };
  return {
    latest: () => latestOrder(question),
    find: (sent, latest, garage) => findNewOrder(question, latest, (found) => isSameOrder(sent, found, garage)),
    refused: { en: 'Something went wrong!', bn: 'Something went wrong!' },
  };
}

/**
 * Places an order, once: whoever presses again, or comes back to the screen, waits for the same one, and a lost answer
 * is looked for among the orders, unless it leaves another trace. What staff order for the next customer is another
 * one. What went wrong has been said when no order comes back.
 */
export function usePlaceOrder(service: number, besides?: unknown, trace?: Trace) {
  const served = useServed();
  const isServing = useIsServing();
  const { of = [], latest, find, refused } = trace ?? amongOrders(served);
  const { press, ...deed } = useOnce(['order', service, served, ...of], {
    by: ApiEndpoints.PLACE_ORDER,
    before: latest,
    asItStands: toAddressNow,
    run: send,
    look: ({ order, garage }, known) => find(order, known, garage),
    purpose: { ...purpose, isOnly: !!trace },
  });

  const { keyOf, forget } = useOrderKey();

  async function placeOrder(draft: OrderDraft, garage?: string) {
    const order = { ...draft, orderKey: keyOf([decisionsOf(draft), besides]) };
    const outcome = await press({ order, besides, isServing, garage });
    if (outcome?.is === 'done') forget();
    if (outcome?.is === 'refused')
      showToast(outcome.reason === 'Provider_Not_Found' ? 'Provider Not found' : outcome.note || textOf(refused));
    return outcome?.is === 'done' ? outcome.result : undefined;
  }
  return { placeOrder, ...deed };
}
