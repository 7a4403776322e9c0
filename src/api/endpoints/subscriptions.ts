import type {
  CalendarChildRequest,
  CalendarDelivery,
  CalendarPrice,
  ServiceCalendarRequest,
} from '#/records/subscriptions';
import type { VehicleType } from '#/records/vehicles';
import { at } from './endpoint';

export const subscriptions = {
  /** When each subscription was made, by the number of its order. */
  GET_SERVICE_CALENDER_FOR_UPDATE: at<object, { serviceCalendars?: Record<string, string> | null }>(
    '/api/v1/GetServiceCalendarForUpdate',
    { shows: 'order' },
    'phone',
  ),
  GET_SERVICE_CALENDAR_CHILD_FOR_UPDATE: at<
    { parentServiceRequestId: number },
    { childServiceRequests?: CalendarChildRequest[] | null }
  >('/api/v1/GetServiceCalendarChildForUpdate', { shows: 'order' }, 'phone'),
  /** JSON text of an object: the day of each service as "03/05/2026", by the number of its order. */
  UPDATE_SERVICE_CALENDER: at<{ serviceCalendarUpdateValues: string }>(
    '/api/v1/UpdateServiceCalendar',
    { changes: 'order' },
    'phone',
  ),
  GET_SERVICE_CALENDER_HOME_SERVICE_PRICE: at<
    { isHomeDelivery: CalendarDelivery; userResponse: string },
    { homeDeliveryFee: number }
  >('/api/v1/GetServiceCalendarHomeServicePrice', { shows: 'cost' }, 'phone'),
  /** The options are how often a year, the price that of the whole year. */
  GET_SERVICE_CALENDER_PRICE: at<
    { serviceId: number; options: number; vehicleType: VehicleType | null },
    { servicePrice: number }
  >('/api/v1/GetServiceCalendarPrice', { shows: 'cost' }, 'phone'),
  GET_SINGLE_UNIT_SERVICE_CALENDAR_PRICE: at<
    { vehicleType: VehicleType | null },
    { LstCalendarPrices?: CalendarPrice[] | null }
  >('/api/v3/GetSingleUnitServiceCalendarPrice', { shows: 'price' }, 'phone'),
  SAVE_SERVICE_CALENDER: at<ServiceCalendarRequest, { RequestId: number }>(
    '/api/v4/SaveServiceCalendar',
    { changes: 'order' },
    'phone',
  ),
};
