import type { ChosenVehicle, TrafficActivityRecord, VehicleRecord } from '#/records/vehicles';
import type { RouteName } from '.';
import type { AnyParams } from './any';

interface UpdateVehicleInfoParams {
  /** A vehicle to finish, or a kind to register: its form opens over the list. */
  vehicle?: ChosenVehicle | null;
  /** Starts with the search and the kinds of vehicle in place of the list. */
  wizard?: boolean;
  fromHome?: boolean;
  undetectedItem?: TrafficActivityRecord | null;
  getHelp?: boolean;
  returnTo?: VehicleFormsParams['returnTo'];
  /** Whose vehicle it is, when staff add it for him. */
  customerPhone?: string;
}

export interface VehicleFormsParams {
  /** A kind of vehicle to register, or the vehicle to edit. */
  vehicle: ChosenVehicle;
  /** The owner, when staff fill in the form for him. */
  customerPhone?: string;
  /** A passage through the garage's gate, whose plate turned out to be this vehicle's. */
  undetectedItem?: TrafficActivityRecord | null;
  /** The user came from the car assistant and goes back there. */
  getHelp?: boolean;
  /** The open form that the vehicle is for. */
  returnTo?: RouteName;
}

/** A vehicle, or only its id where the caller knows no more of it. */
export type KnownVehicle = Partial<Omit<VehicleRecord, 'Id'>> & { Id?: number | string; id?: number | string };

export interface MaintenanceHistoryParams {
  vehicle: KnownVehicle;
  /** Shows what staff can do for the vehicle. */
  details?: boolean;
  customerPhone?: string | null;
  /** A passage through the garage's gate that may have been this vehicle's. */
  undetectedItem?: TrafficActivityRecord | null;
  fromSP?: boolean;
}

interface HealthProfileParams {
  /** The profile's; none for a new one. */
  id?: number | null;
  vehicle?: VehicleRecord | null;
  /** The service that was ordered: 70 is the basic check, any other the full one. */
  serviceId?: number | null;
}

export interface VehiclesParams {
  Update_VehicleInfo: UpdateVehicleInfoParams | undefined;
  VehicleForms: VehicleFormsParams;
  searchVehicle: AnyParams;
  maintenanceHistory: MaintenanceHistoryParams;
  refuelingHistory: { vehicle: KnownVehicle };
  HealthProfile: { id?: number | string | null; serviceId?: number | null };
  HealthProfileDetails: HealthProfileParams;
  HealthProfileCreate: HealthProfileParams;
  HealthCheckReport: AnyParams;
}
