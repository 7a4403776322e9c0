import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { nationalPhone } from '#/records/phone';
import { ordersForOthers } from '#/records/roles';
import { recordOf, type ChosenVehicle } from '#/records/vehicles';
import { serveCustomer, useCustomer } from '#/state/customer';
import { useUserIs } from '#/state/session';

/** A page that staff have opened for somebody's vehicle serves him, also when they come back to it from another one. */
export function useOwnerServed(vehicle: ChosenVehicle | null | undefined) {
  const isForOthers = useUserIs(ordersForOthers);
  const isFocused = useIsFocused();
  const owner = isForOthers && isFocused && nationalPhone(recordOf(vehicle)?.CustomerPhone ?? '');
  useEffect(() => {
    if (owner && owner !== useCustomer.getState().customerPhone) serveCustomer(owner);
  }, [owner]);
}
