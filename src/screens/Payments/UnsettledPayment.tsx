import { useMutation } from '@tanstack/react-query';
import { useEffect, useEffectEvent } from 'react';
import { View } from 'react-native';
import { failureText, isRefusal } from '#/api/calls';
import { settlePayment, whenBack } from '#/api/payments';
import { Loader } from '#/components/basics/Loader';
import { sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { Notice } from '#/components/page/Notice';
import { useFinish } from '#/components/page/useFinish';
import { taka } from '#/i18n/numbers';
import { useTexts } from '#/i18n/texts';
import type { BkashTransaction } from '#/records/payments';
import type { OpenPayment } from '#/state/openPayments';
import { PaymentFailed } from './PaymentFailed';

interface Props {
  payment: OpenPayment;
  /** The service that was paid; a recharge has none. */
  serviceId?: number | null;
  /** In place of the success screen. */
  onPaid?: () => void;
  /** Nothing was taken, and the customer knows it. */
  onRefused: () => void;
  /** He also wants to leave. */
  onLeave?: () => void;
  /** Beside content that is there. */
  slim?: boolean;
}

/** Finds out what became of a payment that the customer has agreed to. Until then he is offered no other. */
export function UnsettledPayment({ payment, serviceId, onPaid, onRefused, onLeave = onRefused, slim }: Props) {
  const { t } = useTexts();
  const finish = useFinish();

  function showSuccess(transaction: BkashTransaction | null) {
    if (payment.recharge) return finish({ message: t('credit:success') });
    const message = transaction
      ? t({ en: 'Your payment was successful', bn: 'আপনার পেমেন্ট সফল হয়েছে!' })
      : t({ en: 'Your order is paid', bn: 'আপনার অর্ডারের পেমেন্ট হয়ে গেছে' });
    finish({ message, serviceId: serviceId ?? undefined });
  }
  const { mutate, error, isPending } = useMutation({
    mutationFn: () => settlePayment(payment),
    // Of a lost answer the back end is asked once more before anybody is alarmed.
    retry: (failures, reason) => !failures && !isRefusal(reason),
    onSuccess: onPaid ?? showSuccess,
  });
  const settle = useEffectEvent(() => {
    if (!isPending && !isRefusal(error)) mutate();
  });
  useEffect(() => {
    settle();
    return whenBack(() => settle());
  }, []);

  if (isRefusal(error)) return <PaymentFailed message={failureText(error)} onLeave={onLeave} onRetry={onRefused} />;
  const confirming = t({ en: 'Your payment is being confirmed...', bn: 'আপনার পেমেন্ট নিশ্চিত করা হচ্ছে...' });
  if (!error && slim) return <Notice slim icon="timer-sand" text={confirming} />;
  if (!error)
    return (
      <View style={[sharedStyles.flex, sharedStyles.centered, sharedStyles.padding]}>
        <Loader style={{ flex: 0 }} />
        <Text role="status" style={[sharedStyles.mediumText, sharedStyles.centeredText]}>
          {confirming}
        </Text>
      </View>
    );
  const amount = taka(payment.amount);
  return (
    <Notice
      slim={slim}
      icon="timer-sand"
      text={t({
        en: `Your bKash payment of ${amount} is not confirmed yet. The money may have been taken already, so please don’t pay again.`,
        bn: `আপনার ${amount} এর বিকাশ পেমেন্ট এখনও নিশ্চিত হয়নি। টাকা কেটে নেওয়া হয়ে থাকতে পারে, তাই আবার পেমেন্ট করবেন না।`,
      })}
      action={t('ui:checkAgain')}
      onPress={() => mutate()}
    />
  );
}
