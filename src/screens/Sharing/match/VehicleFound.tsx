/*
 * Shows the sample vehicle as found, while useFound watches the known matches for one with the
 * same SearchGroupId and then makes way for its page. Cancelling withdraws the search before going
 * home, or just goes home if there is no SearchGroupId.
 */
import { useWithdrawal } from '#/api/matches';
import { useTexts } from '#/i18n/texts';
import { goHome, useParams } from '#/navigation';
import { FoundPage } from './FoundPage';
import { sampleVehicle } from './people';
import { useFound } from './useOwnMatch';

/** The vehicle is a sample, until somebody who was asked for his accepts. */
export default function VehicleFound() {
  const { t } = useTexts();
  const search = useParams('VehicleFound');
  const { withdraw, isSending } = useWithdrawal(search);
  useFound(({ SearchGroupId }) => SearchGroupId === search.SearchGroupId);
  return (
    <FoundPage
      found={{ ...sampleVehicle, phoneLabel: t('vehicle:owner_phone') }}
      cancel={search.SearchGroupId ? () => withdraw(goHome) : goHome}
      isCancelling={isSending}
    />
  );
}
