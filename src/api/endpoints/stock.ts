/*
 * Keeps a garage's own parts, which can be listed, read, saved and deleted, and offers the shared
 * catalogue from which they are described. The garage's parts use the subject 'part', which is
 * also marked by a change of 'jobCard' or 'order'. The catalogue calls show no subject and are not
 * marked by a save.
 */
import type { NamedPart, PartModel } from '#/records/parts';
import type { PartsPriceRecord, PartsSaveRequest, PartsSearchQuery } from '#/records/stock';
import { at } from './endpoint';

interface PartsPage {
  SPPartsPriceListResult?: PartsPriceRecord[] | null;
  /**
   * Holds only the page total here. The same key carries a part in the answers to saving and to
   * GET_PRODUCT_DETAILS, so its meaning depends on the call.
   */
  SPPartsPriceResult?: { TotalPages: number } | null;
}

interface SavedPart {
  /**
   * Just the two ids, which together with the `ServiceProviderId` are what GET_PRODUCT_DETAILS
   * needs to fetch the whole record.
   */
  SPPartsPriceResult?: Pick<PartsPriceRecord, 'Id' | 'PartsPriceId'> | null;
}

/** The catalogue is looked through page by page, from 0. */
interface Paged {
  PageSize: number;
  /**
   * With a `TotalPages` of 3 the valid values are 0, 1 and 2, so stop before the total itself.
   */
  PageNum: number;
}
type Count = { TotalPages: number } | null;

export const stock = {
  SAVE_PRODUCT: at<PartsSaveRequest, SavedPart>('/api/Garage/CreateSPParts', { changes: 'part' }, 'phone'),
  DELETE_SP_PARTS: at<{ Id: number; ServiceProviderId: number }>('/api/Garage/DeleteSPParts', { changes: 'part' }),
  EDIT_PRODUCT: at<PartsSaveRequest, SavedPart>('/api/Garage/updatespparts', { changes: 'part' }, 'phone'),
  GET_PRODUCTS: at<PartsSearchQuery, PartsPage>('/api/Garage/getmanyspparts', { shows: 'part' }, 'phone'),
  GET_PRODUCT_DETAILS: at<
    { ServiceProviderId: number | null; Id: number; PartsPriceId: number },
    { SPPartsPriceResult?: PartsPriceRecord | null }
  >('/api/Garage/getonespparts', { shows: 'part' }, 'phone'),
  GET_PARTS_PRODUCT: at<{ Name: string } & Paged, { PartListResult?: NamedPart[] | null; PartResult?: Count }>(
    '/api/Garage/getmanyparts',
    { shows: null },
    'phone',
  ),
  GET_PARTS_MANUFACTURER: at<
    { Name: string; PartsId: number | null } & Paged,
    { PartsManufacturerListResult?: NamedPart[] | null; PartsManufacturerResult?: Count }
  >('/api/Garage/GetManyManufacturerByParts', { shows: null }, 'phone'),
  GET_PARTS_MODEL: at<
    { ModelName?: string; ModelNo?: string; ManufacturerId: number | null } & Paged,
    { PartsModelListResult?: PartModel[] | null; PartsModelResult?: Count }
  >('/api/Garage/GetManyModelByParts', { shows: null }, 'phone'),
  GET_PARTS_TAGS: at<object, { TagListResult?: NamedPart[] | null }>(
    '/api/Garage/GetManyVerifiedTags',
    { shows: null },
    'phone',
  ),
  GET_UNITS: at<object, { PartsUnitTypeListResult?: NamedPart[] | null }>(
    '/api/Garage/GetManyUnitTypes',
    { shows: null },
    'phone',
  ),
};
