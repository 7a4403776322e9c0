import { useTexts } from '#/i18n/texts';
import { goHome } from '#/navigation';
import { FoundPage } from './FoundPage';
import { sampleVehicle } from './people';

export default function VehicleFound() {
  const { t } = useTexts();
  return <FoundPage found={{ ...sampleVehicle, phoneLabel: t('vehicle:owner_phone') }} cancel={goHome} />;
}
