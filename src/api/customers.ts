import { useMutation } from '@tanstack/react-query';
import { useState } from 'react';
import { storage } from '#/device/storage';
import { ownGarage } from '#/records/garages';
import { parseStored } from '#/records/json';
import { isPhone, nationalPhone } from '#/records/phone';
import { drivesForOwner, ordersForOthers } from '#/records/roles';
import type { VehicleRecord } from '#/records/vehicles';
import { restoreCustomer, serveCustomer, useCustomer } from '#/state/customer';
import { useAuth } from '#/state/session';
import { useSavedAddresses } from './addresses';
import { ask, readNow, useRead } from './calls';
import { useDrivers } from './drivers';
import { ApiEndpoints } from './endpoints';
import { queries } from './queries';
import { useVehicles } from './vehicles';

const keyOf = (customerphone: string) => [ApiEndpoints.GET_VEHICLES.url, { customerphone }];

/** Whom staff served last, with the vehicles that were found then; they show until they have been read again. */
export async function restoreServed() {
  await restoreCustomer();
  const { customerPhone } = useCustomer.getState();
  const Vehicles = customerPhone && parseStored<VehicleRecord[]>(await storage.get('vehiclesByPhone'));
  if (Array.isArray(Vehicles)) queries.setQueryData(keyOf(customerPhone), { Vehicles }, { updatedAt: 0 });
}

/** The vehicles of the customer being served; none while it is nobody. */
function useCustomersVehicles() {
  const customerphone = useCustomer(({ customerPhone }) => customerPhone);
  const read = useRead(ApiEndpoints.GET_VEHICLES, { customerphone }, { when: !!customerphone });
  return { ...read, vehicles: read.data && (read.data.Vehicles ?? []) };
}

/** The vehicles that a service can be ordered for: the user's own, or those of the customer whom staff serve. */
export function useServedVehicles() {
  const isForOthers = useAuth(({ userInfo }) => ordersForOthers(userInfo));
  const own = useVehicles({ fresh: !isForOthers });
  const customers = useCustomersVehicles();
  return isForOthers ? customers : own;
}

/** The same for drivers. */
export function useServedDrivers() {
  const isForOthers = useAuth(({ userInfo }) => ordersForOthers(userInfo));
  const customerPhone = useCustomer((customer) => customer.customerPhone);
  return useDrivers(isForOthers ? { customerPhone, fresh: !!customerPhone } : {});
}

/** Where a service can go: the user's own addresses. Those of a customer whom staff serve aren't known: they are typed. */
export function useServedAddresses() {
  const user = useAuth(({ userInfo }) => userInfo);
  const served = useCustomer(({ customerPhone }) => customerPhone);
  const isServing = !!served && ordersForOthers(user) && served !== nationalPhone(user!.Phone);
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

/** Whether the user orders for somebody else, who may be anywhere: his own position says nothing then. */
export function useIsServing() {
  const user = useAuth(({ userInfo }) => userInfo);
  const served = useCustomer(({ customerPhone }) => customerPhone);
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
 * Whether a driver drives one of the vehicles that he sees: else he can order nothing for them. Everybody else may, and
 * nothing is asked.
 */
export function useDriversVehicle() {
  const driverPhone = useAuth(({ userInfo }) => (drivesForOwner(userInfo) ? userInfo!.Phone : ''));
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
export function useCustomerSearch() {
  const served = useCustomersVehicles();
  const customerPhone = useCustomer((customer) => customer.customerPhone);
  const [phone, setPhone] = useState(customerPhone);
  const garage_id = useAuth(({ userInfo }) => ownGarage(userInfo));
  const search = useMutation({
    mutationFn(wanted: { customerphone: string; VehicleRegNo: string }) {
      const sent = { ...wanted, garage_id, PageNumber: 0, PageSize: 20 };
      return wanted.customerphone
        ? queries.fetchQuery({
            queryKey: keyOf(wanted.customerphone),
            queryFn: () => ask(ApiEndpoints.GET_VEHICLES, sent),
          })
        : readNow(ApiEndpoints.GET_UNDETECTED_VEHICLE, sent);
    },
  });

  const typed = nationalPhone(phone);
  const isServed = !!typed && typed === customerPhone;
  const isAsked = search.variables?.customerphone === typed;
  return {
    phone,
    setPhone,
    /** The phone can be searched for. */
    isWhole: isPhone(phone),
    /** By the phone, unless there is a plate. */
    find(plate = '') {
      const customerphone = plate ? '' : typed;
      search.mutate(
        { customerphone, VehicleRegNo: plate },
        // Only the latest search counts, and none that its screen didn't wait for.
        { onSuccess: ({ Vehicles }) => serveCustomer(customerphone, Vehicles ?? []) },
      );
    },
    clear() {
      search.reset();
      setPhone('');
      serveCustomer('', []);
    },
    /** What is typed now is being searched for; a number that was mistyped holds nobody up. */
    isPending: (search.isPending && isAsked) || (isServed && served.isLoading),
    error: (isAsked && search.error) || (isServed && !served.data && served.error) || null,
    /** What was found; nothing before any search. */
    vehicles: isServed ? served.vehicles : isAsked && !typed && search.data ? (search.data.Vehicles ?? []) : undefined,
  };
}
