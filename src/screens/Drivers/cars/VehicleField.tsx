/*
 * Lets a vehicle be chosen for a driver and notes on each one who drives it now. The choice isn't
 * kept here: value comes from the parent, and a new one goes to onChange, with null for no
 * vehicle.
 */
import { useDrivers } from '#/api/drivers';
import { useVehicles } from '#/api/vehicles';
import { SelectField } from '#/components/choices/SelectField';
import { vehicleOption } from '#/components/choices/vehicleOption';
import { useTexts } from '#/i18n/texts';
import { driverName } from '#/records/drivers';
import { vehicleTypes } from '#/records/vehicles';
import { NONE, withNote } from './links';

interface Props {
  value: number | null;
  isLoading?: boolean;
  onChange: (vehicleId: number | null) => void;
}

/** The vehicle that a driver is given; bikes have none. It says who would lose his. */
export function VehicleField({ value, isLoading, onChange }: Props) {
  const { t } = useTexts();
  const read = useVehicles();
  const { drivers = [] } = useDrivers({ fresh: false });
  const vehicles = (read.vehicles ?? []).filter(({ VehicleType }) => VehicleType !== vehicleTypes.bike);
  // Offered only while a vehicle is chosen, as there is nothing to take away otherwise.
  const none = { value: NONE, label: t({ en: 'No vehicle', bn: 'কোনোটিই নয়' }) };
  return (
    <SelectField
      title={t('vehicle:nav_title')}
      label={t('vehicle:assign')}
      shown={value ? undefined : ''}
      from={read}
      data={[
        ...vehicles.map((vehicle) => {
          // The chosen vehicle gets no note, since nobody loses it. With value 3, vehicle 5 and
          // its DriverId 9, the note names driver 9; if he isn't among the drivers, there is none.
          const driver = vehicle.Id !== value && drivers.find(({ Id }) => Id === vehicle.DriverId);
          const note = driver && t({ en: `Driven by ${driverName(driver)}`, bn: `ড্রাইভার: ${driverName(driver)}` });
          return withNote(vehicleOption(vehicle), note);
        }),
        ...(value ? [none] : []),
      ]}
      selected={value}
      isLoading={isLoading}
      onChange={(id) => onChange(id || null)}
    />
  );
}
