/*
 * Takes an amount, requests a recharge for it and goes on to PaymentMethod with the id that comes
 * back. While the request runs, the field and the cancel button are locked, so the amount passed
 * on is the one that was sent.
 */
import { useState } from 'react';
import { requestRecharge } from '#/api/recharges';
import { useSending } from '#/api/useSend';
import { NeutralButton, PositiveButton } from '#/components/basics/Button';
import { AmountInput } from '#/components/fields/AmountInput';
import { FormPage } from '#/components/page/FormPage';
import { typedNumber } from '#/i18n/numbers';
import { useTexts } from '#/i18n/texts';
import { goBack, navigate, usePage } from '#/navigation';

/** How much is paid into the wallet. */
export default function RechargeAmount() {
  const { t } = useTexts();
  const page = usePage();
  // Stays the text that was typed. The button asks for !(number > 0) and not for number <= 0,
  // because only the former also disables it for NaN.
  const [amount, setAmount] = useState('');
  const { send, isSending } = useSending(['money'], requestRecharge);
  // Whoever has left before the answer comes is not taken to the next page.
  const request = () => send(amount, (id) => page.isInFront() && navigate('PaymentMethod', { id, amount }));
  return (
    <FormPage
      footer={
        <>
          <NeutralButton text={t('credit:cancel')} disabled={isSending} onPress={goBack} />
          <PositiveButton
            showNextIcon
            text={t('add_service:next')}
            disabled={!(typedNumber(amount, true) > 0)}
            isLoading={isSending}
            onPress={request}
          />
        </>
      }
    >
      <AmountInput
        label={t('credit:amount')}
        placeholder={t('credit:placeholder')}
        value={amount}
        editable={!isSending}
        autoFocus
        onChangeText={setAmount}
      />
    </FormPage>
  );
}
