import { sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { useTexts } from '#/i18n/texts';
import { hiredVehicle } from '#/records/hiredVehicles';
import { resourceIds } from '#/records/resources';
import type { ResourceRequestPayload } from '#/records/sharing';
import { kinds } from '../kinds';

/** What a customer needs of the user, who may share several cars, their parking places and a driver at once. */
export function Wanted({ request }: { request: ResourceRequestPayload }) {
  const { t } = useTexts();
  const kind = kinds[request.ResourceType ?? resourceIds.DRIVER];
  const vehicle = hiredVehicle(request);
  return (
    <Text style={[sharedStyles.largeBoldText, sharedStyles.textBrand, sharedStyles.centeredText]}>
      {[kind && t(kind.name), vehicle && t(vehicle.label), request.ResourceName].filter(Boolean).join(', ')}
    </Text>
  );
}
