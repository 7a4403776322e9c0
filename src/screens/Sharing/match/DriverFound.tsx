import { useEffect, useEffectEvent } from 'react';
import { isRefusal, useSend } from '#/api/calls';
import { ApiEndpoints } from '#/api/endpoints';
import { nowText, zonedText } from '#/i18n/dates';
import { closeBelow, leave, useParams, useScreen } from '#/navigation';
import { resourceIds } from '#/records/resources';
import { endMatch } from '#/state/endedMatches';
import { forgetFound, keepFound } from '#/state/foundMatch';
import { kinds } from '../kinds';
import { FoundPage } from './FoundPage';
import { useMatchNews } from './useMatchNews';
import { useStillOpen } from './useStillOpen';

/** Somebody has accepted the customer's request and is on his way. */
export default function DriverFound() {
  const screen = useScreen();
  const found = useParams('DriverFound');
  const { SearchGroupId, ProfileId, ResourcePhone } = found;
  const { mutateAsync: save, isPending } = useSend(ApiEndpoints.SAVE_RESOURCE_SHARING_STATUS);
  useMatchNews();

  useEffect(() => closeBelow(['DriverSearching', 'ResourceNotFound', 'DriverFound', 'ConfirmTrip']), []);
  useStillOpen(found);
  const keep = useEffectEvent(() => {
    void keepFound(found);
    return () => void forgetFound(found);
  });
  useEffect(() => keep(), [ProfileId]);

  async function cancel() {
    try {
      await save({
        ResourceType: resourceIds.DRIVER,
        SearchGroupId,
        ResourceProfileId: ProfileId,
        CanceledByCustomer: true,
        CanceledByCustomerOn: zonedText(nowText()),
        CustomerCancelationReason: '',
      });
    } catch (error) {
      // Refused, it was over already.
      if (!isRefusal(error)) return;
    }
    await endMatch({ SearchGroupId });
    if (screen.isFocused()) leave();
  }

  return (
    <FoundPage
      found={{
        name: found.ResourceName || ResourcePhone,
        phone: ResourcePhone,
        address: found.ResourceAddress,
        latitude: found.ResourceLat,
        longitude: found.ResourceLon,
        isVerified: found.IsNIDVerified,
        score: found.PerformanceScore ?? null,
        license: found.DrivingLicenseNumber,
        picture: kinds[resourceIds.DRIVER].picture,
      }}
      cancel={cancel}
      isCancelling={isPending}
    />
  );
}
