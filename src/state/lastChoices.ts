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

interface LastChoices {
  /** Whom staff found last, by his national phone. The search offers it; whom a page is for says `useServed`. */
  customerPhone: string;
  /** The `vehicleKey` of the vehicle last chosen for a service. */
  vehicle: string | null;
  orderData: LastOrderChoices | null;
}

const nothing: LastChoices = { customerPhone: '', vehicle: null, orderData: null };

/** What the next order may start from. It is kept on the device, a vehicle here only by what it is known by. */
export const useLastChoices = create<LastChoices>()(() => nothing);

/** The session must have been restored: only staff are offered a customer again. */
export async function restoreLastChoices() {
  const stored = await storage.getAll('customerPhone', 'vehicle', 'orderData');
  const orderData = parseStored<LastOrderChoices>(stored.orderData);
  const vehicle = parseStored<ChosenVehicle>(stored.vehicle) ?? orderData?.vehicle;
  const mayServe = isStaff(getSession().userInfo);
  useLastChoices.setState({
    customerPhone: mayServe ? nationalPhone(stored.customerPhone ?? '') : '',
    vehicle: vehicle ? vehicleKey(vehicle) : null,
    orderData,
  });
  if (!mayServe) await Promise.all([storage.remove('customerPhone'), storage.remove('vehiclesByPhone')]);
}

/** The search offers him from now on, to begin with by the vehicles that are known of him. */
export function offerCustomer(customerPhone: string, vehicles?: VehicleRecord[]) {
  useLastChoices.setState({ customerPhone });
  void storage.set('customerPhone', customerPhone);
  void storage.set('vehiclesByPhone', vehicles ? JSON.stringify(vehicles) : '');
}

export function chooseVehicle(vehicle: ChosenVehicle) {
  useLastChoices.setState({ vehicle: vehicleKey(vehicle) });
  void storage.set('vehicle', JSON.stringify(vehicle));
}

/** The vehicle last chosen, if it is one of these. */
export function useChosenVehicle<Choice extends ChosenVehicle>(choices: Choice[] | undefined) {
  const chosen = useLastChoices(({ vehicle }) => vehicle);
  return choices?.find((choice) => vehicleKey(choice) === chosen);
}

/** Takes the place of what the order before was given; its vehicle is the one last chosen. */
export function setOrderData(orderData: LastOrderChoices) {
  useLastChoices.setState({ orderData });
  void storage.set('orderData', JSON.stringify(orderData));
  if (orderData.vehicle) chooseVehicle(orderData.vehicle);
}

export const resetLastChoices = () => useLastChoices.setState(nothing);
