import { useEffect, useState } from 'react';
import { useVehicles } from '#/api/vehicles';
import { HeaderBackButton } from '#/components/page/HeaderButtons';
import { navigate, useBackAction, useParams, useScreen } from '#/navigation';
import { drivesForOwner, worksForGarage } from '#/records/roles';
import { useServed } from '#/state/served';
import { useUserIs } from '#/state/session';
import { AddVehicle } from '../form/AddVehicle';
import { VehicleList } from './VehicleList';

/** The user's vehicles, or the way to a further one. Garages look up their customers' vehicles here, and find their own. */
export default function MyVehicles() {
  const { vehicle, wizard, fromHome, ...given } = useParams('Update_VehicleInfo');
  const screen = useScreen();
  const isForOwn = useUserIs((user) => !!user && !worksForGarage(user));
  const served = useServed();
  // Whoever drives for others adds a vehicle only for a customer whom he serves.
  const isForOwner = useUserIs(drivesForOwner) && !served;
  const { data } = useVehicles();
  const [adding, setAdding] = useState(wizard ?? !isForOwn);

  // No list at all leads to the first vehicle; an empty one is shown as such.
  const hasNone = data && !data.Vehicles;
  const showsList = isForOwner || (!adding && !hasNone);

  useBackAction(() => setAdding(false), !showsList && isForOwn && !fromHome && !hasNone);
  useEffect(() => {
    screen.setOptions({ headerLeft: () => !showsList && <HeaderBackButton /> });
  }, [screen, showsList]);

  const isRead = !!data;
  useEffect(() => {
    if (vehicle && isRead) navigate('VehicleForms', { vehicle });
  }, [vehicle, isRead]);

  return showsList ? (
    <VehicleList onAdd={() => setAdding(true)} />
  ) : (
    <AddVehicle key={given.undetectedItem?.id} {...given} />
  );
}
