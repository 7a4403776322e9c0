/*
 * Lets the user choose the driver to be monitored and tells what that driver has already. Both
 * components read the order object built by useMonitoringOrder and keep nothing themselves: a pick
 * goes back through answer, and the next render brings the matching driver. Someone who orders for
 * others has to find a customer before the list of drivers appears, and gets no way to add a
 * driver there. OrderedAlready also stands alone, on the package page of a renewal.
 */
import { usePaysOrders } from '#/api/customers';
import { Heading } from '#/components/basics/Heading';
import { sharedStyles } from '#/components/basics/styles';
import { DriverOptions } from '#/components/choices/DriverOptions';
import { Notice } from '#/components/page/Notice';
import { CustomerPhoneField } from '#/components/wizard/CustomerPhoneField';
import { paperDay } from '#/i18n/dates';
import { useTexts } from '#/i18n/texts';
import { navigate } from '#/navigation';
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
            selected={driver?.Id ?? null}
            onPick={({ Id }) => answer({ driver: Id })}
            onAdd={isForOthers ? undefined : () => navigate('DriverAdd')}
          />
        </>
      )}
      <OrderedAlready order={order} />
    </>
  );
}

/** What the driver has already: an order that is only to be paid, or monitoring that lasts. */
export function OrderedAlready({ order: { driver, unpaid } }: { order: MonitoringOrder }) {
  // The hooks stand before the early return for an unpaid order, since React needs them in the
  // same order on every render.
  const { t } = useTexts();
  const pays = usePaysOrders();
  const until = driver?.OrderedSteadix && paperDay(driver.SteadixExpiryDate ?? '');
  // An unpaid order has OrderedSteadix set as well, so it must be tested before the date; the
  // other way round, a driver whose order still waits for payment could be shown as monitored.
  if (unpaid)
    return (
      <Notice
        slim
        icon="wallet-outline"
        text={t({
          en: 'Monitoring for this driver has been ordered but not paid for yet. Another plan takes the place of that order.',
          bn: 'এই ড্রাইভারের মনিটরিং অর্ডার করা হয়েছে, কিন্তু পেমেন্ট এখনও হয়নি। অন্য প্ল্যান অর্ডার করলে আগের অর্ডারটি বাতিল হবে।',
        })}
        action={pays ? t('orders:payNow') : undefined}
        onPress={() => navigate('Payment_Selector', { id: unpaid })}
      />
    );
  return (
    until && (
      <Notice
        slim
        icon="shield-check"
        text={t({
          en: `This driver is already monitored until ${until}`,
          bn: `এই ড্রাইভারের মনিটরিং ${until} পর্যন্ত চালু আছে`,
        })}
      />
    )
  );
}
