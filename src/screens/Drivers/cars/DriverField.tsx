import { useAssignDriver, type useDrivers } from '#/api/drivers';
import { useVehicles } from '#/api/vehicles';
import { driverOption } from '#/components/choices/DriverOptions';
import { SelectField } from '#/components/choices/SelectField';
import { PickField } from '#/components/fields/PickField';
import { useTexts } from '#/i18n/texts';
import { navigate } from '#/navigation';
import { namesAmong, type VehicleRecord } from '#/records/vehicles';
import { drivenBy, NONE, tellLink, withNote } from './links';

interface Props {
  vehicle: VehicleRecord;
  /** Among whom one is chosen: many vehicles may share them. */
  from: ReturnType<typeof useDrivers>;
  title: string;
  /** What it says as long as nobody drives the vehicle. */
  label?: string;
  /** The vehicle can be left without a driver. */
  removable?: boolean;
  onGiven?: () => void;
}

/**
 * Who drives a vehicle, and which one he would leave for it. What is chosen holds at once; refused, the former driver
 * stands there again.
 */
export function DriverField({ vehicle, from: read, title, label, removable = true, onGiven }: Props) {
  const { t } = useTexts();
  const { drivers = [] } = read;
  const { vehicles } = useVehicles({ fresh: false });
  const { send, isSending, sent } = useAssignDriver(vehicle.Id);
  const driverId = (isSending ? sent?.driver?.Id : vehicle.DriverId) ?? NONE;
  const isDriven = drivers.some(({ Id }) => Id === driverId);

  function assign(id: number) {
    const driver = drivers.find(({ Id }) => Id === id);
    send({ driver }, () => {
      tellLink(!!driver);
      if (driver) onGiven?.();
    });
  }

  if (read.data && !drivers.length)
    return (
      <PickField
        title={title}
        value=""
        placeholder={t('driver_add:title')}
        icon="plus"
        onPress={() => navigate('DriverAdd')}
      />
    );
  const nameOf = namesAmong(vehicles);
  const options = drivers.map((driver) => {
    const other = drivenBy(driver, vehicles);
    const note = other && other.Id !== vehicle.Id && t({ en: `Drives ${nameOf(other)}`, bn: `গাড়ি: ${nameOf(other)}` });
    return withNote(driverOption(driver), note);
  });
  const nobody = { value: NONE, label: t('s_calendar:remove_driver') };
  return (
    <SelectField
      title={title}
      label={label ?? t('driver:select')}
      shown={isDriven ? undefined : ''}
      from={read}
      data={[...options, ...(isDriven && removable ? [nobody] : [])]}
      selected={driverId}
      isLoading={isSending}
      onChange={assign}
    />
  );
}
