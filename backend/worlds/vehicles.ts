import type { VehicleRecord } from '#/records/vehicles';
import { sampleHealthProfiles, sampleHistory, type HealthProfile, type VehicleService } from '../sample/histories';
import { samplePassages, sampleVehicles, type Passage } from '../sample/vehicles';

export interface VehiclesWorld {
  /** Each with its owner's phone in `CustomerPhone`. */
  vehicles: VehicleRecord[];
  history: VehicleService[];
  healthProfiles: HealthProfile[];
  /** Through the garage's gate. */
  passages: Passage[];
}

export function vehiclesWorld(): VehiclesWorld {
  const vehicles = sampleVehicles();
  return {
    vehicles,
    history: sampleHistory(vehicles),
    healthProfiles: sampleHealthProfiles(),
    passages: samplePassages(),
  };
}
