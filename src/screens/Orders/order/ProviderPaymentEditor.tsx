import { useState } from 'react';
import { View } from 'react-native';
import { useRead } from '#/api/calls';
import { ApiEndpoints } from '#/api/endpoints';
import { useChangeOrder } from '#/api/orders';
import { PositiveButton } from '#/components/basics/Button';
import { CONTENT_SPACING, sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { SelectField } from '#/components/choices/SelectField';
import { NumberField } from '#/components/fields/NumberField';
import { Loaded } from '#/components/page/Loaded';
import { Notice } from '#/components/page/Notice';
import { TitledModal } from '#/components/page/TitledModal';
import { paperDay } from '#/i18n/dates';
import { taka, typedNumber } from '#/i18n/numbers';
import { useTexts } from '#/i18n/texts';
import type { PaymentGateway } from '#/records/orders';
import { showToast } from '#/state/toast';

interface Props {
  reqId: number;
  /** What the order costs all in all; nothing as long as nobody has named it. */
  price: number | null;
  /** It is lower for whoever waits, and pays in the app. */
  isOnlyInApp: boolean;
  onDone: () => void;
}

/** What was paid, and how. What came in the app can only be read; the garage notes what it got besides. */
export function ProviderPaymentEditor({ reqId, price: shown, isOnlyInApp, onDone }: Props) {
  const { t } = useTexts();
  const payment = useRead(ApiEndpoints.GET_PAYMENT_INFO_FOR_SERVICE_PROVIDER, { ServiceRequestId: reqId });
  const save = useChangeOrder(ApiEndpoints.SAVE_PAYMENT_INFO_FOR_SERVICE_PROVIDER, reqId);
  const [answer, setAnswer] = useState<{ text: string; over: number | undefined }>();
  const [chosen, setChosen] = useState<PaymentGateway>();
  const {
    PaymentStatus = false,
    PaymentGateway: known,
    PaymenDate,
    Amount: received,
    PaidOnline = 0,
    IsUnpriced = false,
  } = payment.data ?? {};
  const price = IsUnpriced ? null : shown;
  const isOnline = known === 'online';
  // What a colleague has noted since is to be seen first.
  const typed = answer?.over === received ? answer?.text : undefined;
  // A garage that has noted nothing yet has come to note all of it.
  const expected = known && (received || !PaymentStatus) ? received : price;
  const Amount = typed ?? String(expected ?? '');
  // What came in the app stays, though the price has fallen below that.
  const most = Math.max(price ?? 0, PaidOnline);
  const rest = most - Number(Amount);
  const isTooMuch = price !== null && rest < 0;
  const isTooLittle = typedNumber(Amount) < PaidOnline;
  const paidOnline = t({
    en: `${taka(PaidOnline)} was paid in the app.`,
    bn: `${taka(PaidOnline)} অ্যাপে পেমেন্ট হয়েছে।`,
  });
  // The price has fallen since.
  const isToReturn = isTooMuch && typed === undefined;
  const method = chosen ?? known ?? 'cash';
  const methods: { value: PaymentGateway; label: string }[] = [
    { value: 'cash', label: 'Cash' },
    { value: 'pos', label: 'POS (Manual)' },
    { value: 'bkash', label: 'bKash (Manual)' },
  ];
  if (isOnline) methods.unshift({ value: 'online', label: t('ui:online') });

  async function update() {
    if (!(await save.send({ ServiceRequestId: reqId, Amount, PaymentMethod: method, Received: received }))) return;
    showToast(t({ en: 'Updated successfully', bn: 'সফলভাবে আপডেট হয়েছে' }), 'success');
    onDone();
  }
  const form = (
    <View style={{ gap: CONTENT_SPACING, padding: CONTENT_SPACING }}>
      <NumberField
        label={t({ en: 'Amount', bn: 'এমাউন্ট' })}
        value={Amount}
        onChangeText={(text) => setAnswer({ text, over: received })}
        editable={!isOnline}
        error={
          isTooMuch && !isToReturn
            ? t({
                en: `The amount can’t be more than ${taka(most)}`,
                bn: `এমাউন্ট ${taka(most)} এর বেশি হতে পারবে না`,
              })
            : isTooLittle
              ? paidOnline
              : null
        }
      />
      {!isOnline && (
        <Text style={[sharedStyles.smallText, sharedStyles.subText]}>
          {t({ en: 'All that was received so far.', bn: 'এ পর্যন্ত মোট যা পাওয়া গেছে।' })}{' '}
          {!!PaidOnline && !isTooLittle && `${paidOnline} `}
          {rest > 0 && !isTooLittle && t({ en: `Left to pay: ${taka(rest)}`, bn: `বাকি থাকবে: ${taka(rest)}` })}
          {isToReturn &&
            t({
              en: `${taka(-rest)} is too much: once you have given it back, enter ${taka(most)}.`,
              bn: `${taka(-rest)} বেশি নেওয়া হয়েছে: ফেরত দেওয়ার পর ${taka(most)} লিখুন।`,
            })}
        </Text>
      )}
      {/* What was received says it: it can't be set. */}
      <SelectField
        title={t('ui:status')}
        data={[
          { value: 1, label: t('orders:paid') },
          { value: 2, label: t({ en: 'Unpaid', bn: 'পেমেন্ট হয়নি' }) },
        ]}
        selected={PaymentStatus ? 1 : 2}
        onChange={() => {}}
        disabled
      />
      {!!PaymenDate && (
        <Text style={[sharedStyles.smallText, sharedStyles.subText]}>
          At {paperDay(PaymenDate, 'D MMM YYYY, h:mm A')}
        </Text>
      )}
      <SelectField
        title={t({ en: 'Payment method', bn: 'পেমেন্ট মেথড' })}
        data={methods}
        selected={method}
        onChange={setChosen}
        disabled={isOnline}
      />
      {!isOnline && (
        <View style={sharedStyles.flexRow}>
          <PositiveButton
            text={t('alert:update')}
            disabled={!(typedNumber(Amount) >= PaidOnline) || isTooMuch}
            isLoading={save.isSending}
            onPress={update}
          />
        </View>
      )}
    </View>
  );
  const content = isOnlyInApp && !known ? <OnlyInApp /> : form;
  return (
    <TitledModal visibility title={t('orders:payment')} onRequestClose={onDone}>
      {/* A refusal means that nothing was received. Without an answer nobody knows: he may have paid in the app. */}
      <Loaded from={payment} refused={content}>
        {() => content}
      </Loaded>
    </TitledModal>
  );
}

function OnlyInApp() {
  const { t } = useTexts();
  return (
    <Notice
      slim
      icon="cellphone"
      style={{ margin: CONTENT_SPACING }}
      text={t({
        en: 'The customer waits for this lower price, and can only pay it in the app.',
        bn: 'কাস্টমার অপেক্ষা করছেন বলে মূল্যটি কম। এটি শুধু অ্যাপে পেমেন্ট করা যায়।',
      })}
    />
  );
}
