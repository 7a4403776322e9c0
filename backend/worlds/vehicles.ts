import type { VehicleRecord } from '#/records/vehicles';
import { sampleHealthProfiles, sampleHistory, type HealthProfile, type VehicleService } from '../sample/histories';
import { samplePassages, sampleVehicles, type Passage } from '../sample/vehicles';

/** What is known of a car when its owner adds it again. */
export type FormerVehicle = Pick<
  VehicleRecord,
  'Id' | 'CustomerPhone' | 'Registration' | 'CallForActionServiceAssumed'
>;

export interface VehiclesWorld {
  /** Each with its owner's phone in `CustomerPhone`. */
  vehicles: VehicleRecord[];
  /** Those that their owners have deleted. */
  formerVehicles: FormerVehicle[];
  history: VehicleService[];
  healthProfiles: HealthProfile[];
  /** Through the garage's gate. */
  passages: Passage[];
}

export function vehiclesWorld(): VehiclesWorld {
  const vehicles = sampleVehicles();
  return {
    vehicles,
    formerVehicles: [],
    history: sampleHistory(vehicles),
    healthProfiles: sampleHealthProfiles(),
    passages: samplePassages(),
  };
}
