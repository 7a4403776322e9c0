import { useMutation } from '@tanstack/react-query';
import { useState } from 'react';
import { storage } from '#/device/storage';
import { ownGarage } from '#/records/garages';
import type { AddressRecord } from '#/records/addresses';
import { parseStored } from '#/records/json';
import { isPhone, nationalPhone } from '#/records/phone';
import { drivesForOwner, ordersForOthers } from '#/records/roles';
import { serviceIds } from '#/records/services';
import { recordOf, vehicleKey, type ChosenVehicle, type VehicleRecord } from '#/records/vehicles';
import { offerCustomer, restoreLastChoices, useLastChoices } from '#/state/lastChoices';
import { useServed } from '#/state/served';
import { useAuth, useUserIs } from '#/state/session';
import { useSavedAddresses } from './addresses';
import { ask, readNow, useRead } from './calls';
import { useDrivers } from './drivers';
import { ApiEndpoints } from './endpoints';
import { queries } from './queries';
import { customersKey, useServe } from './serve';
import { useVehicles } from './vehicles';

/** What the next order may start from. The vehicles of whom staff found last show until they have been read again. */
export async function restoreChoices() {
  await restoreLastChoices();
  const { customerPhone } = useLastChoices.getState();
  const Vehicles = customerPhone && parseStored<VehicleRecord[]>(await storage.get('vehiclesByPhone'));
  if (Array.isArray(Vehicles)) queries.setQueryData(customersKey(customerPhone), { Vehicles }, { updatedAt: 0 });
}

/** The vehicles of a customer; none while it is nobody. */
function useCustomersVehicles(customerphone: string) {
  const read = useRead(ApiEndpoints.GET_VEHICLES, { customerphone }, { when: !!customerphone });
  return { ...read, vehicles: read.data && (read.data.Vehicles ?? []) };
}

/** The vehicles that a service can be ordered for: the user's own, or those of the customer whom staff serve. */
export function useServedVehicles() {
  const isForOthers = useUserIs(ordersForOthers);
  const own = useVehicles({ fresh: !isForOthers });
  const customers = useCustomersVehicles(useServed());
  return isForOthers ? customers : own;
}

/** The same for drivers. */
export function useServedDrivers() {
  const isForOthers = useUserIs(ordersForOthers);
  const customerPhone = useServed();
  return useDrivers(isForOthers ? { customerPhone, fresh: !!customerPhone } : {});
}

/** Whether an order stays free: a health check is for free once for each vehicle, and only as long as any is. */
export function useStaysFree(service: number, vehicle: ChosenVehicle | null | undefined, isFree = false) {
  const { vehicles } = useServedVehicles();
  const checksAreFree = useAuth(({ appInfo }) => appInfo?.HealthCheckPrice === 0);
  if (service !== serviceIds.healthCheck) return isFree;
  const checked = vehicles?.find(({ Id }) => Id === vehicle?.Id) ?? recordOf(vehicle);
  return isFree && checksAreFree && !!checked && !checked.CallForActionServiceAssumed;
}

/**
 * Where a service can go: the user's own addresses. Those of a customer whom staff serve aren't known: they are typed.
 * While he has yet to be named, there are none, unless the page is the user's own until then.
 */
export function useServedAddresses(isOwn = false) {
  const isNamed = !!useServed();
  const isServing = useIsServing() && (isNamed || !isOwn);
  const own = useSavedAddresses();
  const none = {
    data: undefined,
    error: null,
    isFetching: false,
    isLoading: false,
    list: [],
    defaultAddress: undefined,
  };
  return isServing ? { ...own, ...none } : own;
}

/** A chosen address as it stands by now: it may have been corrected meanwhile. */
export function useAddressNow(chosen: Partial<AddressRecord> | null) {
  const { list } = useServedAddresses();
  return (chosen?.Id && list.find(({ Id }) => Id === chosen.Id)) || chosen;
}

/** The same of a chosen vehicle, whose kind decides on prices. */
export function useVehicleNow(chosen: ChosenVehicle | null) {
  const { vehicles } = useServedVehicles();
  return (chosen && vehicles?.find((one) => vehicleKey(one) === vehicleKey(chosen))) ?? chosen;
}

/** Whether the user orders for somebody else, who may be anywhere: his own position says nothing then. */
export function useIsServing() {
  const user = useAuth(({ userInfo }) => userInfo);
  const served = useServed();
  return ordersForOthers(user) && served !== nationalPhone(user!.Phone);
}

/** Whether the user pays what he orders: not for a customer whom he serves, nor for the owner of the car he drives. */
export function usePaysOrders() {
  const user = useAuth(({ userInfo }) => userInfo);
  const isServing = useIsServing();
  if (!user) return false;
  return ordersForOthers(user) ? !isServing : !drivesForOwner(user);
}

/**
 * Whether a driver drives one of the vehicles that he sees: else he can order nothing for them. Everybody else may, also
 * whoever serves customers besides, and nothing is asked.
 */
export function useDriversVehicle() {
  const driverPhone = useAuth(({ userInfo }) =>
    drivesForOwner(userInfo) && !ordersForOthers(userInfo) ? userInfo!.Phone : '',
  );
  const driver = useRead(ApiEndpoints.GET_DRIVER, { driverPhone }, { when: !!driverPhone });
  const { vehicles } = useVehicles();
  const driven = driver.data?.driverInfo?.vehicleId;
  const data = driverPhone ? driver.data : {};
  return { ...driver, data, isMissing: !!driver.data && !!vehicles && vehicles.every(({ Id }) => Id !== driven) };
}

/**
 * The search by which staff find a customer, by his phone, or a vehicle by its plate. The phone can be typed at leisure:
 * only whoever was found is being served from then on, and nobody's vehicles stand under another's phone.
 */
function useSearch(customerPhone: string, serve: (customerPhone: string) => void) {
  const found = useCustomersVehicles(customerPhone);
  const last = useLastChoices((choices) => choices.customerPhone);
  const [phone, setPhone] = useState(customerPhone);
  // His number may have been corrected while his vehicle was registered.
  const [before, setBefore] = useState(customerPhone);
  if (customerPhone !== before) {
    setBefore(customerPhone);
    if (nationalPhone(phone) === before) setPhone(customerPhone);
  }
  const garage_id = useAuth(({ userInfo }) => ownGarage(userInfo));
  const search = useMutation({
    mutationFn(wanted: { customerphone: string; VehicleRegNo: string }) {
      const sent = { ...wanted, garage_id, PageNumber: 0, PageSize: 20 };
      return wanted.customerphone
        ? queries.fetchQuery({
            queryKey: customersKey(wanted.customerphone),
            queryFn: () => ask(ApiEndpoints.GET_VEHICLES, sent),
          })
        : readNow(ApiEndpoints.GET_UNDETECTED_VEHICLE, sent);
    },
  });

  const typed = nationalPhone(phone);
  const isFound = !!typed && typed === customerPhone;
  const isAsked = search.variables?.customerphone === typed;
  return {
    phone,
    setPhone,
    /** The phone can be searched for. */
    isWhole: isPhone(phone),
    find(customerphone = typed) {
      if (customerphone !== typed) setPhone(customerphone);
      search.mutate(
        { customerphone, VehicleRegNo: '' },
        {
          // Only the latest search counts, and none that its screen didn't wait for.
          onSuccess({ Vehicles }) {
            offerCustomer(customerphone, Vehicles ?? []);
            serve(customerphone);
          },
        },
      );
    },
    findPlate(VehicleRegNo: string) {
      setPhone('');
      search.mutate({ customerphone: '', VehicleRegNo });
    },
    clear() {
      search.reset();
      setPhone('');
    },
    /** The customer whose phone stands there; empty until he is found. */
    customerPhone: isFound ? customerPhone : '',
    /** Whom the user found last, as long as no other phone is typed. */
    offered: phone ? '' : last,
    /** What is typed now is being searched for; a number that was mistyped holds nobody up. */
    isPending: (search.isPending && isAsked) || (isFound && found.isLoading),
    error: (isAsked && search.error) || (isFound && !found.data && found.error) || null,
    /** What was found; nothing before any search. */
    vehicles: isFound ? found.vehicles : isAsked && !typed && search.data ? (search.data.Vehicles ?? []) : undefined,
  };
}

export type CustomerSearch = ReturnType<typeof useSearch>;

/** Finds the customer whom the page is for from then on. */
export const useCustomerSearch = () => useSearch(useServed(), useServe());

/** Looks somebody up on a page that is for nobody. */
export function useCustomerLookup() {
  const [customerPhone, setCustomerPhone] = useState(useServed());
  return useSearch(customerPhone, setCustomerPhone);
}
