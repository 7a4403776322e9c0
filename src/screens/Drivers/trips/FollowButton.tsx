import { ask, changeAnswer } from '#/api/calls';
import { useDrivers } from '#/api/drivers';
import { ApiEndpoints } from '#/api/endpoints';
import { useSending } from '#/api/useSend';
import { PositiveButton } from '#/components/basics/Button';
import { useTexts } from '#/i18n/texts';
import { navigate, usePage } from '#/navigation';
import type { DriverRecord } from '#/records/drivers';
import { showToast } from '#/state/toast';

interface Props {
  driver: DriverRecord;
  /** It isn't known yet whether there is a map. */
  isAsked: boolean;
}

/** Leads to where the driver is. If he doesn't show it, he is asked to. */
export function FollowButton({ driver, isAsked }: Props) {
  const { t } = useTexts();
  const page = usePage();
  const { Id: driverId, Name: name, Phone: driverPhone } = driver;
  const { refetch } = useDrivers({ fresh: false });

  const follow = useSending(['driver', driverId, 'place'], async () => {
    // He may have changed his mind since the last time.
    const { data } = await refetch();
    if (!data?.list?.find(({ Id }) => Id === driverId)?.IsLocationSharing) {
      await ask(ApiEndpoints.SEND_FCM_NOTIFICATION_TO_ACTIVATE_LOCATION_SHARING, { driverId });
      return showToast(t('driver:share_req'), 'success');
    }
    const { isMapShow } = await ask(ApiEndpoints.COUNT_MAP_SHOWN, { driverPhone });
    changeAnswer(ApiEndpoints.IS_MAP_SHOWN, { driverPhone }, (known) => ({ ...known, isMapShow }));
    if (isMapShow && page.isInFront()) navigate('driverLocation', { id: driverPhone, name, userType: 'driver' });
  });

  return (
    <PositiveButton
      icon="map-marker"
      text={t('driver_add:location')}
      isLoading={follow.isSending || isAsked}
      onPress={() => follow.send()}
    />
  );
}
