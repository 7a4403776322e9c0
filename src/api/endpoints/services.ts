/*
 * Reads the catalogue of services, works out what one would cost, saves a garage's own price and
 * checks coupons. Two subjects divide the reads: 'price' for the catalogue and 'cost' for what
 * this user would pay.
 */
import type { ApiLanguage } from '#/i18n/texts';
import type { GaragePriceConditions } from '#/records/garages';
import type { ServiceRecord } from '#/records/services';
import type { VehicleType } from '#/records/vehicles';
import { at } from './endpoint';

/**
 * The link between the two runs one way: saving a price marks 'price', 'cost' and 'garage', but a
 * changed order reaches 'cost' and leaves the catalogue alone. A price is sent as text in
 * SAVE_SERVICE_PRICE and comes back as a number. VERIFY_COUPON_CODE sends `serviceprice` and is
 * answered with `ServicePrice`, two distinct keys.
 */
export const services = {
  HOME_GET_SERVICES: at<
    { service: number | string | null; level: 0; language?: ApiLanguage },
    { Services?: ServiceRecord[] | null }
  >('/api/v2/getservices', { shows: 'price' }),
  GARAGE_PROFILE_OTHER_SERVICES: at<{ service: null; level: 0 }, { Services?: ServiceRecord[] | null }>(
    '/api/Service/GetServicesForSPProfile',
    { shows: 'price' },
  ),
  GET_SERVICE_DETAILS: at<{ service: number | string; language: ApiLanguage }, { Service?: ServiceRecord | null }>(
    '/api/v2/getservice',
    { shows: 'price' },
  ),
  GET_SERVICE_PRICE_BY_VEHICLE_TYPE: at<
    { customerphone: string; vehicleType: VehicleType; serviceId: number },
    { servicePrice: number }
  >('/api/v4/GetServicePriceByVehicleType', { shows: 'cost' }),
  SAVE_SERVICE_PRICE: at<GaragePriceConditions & { Price: string; ServiceId: number; vehicleType?: VehicleType }>(
    '/api/ServiceProvider/SaveGarageWiseServicePrice',
    { changes: 'price' },
  ),
  GET_ULTIMATE_CHILD_SERVICES: at<{ parentLevel: number | null }, { ultimateChilds?: ServiceRecord[] | null }>(
    '/api/V3/GetUltimateChildServices',
    { shows: 'price' },
  ),
  VERIFY_COUPON_CODE: at<
    { coupon: string; service: number; serviceprice: number },
    { Note: string; ServicePrice: number; MaxDiscountAmount: number }
  >('/api/v2/VerifyCoupon', { shows: 'cost' }),
};
