/*
 * Ties each fuel call to its path, the type it sends, the type it gets back and the subject it
 * shows or changes. A station is found in steps: the value of a city goes into the call for areas,
 * and the value of an area into the call for stations. Saving, moving on, verifying and completing
 * a refuelling are separate calls, but all change 'order', so `affectedBy` widens them in the same
 * way.
 */
import type {
  DigitalRefuelRequest,
  DrivenVehicle,
  DriverFuelOrder,
  DriverRefuelProof,
  FuelChoice,
  FuelPriceItem,
  FuelSalesReport,
  FuelSalesReportRequest,
  QrScanResult,
  RefuelOrderRequest,
  RefuelTransaction,
} from '#/records/fuel';
import { at } from './endpoint';

/**
 * Shared by the area list and both station lists, so one reader can serve all three.
 */
interface Choices {
  /**
   * May be missing or null as well as empty, so allow for that before looping over it.
   */
  list?: FuelChoice[] | null;
}

/**
 * A null effect keeps a call apart from the subjects: sending a notification to the driver acts,
 * yet nothing is marked as changed by it. GET_QR_SCAN_RESULT shows 'money', which a change of
 * 'order' also reaches.
 */
export const fuel = {
  GET_FUEL_PRICE_LIST: at<object, { list?: FuelPriceItem[] | null }>(
    '/api/Refueling/GetFuelPriceList',
    { shows: null },
    'phone',
  ),
  GET_VEHICLE_INFO_WITH_DRIVER_DATA: at<
    object,
    {
      list?: DrivenVehicle[] | null;
      /**
       * Unlike `list`, the three flags are required by the type, so they can be read even when no
       * vehicles come.
       */
      hasVehicle: boolean;
      hasDriver: boolean;
      isDriverAssignedToVehicle: boolean;
    }
  >('/api/v1/GetVehicleInfoWithDriverdata', { shows: 'vehicle' }, 'phone'),
  GET_AREAS: at<{ partsId: 'area'; city: FuelChoice['value'] | null }, Choices>(
    '/api/v1/GetAreas',
    { shows: null },
    'phone',
  ),
  GET_FUEL_STATION: at<{ area: FuelChoice['value'] }, Choices>('/api/v1/GetFuelStations', { shows: null }, 'phone'),
  GET_SELECTED_STATION_LIST_FOR_DRIVER_SCREEN: at<{ fuelStationIds: string }, Choices>(
    '/api/v1/GetSelectedStationListForDriverScreen',
    { shows: null },
    'phone',
  ),
  SAVE_DATA_FROM_JSON_UI: at<DigitalRefuelRequest>('/api/v1/SaveDataFromJsonUi', { changes: 'order' }, 'phone'),
  GET_ORDER_LIST_FOR_DRIVER_SCREEN: at<object, { list?: DriverFuelOrder[] | null }>(
    '/api/v1/GetOrderListForDriverScreen',
    { shows: 'order' },
    'phone',
  ),
  CHANGE_ORDER_STATUS: at<DriverRefuelProof>('/api/V1/ChangeOrderStatus', { changes: 'order' }, 'phone'),
  GET_FLEXI_FUEL_TRANSACTION_DETAIL_FOR_FUEL: at<{ serviceRequestId: number }, RefuelTransaction>(
    '/api/v3/GetVezizIdidTransactionDetailForDriver',
    { shows: 'order' },
    'phone',
  ),
  VERIFY_VEZIZIDID_TRANSACTION: at<{ serviceRequestId: number | string; verifiedByOwner: true }>(
    '/api/v3/VerifyVezizIdidTransaction',
    { changes: 'order' },
  ),
  SEND_FCM_NOTIFICATION_TO_DRIVER: at<{ orderId: number | string }>(
    '/api/v3/SendFcmNotificationToDriver',
    { changes: null },
    'phone',
  ),
  GET_QR_SCAN_RESULT: at<{ VehicleId: number | string }, QrScanResult>('/api/Refueling/GetQrScanResult', {
    shows: 'money',
  }),
  GET_FUEL_AMOUNT_IN_UNIT_BY_PRICE: at<{ VehicleId: number | string; Price: string; FuelType: string }>(
    '/api/Refueling/GetFuelAmountInUnitByPrice',
    { shows: null },
  ),
  COMPLETE_REFUELING_ORDER: at<RefuelOrderRequest>('/api/Refueling/CompleteRefuleingOrder', { changes: 'order' }),
  GET_FLEXI_FUEL_SALES_REPORTS: at<FuelSalesReportRequest, FuelSalesReport>(
    '/api/refueling/getsalesreport',
    { shows: 'sales' },
    'phone',
  ),
  FILLING_STATION_CLIENT_COMPANY_LIST: at<
    { companyName: string; pageIndex: number; pageSize: number },
    { list?: { Id: number; Name: string }[] | null }
  >('/api/Refueling/GetFuelStationCompany', { shows: null }, 'phone'),
};
