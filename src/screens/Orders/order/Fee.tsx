import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { CashbackPill } from '#/components/basics/CashbackPill';
import { COLOR_PRIMARY } from '#/components/basics/colors';
import { Icon } from '#/components/basics/Icon';
import { sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { Touchable } from '#/components/basics/Touchable';
import { TitledModal } from '#/components/page/TitledModal';
import { taka } from '#/i18n/numbers';
import { useTexts } from '#/i18n/texts';
import { navigate } from '#/navigation';
import { isCreditedBack } from '#/records/cashback';
import type { OrderListItem } from '#/records/orders';
import { isTechnician } from '#/records/roles';
import { useSettings, useUserIs } from '#/state/session';
import { ProviderPaymentEditor } from './ProviderPaymentEditor';

interface Props {
  reqId: number;
  serviceId: number;
  row: OrderListItem | undefined;
  onRenew: () => void;
}

/** What the order costs and brings back. A technician notes here what he was paid. */
export function Fee({ reqId, serviceId, row, onRenew }: Props) {
  const { t } = useTexts();
  const settings = useSettings();
  const forTechnician = useUserIs(isTechnician);
  const [isOpen, setOpen] = useState(false);
  const { CustomerFee, CashBackAmount = 0, HasCashBack, IsGeneralCashback = false } = row ?? {};
  const isOff = !!CashBackAmount && !!HasCashBack;
  const isCredited = !!CashBackAmount && isCreditedBack({ ServiceId: serviceId, IsGeneralCashback }, settings);
  const price = <Text style={sharedStyles.textHeading}>{taka(CustomerFee)}</Text>;
  function close() {
    setOpen(false);
    onRenew();
  }
  return (
    <View style={styles.fee}>
      {!isOff &&
        (forTechnician ? (
          <Touchable
            aria-haspopup="dialog"
            aria-label={`${t('orders:payment')}: ${taka(CustomerFee)}`}
            disabled={!row}
            onPress={() => setOpen(true)}
            style={styles.link}
          >
            {price}
            <Icon name="chevron-right" color={COLOR_PRIMARY} />
          </Touchable>
        ) : (
          price
        ))}
      {isCredited && <OrderCashbackBadge cashBackAmount={CashBackAmount} />}
      {isOff && !!CustomerFee && <FeeWithCashback customerFee={CustomerFee} cashBackAmount={CashBackAmount} />}
      <TitledModal title={t('orders:payment')} visibility={isOpen} onRequestClose={close}>
        <ProviderPaymentEditor reqId={reqId} customerPrice={CustomerFee ?? 0} onDone={close} />
      </TitledModal>
    </View>
  );
}

function OrderCashbackBadge({ cashBackAmount }: { cashBackAmount: number }) {
  const { t } = useTexts();
  return (
    <Touchable
      aria-label={`${taka(cashBackAmount)} ${t('order_service:cashback')}`}
      onPress={() => navigate('Wallet')}
      style={styles.link}
    >
      <CashbackPill amount={cashBackAmount} />
    </Touchable>
  );
}

/** The price, and as a plus what of it the customer gets back. */
const FeeWithCashback = ({ customerFee, cashBackAmount }: { customerFee: number; cashBackAmount: number }) => (
  <>
    <Text style={[sharedStyles.textHeading, sharedStyles.subText]}>{taka(customerFee)}</Text>
    <Touchable onPress={() => navigate('Wallet')} style={styles.link}>
      <Text style={[sharedStyles.largeBoldText, sharedStyles.touchableText]}>
        {taka(Math.trunc(cashBackAmount), '৳+')}
      </Text>
    </Touchable>
  </>
);

const styles = StyleSheet.create({
  fee: { alignItems: 'flex-end' },
  link: { flexDirection: 'row', alignItems: 'center', minHeight: 44 },
});
