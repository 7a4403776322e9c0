import { useEffect } from 'react';
import { isRefusal, useSend } from '#/api/calls';
import { ApiEndpoints } from '#/api/endpoints';
import { zonedText } from '#/i18n/dates';
import { useTexts } from '#/i18n/texts';
import { closeBelow, leave, useParams, useScreen } from '#/navigation';
import { resourceIds } from '#/records/resources';
import { endMatch, hasEnded } from '#/state/endedMatches';
import { showToast } from '#/state/toast';
import { kinds } from '../kinds';
import { FoundPage } from './FoundPage';
import { useMatchNews } from './useMatchNews';

/** Somebody has accepted the customer's request and is on his way. */
export default function DriverFound() {
  const { t } = useTexts();
  const screen = useScreen();
  const found = useParams('DriverFound');
  const { SearchGroupId, ProfileId, ResourcePhone } = found;
  const { mutateAsync: save, isPending } = useSend(ApiEndpoints.SAVE_RESOURCE_SHARING_STATUS);
  useMatchNews();

  useEffect(() => closeBelow('DriverSearching', 'ResourceNotFound', 'DriverFound'), []);
  useEffect(() => {
    void hasEnded(SearchGroupId).then((isOver) => {
      if (!isOver) return;
      showToast(t({ en: 'This request is over', bn: 'এই রিকোয়েস্টটি আর নেই' }));
      leave();
    });
    // eslint-disable-next-line react-hooks/exhaustive-deps -- said once, not again in another language
  }, [SearchGroupId]);

  async function cancel() {
    try {
      await save({
        ResourceType: resourceIds.DRIVER,
        SearchGroupId,
        ResourceProfileId: ProfileId,
        CanceledByCustomer: true,
        CanceledByCustomerOn: zonedText(new Date().toISOString()),
        CustomerCancelationReason: '',
      });
    } catch (error) {
      // Refused, it was over already.
      if (!isRefusal(error)) return;
    }
    await endMatch(SearchGroupId);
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
