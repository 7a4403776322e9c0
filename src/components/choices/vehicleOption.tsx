import { RADIUS } from '#/components/basics/styles';
import { VehiclePicture } from '#/components/media/VehiclePicture';
import { vehicleName, type ChosenVehicle } from '#/records/vehicles';
import type { OptionItem } from './OptionList';

/** A vehicle, or a mere kind, to choose among others. */
export const vehicleOption = (vehicle: ChosenVehicle): OptionItem<number> => ({
  value: vehicle.Id,
  label: vehicleName(vehicle),
  description: 'isNew' in vehicle ? undefined : vehicle.Registration?.trim(),
  picture: <VehiclePicture vehicle={vehicle} style={{ width: 56, height: 56, borderRadius: RADIUS.control }} />,
});
