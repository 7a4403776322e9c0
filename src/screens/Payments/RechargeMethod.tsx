/*
 * Offers four ways to pay a recharge that has already been requested, and carries out the chosen
 * one. Cash and bank share a path: a picture of the slip is uploaded and its address sent. Card
 * and bKash cost the gateway's fee on top; the card opens an address fetched for this recharge,
 * and bKash goes on in its own screen. An open payment for the same recharge takes the place of
 * the whole choice.
 */
import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';
import { ApiEndpoints } from '#/api/endpoints';
import { useOpenPayments } from '#/api/payments';
import { gatewayPage } from '#/api/recharges';
import { useUpload } from '#/api/upload';
import { useSend, useSending } from '#/api/useSend';
import { NeutralButton, PositiveButton } from '#/components/basics/Button';
import { imageRegistry } from '#/components/basics/images';
import { Loader } from '#/components/basics/Loader';
import { sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { OptionList, type OptionItem } from '#/components/choices/OptionList';
import { ImageUploader } from '#/components/media/ImageUploader';
import { FormPage } from '#/components/page/FormPage';
import { Notice } from '#/components/page/Notice';
import { useFinish } from '#/components/page/useFinish';
import { useTitle } from '#/components/page/useTitle';
import { openLink } from '#/device/links';
import { useTexts } from '#/i18n/texts';
import { goBack, navigate, usePage, useParams } from '#/navigation';
import { withGatewayFee } from '#/records/payments';
import { UnsettledPayment } from './UnsettledPayment';

/**
 * Cash and bank differ only in the label of the picture; both are submitted as slip.
 */
type Method = 'cash' | 'bank' | 'ssl' | 'bkash';

/** How a recharge is paid: with a slip that the office looks at, by card, or by bKash. */
export default function RechargeMethod() {
  const { t } = useTexts();
  const page = usePage();
  const finish = useFinish();
  const { id, amount } = useParams('PaymentMethod');
  const [method, setMethod] = useState<Method | null>(null);
  const slip = useUpload('RechargeReconImages');
  // A picture that is being replaced is not sent in place of the new one.
  const imageUrl = slip.status === 'saved' ? slip.downloadUrl : null;

  // Also false before a choice: the title then shows the amount without the fee, and the button,
  // still disabled, speaks of submitting.
  const isOnline = method === 'ssl' || method === 'bkash';
  const withFee = withGatewayFee(Number(amount));
  const sign = t({ en: 'BDT ', bn: '৳ ' });
  // Follows the choice, so the title names the sum that is really due. Without an amount only the
  // word for the recharge is left.
  useTitle(`${amount ? `${sign}${isOnline ? withFee : amount} ` : ''}${t('credit:recharge')}`);

  const sendSlip = useSend(ApiEndpoints.UPDATE_SERVICE_REQUEST_FOR_RECHARGE, ['money', id], { mayRepeat: true });
  // The sum sent to the gateway is the one with the fee, as in the title and the list.
  const { send: askForGateway, isSending: isBusy } = useSending(['money', id], (id: number) =>
    gatewayPage(id, withFee),
  );
  const isFocused = useIsFocused();
  // Depends on the focus because BkashPayment opens above this screen and can leave a payment
  // open.
  const open = useOpenPayments(isFocused);

  if (!id) return <Notice text={t('bkash:no_order')} />;
  // True on every new read, not just the first, so the choice gives way to the loader each time.
  // The method and the slip survive, as they are held by this component and not by what it
  // renders.
  if (open.isFetching) return <Loader />;
  // Not looked for while another screen lies on top, so that an unsettled payment isn't shown here
  // as well as in BkashPayment.
  const unsettled = isFocused && open.data?.find(({ requestId }) => requestId === id);
  if (unsettled) return <UnsettledPayment payment={unsettled} onRefused={open.refetch} />;

  const submit = {
    ssl: () =>
      askForGateway(id, (address) => {
        // Whoever has left while the address was fetched gets no browser. Otherwise the home is
        // put in place first, and he finds it when he comes back.
        if (!page.isInFront()) return;
        navigate('Home_Screen');
        void openLink(address);
      }),
    // The fee is already in the amount. There is no service to name, hence the null, and the flag
    // marks the payment as a recharge when it is kept.
    bkash: () => navigate('BkashPayment', { amount: withFee, requestId: id, id: null, recharge: true }),
    // The button is disabled without a saved picture, and imageUrl! rests on that.
    slip: () =>
      sendSlip.send({ serviceRequestId: id, imageUrl: imageUrl! }, () =>
        finish({ message: t('credit:review'), animationType: 'review' }),
      ),
  };
  const { cash, bank, creditCard, bkash } = imageRegistry.payment_selector_screen;
  // Each description is what that way costs: the plain amount for a slip, the one with the fee for
  // the two online ways.
  const methods: OptionItem<Method>[] = [
    { value: 'cash', label: t('credit:cash'), description: amount, icon: cash },
    { value: 'bank', label: t('credit:bank'), description: amount, icon: bank },
    { value: 'ssl', label: t('payment_selector:ssl'), description: String(withFee), icon: creditCard },
    { value: 'bkash', label: t('payment_selector:bkash'), description: String(withFee), icon: bkash },
  ];
  return (
    <FormPage
      footer={
        <>
          <NeutralButton showPrevIcon text={t('credit:back')} disabled={isBusy} onPress={goBack} />
          <PositiveButton
            showNextIcon
            text={isOnline ? t('credit:r_btn') : t('credit:submit')}
            disabled={!method || (!isOnline && !imageUrl)}
            isLoading={isBusy}
            onPress={submit[isOnline ? method : 'slip']}
          />
        </>
      }
    >
      <Text style={sharedStyles.mediumBoldText}>{t('payment_selector:recharge')}</Text>
      <OptionList
        label={t('payment_selector:recharge')}
        data={methods}
        iconSize={44}
        selected={method}
        onChange={setMethod}
        disabled={isBusy}
      />
      {method && !isOnline && (
        <ImageUploader
          label={t(method === 'cash' ? 'credit:upload_cash' : 'credit:upload_cheque')}
          value={slip.downloadUrl}
          upload={slip}
          required
        />
      )}
    </FormPage>
  );
}
