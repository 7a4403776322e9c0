import { useServedVehicles, type CustomerSearch } from '#/api/customers';
import { useVehicleKinds } from '#/components/choices/vehicleKinds';
import { nationalPhone } from '#/records/phone';
import { ordersForOthers } from '#/records/roles';
import { fitting } from '#/records/vehicleKinds';
import { vehicleKey, type ChosenVehicle, type VehicleType } from '#/records/vehicles';
import { useChosenVehicle } from '#/state/lastChoices';
import { useServed } from '#/state/served';
import { useUserIs } from '#/state/session';
import type { OrderAnswers } from './orderRequest';

/**
 * The vehicle that an order is for, as its record is now: the chosen one, else the last one or the only one. It is
 * never one that the customer no longer has, or another customer's.
 */
export function useOrderVehicle(
  { vehicle: chosen, model }: Pick<OrderAnswers, 'vehicle' | 'model'>,
  hides: VehicleType[],
  search: CustomerSearch,
) {
  const isForOthers = useUserIs(ordersForOthers);
  const served = useServed();
  const own = useServedVehicles();
  const registered = isForOthers ? search.vehicles : own.vehicles;
  const fits = (vehicle: ChosenVehicle) => !!fitting(vehicle, hides);
  const kinds = useVehicleKinds('in order', 'vehicle:jeep').filter(fits);
  const fitted = registered?.filter(fits) ?? [];
  const choices: ChosenVehicle[] = !registered || fitted.length || isForOthers ? fitted : kinds;
  const last = useChosenVehicle(choices);

  function current() {
    // The list that comes late doesn't take the place of what was typed.
    if (model) return undefined;
    if (!chosen || !fits(chosen)) return last ?? (isForOthers || fitted.length > 1 ? undefined : fitted[0]);
    if ('isNew' in chosen) return chosen;
    if (registered) return registered.find((one) => vehicleKey(one) === vehicleKey(chosen));
    // It is the customer's who is being served. Whoever is typed, or nobody, may be another one.
    return isForOthers && nationalPhone(search.phone) !== served ? undefined : chosen;
  }
  return {
    vehicle: current(),
    choices,
    isForOthers,
    /** It is known which vehicles there are; staff must find the customer first. */
    isKnown: !!registered,
    isLoading: own.isLoading,
    read: own,
    error: isForOthers ? null : own.error,
  };
}
