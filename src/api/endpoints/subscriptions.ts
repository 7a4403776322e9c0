import { untyped } from './endpoint';

export const subscriptions = {
  GET_SERVICE_CALENDER_FOR_UPDATE: untyped('/api/v1/GetServiceCalendarForUpdate'),
  GET_SERVICE_CALENDAR_CHILD_FOR_UPDATE: untyped('/api/v1/GetServiceCalendarChildForUpdate'),
  UPDATE_SERVICE_CALENDER: untyped('/api/v1/UpdateServiceCalendar'),
  GET_SERVICE_CALENDER_HOME_SERVICE_PRICE: untyped('/api/v1/GetServiceCalendarHomeServicePrice'),
  GET_SERVICE_CALENDER_PRICE: untyped('/api/v1/GetServiceCalendarPrice'),
  GET_SINGLE_UNIT_SERVICE_CALENDAR_PRICE: untyped('/api/v3/GetSingleUnitServiceCalendarPrice'),
  SAVE_SERVICE_CALENDER: untyped('/api/v4/SaveServiceCalendar'),
};
