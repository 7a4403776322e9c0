import { create } from 'zustand';
import { storage } from '#/device/storage';
import { parseStored } from '#/records/json';
import { nationalPhone } from '#/records/phone';
import { isStaff } from '#/records/roles';
import type { ChosenVehicle, VehicleRecord } from '#/records/vehicles';
import { getSession } from './session';

/** What the last order was given, for the next one to start from. */
export interface LastOrderChoices {
  vehicle?: ChosenVehicle | null;
}

interface Customer {
  /** The phone of the customer whom staff are serving, as it was typed; `servedPhone` is the one to send. */
  customerPhone: string;
  /** What the last search found; null before any. */
  vehiclesByPhone: VehicleRecord[] | null;
  /** The vehicle last chosen for a service. */
  vehicle: ChosenVehicle | null;
  orderData: LastOrderChoices | null;
}

const nobody: Customer = { customerPhone: '', vehiclesByPhone: null, vehicle: null, orderData: null };

/**
 * Who is being served, and which vehicle was last chosen. It outlives the screens and the app, under these same names;
 * whoever changes it does so by the functions below.
 */
export const useCustomer = create<Customer>()(() => nobody);

function keep(changes: Partial<Customer>) {
  useCustomer.setState(changes);
  Object.entries(changes).forEach(([key, value]) =>
    storage.set(key, typeof value === 'string' ? value : JSON.stringify(value)),
  );
}

/** The session must have been restored: only staff find the customer again whom they served last. */
export async function restoreCustomer() {
  const stored = await storage.getAll('customerPhone', 'vehiclesByPhone', 'vehicle', 'orderData');
  useCustomer.setState({ vehicle: parseStored(stored.vehicle), orderData: parseStored(stored.orderData) });
  if (isStaff(getSession().userInfo)) {
    const vehiclesByPhone = parseStored<VehicleRecord[]>(stored.vehiclesByPhone);
    useCustomer.setState({ customerPhone: stored.customerPhone ?? '', vehiclesByPhone });
  } else {
    void storage.remove('customerPhone');
    void storage.remove('vehiclesByPhone');
  }
}

/** Follows the typing; the customer is kept once a search has been answered. */
export const setCustomerPhone = (customerPhone: string) => useCustomer.setState({ customerPhone });

/** A search begins: until it is answered, nobody is served. */
export const seekCustomer = (customerPhone: string) => useCustomer.setState({ customerPhone, vehiclesByPhone: null });

export const servedPhone = () => nationalPhone(useCustomer.getState().customerPhone);

export const serveCustomer = (customerPhone: string, vehiclesByPhone: VehicleRecord[] | null) =>
  keep({ customerPhone, vehiclesByPhone });

export const chooseVehicle = (vehicle: ChosenVehicle) => keep({ vehicle });

export const setOrderData = (orderData: LastOrderChoices) => keep({ orderData });

/** The vehicle that an order starts with when none was handed to it. */
export const lastVehicle = ({ vehicle, orderData }: Customer) => vehicle ?? orderData?.vehicle ?? null;

/** A deleted vehicle is no longer the one last chosen. */
export function forgetVehicle(id: number) {
  const { vehicle, orderData } = useCustomer.getState();
  if (vehicle?.Id === id) keep({ vehicle: null });
  if (orderData?.vehicle?.Id === id) keep({ orderData: { ...orderData, vehicle: null } });
}

export const resetCustomer = () => useCustomer.setState(nobody);
