/*
 * Shows an order that is already placed, with its fee, and leads on to the payment. The request id
 * and the fee come from the caller, so payment doesn't wait for the two reads made here: the list
 * of drivers adds a name, and the service decides whether a cashback badge appears. Pilotra shows
 * this page in place of the form unless the order is a renewal.
 */
import { useLayoutEffect } from 'react';
import { useDrivers } from '#/api/drivers';
import { useService } from '#/api/services';
import { PositiveButton } from '#/components/basics/Button';
import { imgList } from '#/components/basics/images';
import { LoadingImage } from '#/components/media/LoadingImage';
import { CashbackBadge } from '#/components/page/CashbackBadge';
import { DriverApp } from '#/components/page/DriverApp';
import { FormPage } from '#/components/page/FormPage';
import { HeaderCloseButton } from '#/components/page/HeaderButtons';
import { useTexts } from '#/i18n/texts';
import { navigate, useMakeWay, useScreen } from '#/navigation';
import { generalCashbackText } from '#/records/cashback';
import { driverName } from '#/records/drivers';
import { serviceIds } from '#/records/services';
import { Figure } from './Figure';

interface Props {
  /**
   * May be missing or match nobody in the list; the page then leaves out the name and can still be
   * paid from.
   */
  driverId: number | null | undefined;
  requestId: number;
  /** In taka. */
  fee: number;
}

/** The monitoring is ordered: it begins when it is paid. */
export function UnpaidOrder({ driverId, requestId, fee }: Props) {
  const { t } = useTexts();
  const makeWay = useMakeWay();
  const screen = useScreen();
  // A layout effect runs before the screen is painted, so the close button doesn't appear a moment
  // late.
  useLayoutEffect(() => {
    screen.setOptions({ headerRight: () => <HeaderCloseButton onPress={() => navigate('Home_Screen')} /> });
  }, [screen]);
  const { drivers } = useDrivers({ fresh: false });
  const driver = drivers?.find(({ Id }) => Id === driverId);
  const name = driver && driverName(driver);
  // Until the service is loaded its price is undefined and equals no fee, so there is no badge.
  // With an OriginalPrice of 3000, a fee of 3000 gets one and a fee of 300 doesn't.
  const { service } = useService(serviceIds.steadix);
  // Only a year of the standard package costs as much as the service.
  const cashback = service?.OriginalPrice === fee && generalCashbackText(service);
  return (
    <FormPage
      footer={
        <PositiveButton
          showNextIcon
          text={t('orders:payNow')}
          onPress={() => makeWay({ name: 'Payment_Selector', params: { id: requestId } })}
        />
      }
    >
      <Figure
        title={{ en: 'Please make payment', bn: 'অনুগ্রহ করে পেমেন্ট করুন' }}
        amount={fee}
        sign="৳"
        per={name ? { en: name, bn: name } : undefined}
      />
      {!!cashback && <CashbackBadge amount={cashback} />}
      <LoadingImage source={{ uri: imgList.STEADIX_ICON_BIG }} height={160} />
      <DriverApp />
    </FormPage>
  );
}
