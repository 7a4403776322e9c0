import { useMutation } from '@tanstack/react-query';
import { useState } from 'react';
import { failureText, once } from '#/api/calls';
import { requestRecharge } from '#/api/recharges';
import { NeutralButton, PositiveButton } from '#/components/basics/Button';
import { AmountInput } from '#/components/fields/AmountInput';
import { FormPage } from '#/components/page/FormPage';
import { useTexts } from '#/i18n/texts';
import { goBack, navigate, useScreen } from '#/navigation';
import { showToast } from '#/state/toast';

/** How much is paid into the wallet. */
export default function RechargeAmount() {
  const { t } = useTexts();
  const screen = useScreen();
  const [amount, setAmount] = useState('');
  const { mutate, isPending } = useMutation({
    mutationFn: (amount: string) => once(['recharge', amount], () => requestRecharge(amount)),
    onSuccess: (id, amount) => {
      if (screen.isFocused()) navigate('PaymentMethod', { id, amount });
    },
    onError: (error) => showToast(failureText(error)),
  });
  return (
    <FormPage
      footer={
        <>
          <NeutralButton text={t('credit:cancel')} disabled={isPending} onPress={goBack} />
          <PositiveButton
            showNextIcon
            text={t('credit:next')}
            disabled={!amount}
            isLoading={isPending}
            onPress={() => mutate(amount)}
          />
        </>
      }
    >
      <AmountInput
        label={t('credit:amount')}
        placeholder={t('credit:placeholder')}
        value={amount}
        editable={!isPending}
        autoFocus
        onChangeText={setAmount}
      />
    </FormPage>
  );
}
