/*
 * Lets the customer choose between card, bKash and, where the service allows it, the wallet, and
 * starts that payment. The button first reads the order anew; if it is closed or its price has
 * changed, a dialog says so and nothing starts. The wallet is charged from here, while the card
 * leads to the browser and bKash to its own screen. As long as the outcome of a wallet payment is
 * unknown, the choice is locked and the button asks about that payment again.
 */
import { useMutation } from '@tanstack/react-query';
import { useState } from 'react';
import { ask, failureText } from '#/api/calls';
import { ApiEndpoints } from '#/api/endpoints';
import { readOrder, whyClosed } from '#/api/payments';
import { withQuery } from '#/api/request';
import { useOnce } from '#/api/useOnce';
import { PositiveButton } from '#/components/basics/Button';
import { imageRegistry } from '#/components/basics/images';
import { sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { OptionList, type OptionItem } from '#/components/choices/OptionList';
import { AlertDialog } from '#/components/page/AlertDialog';
import { FormPage } from '#/components/page/FormPage';
import { useFinish } from '#/components/page/useFinish';
import { openLink } from '#/device/links';
import { taka, toCustomLocaleString } from '#/i18n/numbers';
import { useTexts } from '#/i18n/texts';
import { navigate, useScreen } from '#/navigation';
import type { OrderListItem } from '#/records/orders';
import { onlineAmount, type CreditBalance } from '#/records/payments';
import { serviceIds, type ServiceRecord } from '#/records/services';
import { showToast } from '#/state/toast';
import { AmountToPay } from './AmountToPay';
import { spendable } from './spendable';

export type PaymentMethod = 'card' | 'bkash' | 'credit';

/** In milliseconds: the browser opens over the order, and whoever comes back finds the home. */
const BROWSER_OPENS = 500;

interface Props {
  order: OrderListItem;
  service: ServiceRecord;
  /** Nothing while it can't be read. */
  wallet?: CreditBalance;
  /**
   * Held by the caller, so that it outlives this component. Null until something is chosen, which
   * keeps the button disabled.
   */
  method: PaymentMethod | null;
  onChoose: (method: PaymentMethod) => void;
  /** What is known of the order may be out of date. */
  onRefused: () => void;
}

export function PaymentMethods({ order, service, wallet, method, onChoose, onRefused }: Props) {
  const { t } = useTexts();
  const screen = useScreen();
  const finish = useFinish();
  // Never set back here: after a card payment has begun, button and choice stay locked until the
  // screen is left.
  const [isLeaving, setLeaving] = useState(false);
  /** Why nothing was paid. */
  const [refusal, setRefusal] = useState<string | null>(null);
  const { RequestId, LoginToken, ServiceId, CustomerFee } = order;
  // The amount follows the choice: card and bKash take the online amount. For the wallet, and
  // before anything is chosen, the fee is cut to whole taka: 531.75 shows as 531.
  const amount = method === 'card' || method === 'bkash' ? onlineAmount(CustomerFee, service) : Math.trunc(CustomerFee);

  const credit = useOnce(['credit', RequestId], {
    by: ApiEndpoints.PAY_BY_CREDIT_POINT,
    run: (serviceRequestId: number) =>
      ask(ApiEndpoints.PAY_BY_CREDIT_POINT, { serviceRequestId, AmountDue: CustomerFee }),
    // Tells whether the payment has gone through after all. A paid order gives an empty answer,
    // which counts as found; an unpaid or missing one gives null.
    look: async (serviceRequestId) => ((await readOrder(serviceRequestId))?.Paid ? {} : null),
    purpose: { of: String, name: (id) => `#${id}` },
  });

  const credits = spendable(service, wallet ?? {});
  // Doesn't stop the payment. It only picks the words for a refusal that comes without a note.
  const isPoor = !!credits && credits.amount < amount;

  // Any outcome but these two changes nothing here; the button and the alert follow credit.state
  // instead.
  async function payByCredit() {
    const outcome = await credit.press(RequestId);
    if (outcome?.is === 'done') finish({ message: t('payment_selector:success') });
    if (outcome?.is === 'refused')
      setRefusal(outcome.note || t(isPoor ? 'payment_selector:insufficient' : 'ui:refused'));
  }

  /** The gateway's page tells the app nothing. */
  function payByCard() {
    const query = { Token: LoginToken, RequestId, PaymentAmount: toCustomLocaleString(amount) };
    void openLink(withQuery(ApiEndpoints.PAY_BY_TOKEN.url, query));
    setLeaving(true);
    // Whoever has gone to another screen within this half second is not pulled to the home.
    setTimeout(() => screen.isFocused() && navigate('Home_Screen'), BROWSER_OPENS);
  }

  /** The order may have changed meanwhile. */
  function closeDialog() {
    setRefusal(null);
    onRefused();
  }

  const pay = {
    card: payByCard,
    // Reached only with bKash chosen, so the amount is the online one and not the cut fee.
    bkash: () => navigate('BkashPayment', { amount, requestId: RequestId, id: ServiceId }),
    credit: payByCredit,
  };

  // A mutation, because the order must be read at each press and not come from a cache. While it
  // is pending the choice is locked, so the method that was checked is the one that is paid with.
  const check = useMutation({
    mutationFn: () => readOrder(RequestId),
    onError: (error) => showToast(failureText(error)),
  });
  /** Whoever pays has seen what the order costs by now. */
  const payAsShown = (by: PaymentMethod) =>
    check.mutate(undefined, {
      // Given to mutate and not to useMutation: there it doesn't run once the component is gone,
      // so a late answer starts no payment for somebody who has left.
      onSuccess(now) {
        // A reason for closing comes first, and now! relies on whyClosed giving one for a missing
        // order. With 500 on the screen and 520 read, the dialog names 520; with equal fees this
        // is false and the payment goes on.
        const changed = whyClosed(now) ?? (now!.CustomerFee !== CustomerFee && newPrice(now!.CustomerFee));
        if (changed) setRefusal(t(changed));
        else void pay[by]();
      },
    });

  const methods: OptionItem<PaymentMethod>[] = [
    { value: 'card', label: t('payment_selector:ssl'), icon: imageRegistry.payment_selector_screen.creditCard },
    { value: 'bkash', label: t('payment_selector:bkash'), icon: imageRegistry.payment_selector_screen.bkash },
  ];
  if (credits)
    methods.push({
      value: 'credit',
      label: t(credits.label),
      description: wallet && taka(credits.amount),
      icon: imageRegistry.payment_selector_screen.creditBalance,
    });

  // The button then goes straight to payByCredit, past the check of the order and whatever method
  // is selected, even none.
  const isUnknown = credit.state === 'unknown';
  return (
    <FormPage
      footer={
        <PositiveButton
          showNextIcon={!isUnknown}
          text={isUnknown ? t('ui:checkAgain') : t('payment_selector:continue')}
          disabled={!method && !isUnknown}
          isLoading={isLeaving || check.isPending || credit.state === 'busy'}
          onPress={() => (isUnknown || !method ? payByCredit() : payAsShown(method))}
        />
      }
    >
      <AmountToPay amount={amount} order={order} service={service} />
      <Text style={sharedStyles.mediumBoldText}>{t('payment_selector:subTitle')}</Text>
      <OptionList
        label={t('payment_selector:subTitle')}
        data={methods}
        iconSize={44}
        selected={method}
        onChange={onChoose}
        disabled={isLeaving || check.isPending || credit.state !== 'ready'}
      />
      {isUnknown && (
        <Text role="alert" style={[sharedStyles.mediumText, { marginTop: 'auto' }]}>
          {t({
            en: 'We don’t know yet whether your payment went through. Please check again before you pay another way.',
            bn: 'আপনার পেমেন্ট হয়েছে কি না এখনও জানা যায়নি। অন্যভাবে পেমেন্ট করার আগে আবার দেখুন।',
          })}
        </Text>
      )}
      {ServiceId === serviceIds.fitnessHelp && method === 'card' && (
        <Text style={[sharedStyles.subText, { marginTop: 'auto' }]}>{t('fitness:charge_2_per')}</Text>
      )}
      <AlertDialog
        visibility={refusal !== null}
        title={t(method === 'credit' ? 'payment_selector:modal' : 'payment_selector:title')}
        message={refusal ?? ''}
        rightButtonText={t('alert:ok')}
        pressRightButton={closeDialog}
        onRequestClose={closeDialog}
      />
    </FormPage>
  );
}

/**
 * Used only between the check and the start of a payment, which is what makes its second sentence
 * true.
 */
const newPrice = (fee: number) => ({
  en: `The price is ${taka(fee)} now. Nothing has been charged yet.`,
  bn: `মূল্য এখন ${taka(fee)}। এখনও কোনো টাকা কাটা হয়নি।`,
});
