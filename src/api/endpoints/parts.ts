/*
 * Narrows a part down to its unit types, manufacturers and models, and then asks for its price.
 * The lists show no subject, while the price shows 'cost' and is marked when 'order', 'price' or
 * 'today' changes.
 */
import type { NamedPart, PartModel, PartPriceQuestion } from '#/records/parts';
import type { VehicleType } from '#/records/vehicles';
import { at, untyped } from './endpoint';

/**
 * The base of the four list calls; the one that also looks at brand and vehicle adds its fields to
 * it.
 */
interface OfPart {
  partsId: number;
}

export const parts = {
  GET_PARTS_WISE_UNIT_TYPE: at<OfPart, { list?: NamedPart[] | null }>(
    '/api/v4/GetPartsWiseUnitType',
    { shows: null },
    'phone',
  ),
  GET_PARTS_WISE_MANUFACTURE: at<OfPart, { list?: NamedPart[] | null }>(
    '/api/v4/GetPartsWiseManufacturer',
    { shows: null },
    'phone',
  ),
  GET_PARTS_WISE_MODEL: at<OfPart, { list?: PartModel[] | null }>(
    '/api/v4/GetPartsWiseModel',
    { shows: null },
    'phone',
  ),
  /** A mere kind of vehicle is named by its type, a registered one by its id. */
  GET_PARTS_BRAND_VEHICLE_WISE_MODEL: at<
    OfPart & { partsBrandId: number | null; vehicleId: number | null; vehicleType?: VehicleType | null },
    { list?: PartModel[] | null }
  >('/api/v4/GetPartsAndBrandAndVehicleWiseModel', { shows: null }, 'phone'),
  GET_PARTS_PRICE: at<PartPriceQuestion, { price: number }>('/api/v4/GetPartsPrice', { shows: 'cost' }, 'phone'),
  GET_SERVICE_CHARGE: untyped('/api/v4/GetServiceCharge'),
};
