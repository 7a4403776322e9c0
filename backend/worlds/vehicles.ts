import type { DriverRecord, TrafficActivityRecord, VehicleRecord } from '#/records/vehicles';
import { sampleHealthProfiles, sampleHistory, type HealthProfile, type VehicleService } from '../sample/histories';
import { sampleDrivers, samplePassages, sampleVehicles } from '../sample/vehicles';

export interface VehiclesWorld {
  /** Each with its owner's phone in `CustomerPhone`. */
  vehicles: VehicleRecord[];
  drivers: (DriverRecord & { owner: string })[];
  history: VehicleService[];
  healthProfiles: HealthProfile[];
  /** Through the garage's gate. */
  passages: TrafficActivityRecord[];
}

export function vehiclesWorld(): VehiclesWorld {
  const vehicles = sampleVehicles();
  return {
    vehicles,
    drivers: sampleDrivers(),
    history: sampleHistory(vehicles),
    healthProfiles: sampleHealthProfiles(),
    passages: samplePassages(),
  };
}
