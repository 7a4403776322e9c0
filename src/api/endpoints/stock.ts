import { untyped } from './endpoint';

export const stock = {
  SAVE_PRODUCT: untyped('/api/Garage/CreateSPParts'),
  DELETE_SP_PARTS: untyped('/api/Garage/DeleteSPParts'),
  EDIT_PRODUCT: untyped('/api/Garage/updatespparts'),
  GET_PRODUCTS: untyped('/api/Garage/getmanyspparts'),
  GET_PRODUCT_DETAILS: untyped('/api/Garage/getonespparts'),
  GET_PARTS_PRODUCT: untyped('/api/Garage/getmanyparts'),
  GET_PARTS_MANUFACTURER: untyped('/api/Garage/GetManyManufacturerByParts'),
  GET_PARTS_MODEL: untyped('/api/Garage/GetManyModelByParts'),
  GET_PARTS_TAGS: untyped('/api/Garage/GetManyVerifiedTags'),
  GET_UNITS: untyped('/api/Garage/GetManyUnitTypes'),
};
