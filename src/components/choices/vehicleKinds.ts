import { imageRegistry } from '#/components/basics/images';
import type { TextKey } from '#/i18n/texts';
import { vehicleTypes, type VehicleType } from '#/records/vehicles';

const { ic_vehicles, ic_bike, ic_jeep, ic_micro, ic_other } = imageRegistry.profile_screen;

/** What each kind of vehicle is called and looks like. */
export const vehicleKinds: { VehicleType: VehicleType; label: TextKey; ImageUrl: string }[] = [
  { VehicleType: vehicleTypes.car, label: 'vehicle:car', ImageUrl: ic_vehicles },
  { VehicleType: vehicleTypes.bike, label: 'vehicle:bike', ImageUrl: ic_bike },
  { VehicleType: vehicleTypes.suv, label: 'vehicle:suv', ImageUrl: ic_jeep },
  { VehicleType: vehicleTypes.micro, label: 'vehicle:micro', ImageUrl: ic_micro },
  { VehicleType: vehicleTypes.other, label: 'vehicle:other', ImageUrl: ic_other },
];
