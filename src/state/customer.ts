import { useEffectEvent, useLayoutEffect, useRef } from 'react';
import { create } from 'zustand';
import { storage } from '#/device/storage';
import type { TextPair } from '#/i18n/texts';
import type { GarageInfo } from '#/records/garages';
import { parseStored } from '#/records/json';
import type { DeliveryType } from '#/records/orders';
import { nationalPhone } from '#/records/phone';
import { isStaff } from '#/records/roles';
import { vehicleKey, type ChosenVehicle, type VehicleRecord } from '#/records/vehicles';
import { getSession } from './session';

/** What the last order was given, for the next one to start from. */
export interface LastOrderChoices {
  vehicle?: ChosenVehicle | null;
  garage?: GarageInfo | null;
  deliveryType?: DeliveryType;
  /** The customer needs no call before the work begins, whatever the name says. */
  isCallToConfirm?: boolean;
  contact?: { value: number; label: TextPair } | null;
  city?: object;
  area?: object;
}

interface Customer {
  /** The phone of the customer whom staff are serving, in its national form; empty while it is nobody. */
  customerPhone: string;
  /** The `vehicleKey` of the vehicle last chosen for a service. */
  vehicle: string | null;
  orderData: LastOrderChoices | null;
}

const nobody: Customer = { customerPhone: '', vehicle: null, orderData: null };

/**
 * Who is being served, and which vehicle was last chosen. Both are kept on the device, and here only by what they are
 * known by: `useServedVehicles` reads the vehicles themselves, `useChosenVehicle` finds the chosen one among them.
 */
export const useCustomer = create<Customer>()(() => nobody);

/** The session must have been restored: only staff find the customer again whom they served last. */
export async function restoreCustomer() {
  const stored = await storage.getAll('customerPhone', 'vehicle', 'orderData');
  const orderData = parseStored<LastOrderChoices>(stored.orderData);
  const vehicle = parseStored<ChosenVehicle>(stored.vehicle) ?? orderData?.vehicle;
  const mayServe = isStaff(getSession().userInfo);
  useCustomer.setState({
    customerPhone: mayServe ? nationalPhone(stored.customerPhone ?? '') : '',
    vehicle: vehicle ? vehicleKey(vehicle) : null,
    orderData,
  });
  if (!mayServe) await Promise.all([storage.remove('customerPhone'), storage.remove('vehiclesByPhone')]);
}

/** From now on staff serve this customer; with an empty phone it is nobody. Vehicles that aren't known yet are read. */
export function serveCustomer(customerPhone: string, vehicles?: VehicleRecord[]) {
  useCustomer.setState({ customerPhone });
  void storage.set('customerPhone', customerPhone);
  void storage.set('vehiclesByPhone', vehicles ? JSON.stringify(vehicles) : '');
}

export function chooseVehicle(vehicle: ChosenVehicle) {
  useCustomer.setState({ vehicle: vehicleKey(vehicle) });
  void storage.set('vehicle', JSON.stringify(vehicle));
}

/**
 * What is said of one customer isn't kept for the next: it starts over as soon as he is no longer named. What is said
 * while nobody is named is about the one who is found then.
 */
export function useNextCustomer(startOver: () => void, customer?: string) {
  const served = useCustomer(({ customerPhone }) => customerPhone);
  const named = customer ?? served;
  const before = useRef(named);
  const start = useEffectEvent(startOver);
  useLayoutEffect(() => {
    if (before.current && before.current !== named) start();
    before.current = named;
  }, [named]);
}

/** The vehicle last chosen, if it is one of these. */
export function useChosenVehicle<Choice extends ChosenVehicle>(choices: Choice[] | undefined) {
  const chosen = useCustomer(({ vehicle }) => vehicle);
  return choices?.find((choice) => vehicleKey(choice) === chosen);
}

/** Takes the place of what the order before was given; its vehicle is the one last chosen. */
export function setOrderData(orderData: LastOrderChoices) {
  useCustomer.setState({ orderData });
  void storage.set('orderData', JSON.stringify(orderData));
  if (orderData.vehicle) chooseVehicle(orderData.vehicle);
}

export const resetCustomer = () => useCustomer.setState(nobody);
