/*
 * Switches between the list of vehicles and the form for a further one, and sets the header's back
 * button to match. A vehicle in the params leads on to VehicleForms as soon as the vehicles are
 * read.
 */
import { useEffect, useState } from 'react';
import { useVehicle } from '#/api/lists';
import { HeaderBackButton } from '#/components/HeaderButtons';
import { goBack, navigate, useParams, useScreen } from '#/core/navigation';
import { servedPhone } from '#/state/customer';
import { useAuth } from '#/state/session';
import { AddVehicle } from './AddVehicle';
import { VehicleList } from './VehicleList';

/** The user's vehicles, or the way to a further one. Staff have no list here: they look up their customers' vehicles. */
export default function UpdateVehicleInfo() {
  const { vehicle, wizard, fromHome } = useParams('Update_VehicleInfo');
  const screen = useScreen();
  const role = useAuth(({ userInfo }) => userInfo?.Role);
  const { data } = useVehicle();
  // Read once, on the first render: an explicit `wizard` wins, otherwise everybody but a customer
  // starts with adding.
  const [adding, setAdding] = useState(wizard ?? role !== 'customer');

  // Undefined until the data is there, so a customer sees the list, not the form, while it loads.
  const hasNone = data && !data.Vehicles;
  const showsList = role === 'driver' || (!adding && !hasNone);
  const leadsToList = role === 'customer' && !fromHome && !hasNone;

  useEffect(() => {
    // A customer who came to the form from his list returns to it; without a list, or from home,
    // back leaves the screen.
    const leave = leadsToList ? () => setAdding(false) : goBack;
    screen.setOptions({ headerLeft: () => !showsList && <HeaderBackButton onPress={leave} /> });
  }, [screen, showsList, leadsToList]);

  const isRead = !!data;
  useEffect(() => {
    if (vehicle && isRead) navigate('VehicleForms', { vehicle, customerPhone: servedPhone() });
  }, [vehicle, isRead]);

  return showsList ? <VehicleList onAdd={() => setAdding(true)} /> : <AddVehicle />;
}
