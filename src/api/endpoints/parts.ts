import { untyped } from './endpoint';

export const parts = {
  GET_PARTS_WISE_UNIT_TYPE: untyped('/api/v4/GetPartsWiseUnitType'),
  GET_PARTS_WISE_MANUFACTURE: untyped('/api/v4/GetPartsWiseManufacturer'),
  GET_PARTS_WISE_MODEL: untyped('/api/v4/GetPartsWiseModel'),
  GET_PARTS_BRAND_VEHICLE_WISE_MODEL: untyped('/api/v4/GetPartsAndBrandAndVehicleWiseModel'),
  GET_PARTS_PRICE: untyped('/api/v4/GetPartsPrice'),
  GET_SERVICE_CHARGE: untyped('/api/v4/GetServiceCharge'),
};
