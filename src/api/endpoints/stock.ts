import type { PartsPriceRecord, PartsSearchQuery } from '#/records/stock';
import { at, untyped } from './endpoint';

interface PartsPage {
  SPPartsPriceListResult?: PartsPriceRecord[] | null;
  SPPartsPriceResult?: { TotalPages: number } | null;
}

export const stock = {
  SAVE_PRODUCT: untyped('/api/Garage/CreateSPParts'),
  DELETE_SP_PARTS: at<{ Id: number; ServiceProviderId: number }>('/api/Garage/DeleteSPParts'),
  EDIT_PRODUCT: untyped('/api/Garage/updatespparts'),
  GET_PRODUCTS: at<PartsSearchQuery, PartsPage>('/api/Garage/getmanyspparts', 'phone'),
  GET_PRODUCT_DETAILS: at<
    { ServiceProviderId: number | null; Id: number; PartsPriceId: number },
    { SPPartsPriceResult?: PartsPriceRecord | null }
  >('/api/Garage/getonespparts', 'phone'),
  GET_PARTS_PRODUCT: untyped('/api/Garage/getmanyparts'),
  GET_PARTS_MANUFACTURER: untyped('/api/Garage/GetManyManufacturerByParts'),
  GET_PARTS_MODEL: untyped('/api/Garage/GetManyModelByParts'),
  GET_PARTS_TAGS: at<object, { TagListResult?: { Id: number; Name: string }[] | null }>(
    '/api/Garage/GetManyVerifiedTags',
    'phone',
  ),
  GET_UNITS: untyped('/api/Garage/GetManyUnitTypes'),
};
