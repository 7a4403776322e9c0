import { at, untyped } from './endpoint';

export const fuel = {
  GET_FUEL_PRICE_LIST: untyped('/api/Refueling/GetFuelPriceList'),
  GET_VEHICLE_INFO_WITH_DRIVER_DATA: untyped('/api/v1/GetVehicleInfoWithDriverdata'),
  GET_AREAS: untyped('/api/v1/GetAreas'),
  GET_FUEL_STATION: untyped('/api/v1/GetFuelStations'),
  GET_SELECTED_STATION_LIST_FOR_DRIVER_SCREEN: untyped('/api/v1/GetSelectedStationListForDriverScreen'),
  SAVE_DATA_FROM_JSON_UI: untyped('/api/v1/SaveDataFromJsonUi'),
  GET_ORDER_LIST_FOR_DRIVER_SCREEN: untyped('/api/v1/GetOrderListForDriverScreen'),
  CHANGE_ORDER_STATUS: at<object>('/api/V1/ChangeOrderStatus', 'phone'),
  GET_FLEXI_FUEL_TRANSACTION_DETAIL_FOR_FUEL: untyped('/api/v3/GetVezizIdidTransactionDetailForDriver'),
  VERIFY_VEZIZIDID_TRANSACTION: at<{ serviceRequestId: number | string; verifiedByOwner: true }>(
    '/api/v3/VerifyVezizIdidTransaction',
  ),
  SEND_FCM_NOTIFICATION_TO_DRIVER: at<{ orderId: number | string }>('/api/v3/SendFcmNotificationToDriver', 'phone'),
  GET_QR_SCAN_RESULT: untyped('/api/Refueling/GetQrScanResult'),
  GET_FUEL_AMOUNT_IN_UNIT_BY_PRICE: untyped('/api/Refueling/GetFuelAmountInUnitByPrice'),
  COMPLETE_REFUELING_ORDER: untyped('/api/Refueling/CompleteRefuleingOrder'),
  GET_FLEXI_FUEL_SALES_REPORTS: untyped('/api/refueling/getsalesreport'),
  FILLING_STATION_CLIENT_COMPANY_LIST: untyped('/api/Refueling/GetFuelStationCompany'),
};
