/*
 * Describes the car wash calls as a table: each entry ties a path under /api/CarWash to the types
 * of what is sent and, for the reads, of what comes back. Slots and garage details each form a
 * pair, where the save names under `changes` the same word that its read names under `shows`.
 */
import type { VehicleType } from '#/records/vehicles';
import type { GarageWashInfo, GarageWashUpdate, WashPlant, WashPrice } from '#/records/washes';
import { at } from './endpoint';

export const washes = {
  GET_CAR_WASH_GARAGE_PRICE: at<{ GarageId: number; vehicleId: number | null; vehicleType: VehicleType }, WashPrice>(
    '/api/CarWash/GetCarWashPrice',
    { shows: 'cost' },
    'phone',
  ),
  GET_CAR_WASH_SLOTS: at<
    /** Staff name their garage by its code. */
    { GarageId: number | string; BookingDate: string },
    { Bookings?: WashPlant[] | null }
  >('/api/CarWash/getSlots', { shows: 'wash' }, 'phone'),
  SAVE_CAR_WASH_SLOTS: at<{ Bookings: WashPlant[]; preSetteledCustomerPrice: number | null }>(
    '/api/CarWash/saveSlots',
    { changes: 'wash' },
    'phone',
  ),
  GET_GARAGE_INFO_WASH: at<{ GarageId: number }, { garageInfoForWash?: GarageWashInfo | null }>(
    '/api/CarWash/GetGarageInfoForWash',
    { shows: 'garage' },
  ),
  SAVE_GARAGE_INFO_WASH: at<GarageWashUpdate>('/api/CarWash/SaveGarageInfoForWash', { changes: 'garage' }),
};
