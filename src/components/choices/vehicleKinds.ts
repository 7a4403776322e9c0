import { imageRegistry } from '#/components/basics/images';
import { useTexts, type TextKey } from '#/i18n/texts';
import { vehicleTypes, type VehicleKind, type VehicleType } from '#/records/vehicles';

const { ic_vehicles, ic_bike, ic_jeep, ic_micro, ic_other } = imageRegistry.profile_screen;

/** What each kind of vehicle is called and looks like. */
const vehicleKinds: { VehicleType: VehicleType; label: TextKey; ImageUrl: string }[] = [
  { VehicleType: vehicleTypes.car, label: 'vehicle:car', ImageUrl: ic_vehicles },
  { VehicleType: vehicleTypes.bike, label: 'vehicle:bike', ImageUrl: ic_bike },
  { VehicleType: vehicleTypes.suv, label: 'vehicle:suv', ImageUrl: ic_jeep },
  { VehicleType: vehicleTypes.micro, label: 'vehicle:micro', ImageUrl: ic_micro },
  { VehicleType: vehicleTypes.other, label: 'vehicle:other', ImageUrl: ic_other },
];

/**
 * The kinds in place of vehicles. What they send as their `Id` differs: the order form and the registration count them
 * in the order above, the wizards give the code of the kind and stand them in its order.
 * Where something is priced or ordered, a large car is a jeep.
 */
export function useVehicleKinds(
  numbered: 'in order' | 'by code',
  large: 'vehicle:suv' | 'vehicle:jeep' = 'vehicle:suv',
): VehicleKind[] {
  const { t } = useTexts();
  const kinds = vehicleKinds.map(({ label, ...kind }, index) => ({
    ...kind,
    Id: numbered === 'in order' ? index + 1 : kind.VehicleType,
    label: t(kind.VehicleType === vehicleTypes.suv ? large : label),
    isNew: true as const,
  }));
  return kinds.sort((one, other) => one.Id - other.Id);
}
