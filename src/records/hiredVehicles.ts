import type { AppText } from '#/i18n/texts';
import type { ResourceSearch } from './sharing';
import { vehicleTypes, type VehicleType } from './vehicles';

const { car, suv, micro, other } = vehicleTypes;

/** What searches for a vehicle ask for, by its name on the wire, and as what it is registered. */
export const hiredVehicles: Record<string, { label: AppText; type: VehicleType }> = {
  car: { label: 'vehicle:car', type: car },
  jeep: { label: 'vehicle:jeep', type: suv },
  microbus: { label: { en: 'Microbus', bn: 'মাইক্রোবাস' }, type: micro },
  pickup: { label: { en: 'Pickup', bn: 'পিকআপ' }, type: other },
  bus: { label: 'vehicle:bus', type: other },
};

export const VEHICLE_KIND = 'Vehicle_type';

/** The kind of vehicle that is wanted, if one was chosen. */
export const hiredVehicle = ({ attributes }: Pick<ResourceSearch, 'attributes'>) =>
  hiredVehicles[attributes?.find(({ AttributeName }) => AttributeName === VEHICLE_KIND)?.AttributeValue ?? ''];

/** Another vehicle may be any: its kind doesn't tell. */
export const isSuch = (type: VehicleType, search: Pick<ResourceSearch, 'attributes'>) =>
  [other, hiredVehicle(search)?.type ?? type].includes(type);
