/*
 * Handles a customer's vehicles, their maintenance history and the traffic activity of digital
 * garages. Reads are split over three subjects: 'vehicle' for the vehicles themselves, 'order' for
 * maintenance and serviced vehicles, and 'passage' for traffic. No other subject leads to
 * 'passage', so only a call that changes it directly marks those lists.
 */
import type { PassagesRequest, ServicedVehicleRecord } from '#/records/garageReports';
import type {
  MaintenanceHistoryEntry,
  TrafficActivityRecord,
  VehicleLookupRequest,
  VehicleRecord,
  VehicleSavePayload,
} from '#/records/vehicles';
import { at, untyped } from './endpoint';

/**
 * Deleting changes 'order' rather than 'vehicle' because of how far each spreads: 'vehicle' adds
 * only 'driver', whereas 'order' also takes in the maintenance history, and 'vehicle' with it.
 * After a save `VehicleId` is there even if `Vehicle` is not, and can be used to fetch the record.
 * `fuellingHistory` is either true or left out; false does not compile.
 */
export const vehicles = {
  GET_USER_CARS: untyped('/api/v2/GetCustomerVehicles'),
  GET_VEHICLES: at<VehicleLookupRequest, { Vehicles?: VehicleRecord[] | null }>('/api/v2/GetCustomerVehicles', {
    shows: 'vehicle',
  }),
  GET_SINGLE_CUSTOMER_VEHICLE: at<{ vehicleid: number | string }, { Vehicle?: VehicleRecord | null }>(
    '/api/V2/GetSingleCustomerVehicle',
    { shows: 'vehicle' },
    'phone',
  ),
  UPDATE_VEHICLE: at<VehicleSavePayload, { VehicleId: number; Vehicle?: VehicleRecord | null }>(
    '/api/v2/SaveCustomerVehicle',
    { changes: 'vehicle' },
    'phone',
  ),
  DELETE_VEHICLE: at<{ vehicleId: number }>('/api/v4/DeleteVehicle', { changes: 'order' }, 'phone'),
  GET_MAINTENANCE_HISTORY: at<
    { vehicleId: number | string; pageNumber: number; fuellingHistory?: true },
    { TotalPageCount: number; OrderList?: MaintenanceHistoryEntry[] | null }
  >('/api/Garage/GetMaintenanceHistoryByVehicle', { shows: 'order' }, 'phone'),
  GET_UNDETECTED_VEHICLE: at<VehicleLookupRequest, { Vehicles?: VehicleRecord[] | null }>(
    '/api/DigitalGarage/GetUnDetectedVehicles',
    { shows: 'passage' },
  ),
  GET_MANY_TRAFFIC_ACTIVITY: at<PassagesRequest, { list?: TrafficActivityRecord[] | null; TotalPages: number }>(
    '/api/DigitalGarage/GetManyTrafficActivity',
    { shows: 'passage' },
  ),
  SAVE_TRAFFIC_ACTIVITY: at<TrafficActivityRecord & { phone: string }>('/api/DigitalGarage/SaveTrafficActivity', {
    changes: 'passage',
  }),
  GET_SERVICED_VEHICLES: at<
    { CustomerPhone: string | null; PageSize: number },
    { List?: ServicedVehicleRecord[] | null }
  >('/api/Garage/GetServicedVehicles', { shows: 'order' }),
};
