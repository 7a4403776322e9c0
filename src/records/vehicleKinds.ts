import type { ServiceRecord } from './services';
import { vehicleTypes, type VehicleType } from './vehicles';

const { bike, ...others } = vehicleTypes;

/** Groups of the catalogue whose services are for cars and larger vehicles, and those that are for bikes. */
const forCars = [
  72, 80, 81, 82, 105, 121, 140, 149, 150, 151, 160, 163, 167, 201, 202, 224, 225, 230, 231, 232, 234, 236, 241,
];
const forBikes = [73, 229];

/** Kinds of vehicle that a service isn't for. */
export function kindsWithout({ ParentLevel }: Pick<ServiceRecord, 'ParentLevel'>): VehicleType[] {
  if (forBikes.includes(ParentLevel)) return Object.values(others);
  return forCars.includes(ParentLevel) ? [bike] : [];
}

/** The vehicle, if a service that isn't for the hidden kinds is for it. */
export const fitting = <Vehicle extends { VehicleType: VehicleType }>(
  vehicle: Vehicle | null | undefined,
  hides: VehicleType[],
) => (vehicle && !hides.includes(vehicle.VehicleType) ? vehicle : null);
