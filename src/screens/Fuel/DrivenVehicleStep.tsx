/*
 * Lets somebody pick the vehicle to refuel from those that have a driver. One read supplies both
 * the list and the flags that decide which notice is handed over for an empty list. The choice
 * itself is kept by the parent, which gets the vehicle's number through onChange.
 */
import { useIsFocused } from '@react-navigation/native';
import { useRead } from '#/api/calls';
import { ApiEndpoints } from '#/api/endpoints';
import { Notice } from '#/components/page/Notice';
import { useTexts } from '#/i18n/texts';
import { navigate } from '#/navigation';
import { RemoteSelectList } from './RemoteSelectList';

interface Props {
  title: string;
  value: number | null;
  onChange: (vehicle: number) => void;
}

/** Which of the vehicles that have a driver is refuelled. */
export function DrivenVehicleStep({ title, value, onChange }: Props) {
  const { t, isBn } = useTexts();
  // Read anew for whoever comes back: he has added a vehicle or a driver meanwhile.
  const read = useRead(ApiEndpoints.GET_VEHICLE_INFO_WITH_DRIVER_DATA, {}, { when: useIsFocused() });
  const { list, hasVehicle, hasDriver, isDriverAssignedToVehicle } = read.data ?? {};

  // The missing vehicle is dealt with first, since a driver can't be assigned without one. If
  // drivers exist the second notice leads to assigning one, otherwise to the drivers. It is false
  // once a vehicle has its driver.
  const missing = !hasVehicle ? (
    <Notice
      icon="car-outline"
      text={t('vehicle:no_v')}
      action={t('vehicle:add')}
      onPress={() => navigate('Update_VehicleInfo')}
    />
  ) : (
    !isDriverAssignedToVehicle && (
      <Notice
        icon="account-outline"
        text={t('vehicle:no_driver')}
        action={t('vehicle:assign_driver')}
        onPress={() => navigate(hasDriver ? 'AssignDriver' : 'Drivers')}
      />
    )
  );
  // Fields that aren't renamed here pass through to the list as they are. An empty Bengali
  // description falls back to the other one.
  return (
    <RemoteSelectList
      title={title}
      data={(list ?? []).map(({ Name, description, bnDescription, ...vehicle }) => ({
        ...vehicle,
        label: Name,
        description: (isBn && bnDescription) || description,
      }))}
      from={read}
      selected={value}
      onChange={onChange}
      empty={missing}
    />
  );
}
