import { usePaysOrders } from '#/api/customers';
import { Heading } from '#/components/basics/Heading';
import { sharedStyles } from '#/components/basics/styles';
import { DriverOptions } from '#/components/choices/DriverOptions';
import { Notice } from '#/components/page/Notice';
import { CustomerPhoneField } from '#/components/wizard/CustomerPhoneField';
import { useTexts } from '#/i18n/texts';
import { navigate } from '#/navigation';
import { payNow } from './UnpaidOrder';
import type { MonitoringOrder } from './useMonitoringOrder';

/** Whom the monitoring is for. Staff find their customer first. */
export function DriverStep({ order }: { order: MonitoringOrder }) {
  const { t } = useTexts();
  const { answer, isForOthers, search, drivers, driver } = order;
  return (
    <>
      {isForOthers && <CustomerPhoneField label={t('vehicle:owner_phone')} search={search} />}
      {(!isForOthers || search.vehicles) && (
        <>
          <Heading style={sharedStyles.centeredText}>{t('driver:select')}</Heading>
          <DriverOptions
            from={drivers}
            selected={driver?.Id}
            onPick={({ Id }) => answer({ driver: Id })}
            onAdd={isForOthers ? undefined : () => navigate('DriverAdd')}
          />
        </>
      )}
      <OrderedAlready order={order} />
    </>
  );
}

/** The way to the payment, in place of another order. */
export function OrderedAlready({ order: { unpaid } }: { order: MonitoringOrder }) {
  const { t } = useTexts();
  const pays = usePaysOrders();
  return (
    !!unpaid && (
      <Notice
        slim
        icon="wallet-outline"
        text={t(isOrdered)}
        action={pays ? t(payNow) : undefined}
        onPress={() => navigate('Payment_Selector', { id: unpaid })}
      />
    )
  );
}

export const isOrdered = {
  en: 'The monitoring of this driver is ordered already, but not paid yet',
  bn: 'এই ড্রাইভারের মনিটরিং আগেই অর্ডার করা হয়েছে, পেমেন্ট এখনও বাকি',
};
