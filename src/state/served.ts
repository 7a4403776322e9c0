import { NavigationRouteContext } from '@react-navigation/native';
import { use } from 'react';
import { nationalPhone } from '#/records/phone';
import { ordersForOthers } from '#/records/roles';
import { recordOf, type ChosenVehicle } from '#/records/vehicles';
import { useUserIs } from './session';

interface Given {
  customerPhone?: string | null;
  vehicle?: ChosenVehicle | null;
  /** The number that stood there before was mistyped. */
  isCorrected?: boolean;
}

/** Whom a page was opened for, by his national phone. */
export const customerIn = ({ customerPhone, vehicle }: Given = {}) =>
  nationalPhone(customerPhone || recordOf(vehicle)?.CustomerPhone || '');

/**
 * The customer for whom staff have opened this page, or whom they have found on it, by his national phone; empty while
 * it is nobody. The page's route names him, or his vehicle: so all of the page knows him, and no other page does.
 */
export function useServed() {
  const given = use(NavigationRouteContext)?.params;
  return useUserIs(ordersForOthers) ? customerIn(given) : '';
}

/** Whether the customer is the one before, under a corrected number. */
export const useIsCorrected = () => !!(use(NavigationRouteContext)?.params as Given | undefined)?.isCorrected;
