import { untyped } from './endpoint';

export const services = {
  HOME_GET_SERVICES: untyped('/api/v2/getservices'),
  GARAGE_PROFILE_OTHER_SERVICES: untyped('/api/Service/GetServicesForSPProfile'),
  GET_SERVICE_DETAILS: untyped('/api/v2/getservice'),
  GET_SERVICE_PRICE_BY_VEHICLE_TYPE: untyped('/api/v4/GetServicePriceByVehicleType'),
  SAVE_SERVICE_PRICE: untyped('/api/ServiceProvider/SaveGarageWiseServicePrice'),
  GET_ULTIMATE_CHILD_SERVICES: untyped('/api/V3/GetUltimateChildServices'),
  VERIFY_COUPON_CODE: untyped('/api/v2/VerifyCoupon'),
};
