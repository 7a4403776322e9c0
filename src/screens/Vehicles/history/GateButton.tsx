/*
 * Links a passage recorded at the gate to a known vehicle. A press sends the passage back whole,
 * with the user's phone and the id of this vehicle laid over its own values, and the answer turns
 * the button into a disabled 'Selected'.
 */
import { View } from 'react-native';
import { ApiEndpoints } from '#/api/endpoints';
import { useSend } from '#/api/useSend';
import { PositiveButton } from '#/components/basics/Button';
import { sharedStyles } from '#/components/basics/styles';
import { useTexts } from '#/i18n/texts';
import type { KnownVehicle } from '#/navigation/params/vehicles';
import type { TrafficActivityRecord } from '#/records/vehicles';
import { useAuth } from '#/state/session';
import { idOf } from './Timeline';

/** Says that the vehicle seen at the gate was this one. */
export function GateButton({ vehicle, passage }: { vehicle: KnownVehicle; passage: TrafficActivityRecord }) {
  const { t } = useTexts();
  const phone = useAuth(({ userInfo }) => userInfo?.Phone ?? '');
  // The key is made of the passage's id, not the vehicle's, because the passage is what gets
  // settled.
  const link = useSend(ApiEndpoints.SAVE_TRAFFIC_ACTIVITY, ['passage', passage.id], { mayRepeat: true });
  // Rests on the answer, not on the press, so a failed call without an answer leaves the button
  // usable.
  const isSelected = !!link.answer;
  const text = isSelected ? { en: 'Selected', bn: 'সিলেক্ট করা হয়েছে' } : 'orders:select';
  return (
    <View style={sharedStyles.flexRow}>
      <PositiveButton
        icon="check"
        text={t(text)}
        isLoading={link.isSending}
        disabled={isSelected}
        onPress={() => link.send({ ...passage, phone, VehicleId: Number(idOf(vehicle)) })}
      />
    </View>
  );
}
