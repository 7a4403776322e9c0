/*
 * Asks what special jobs would cost: painting, LPG conversion, fitness help, health checks and
 * insurance. Each answer shows 'cost', so it is marked whenever an order, a price or the day
 * changes.
 */
import type { FitnessHelpFees, FitnessHelpQuestion, InsurancePremium, InsuranceQuestion } from '#/records/specials';
import type { VehicleType } from '#/records/vehicles';
import { at } from './endpoint';

export const specials = {
  /** A mere kind of vehicle is named by its type, a registered one by its id. */
  GET_PAINTING_SERVICE_PRICE: at<
    {
      vehicleType?: VehicleType;
      /**
       * Optional like `vehicleType`, so the compiler accepts a question that names neither; the
       * caller has to fill in one of them.
       */
      vehicleId?: number;
      /**
       * Has to be present although null is its only value: leaving the key out does not compile.
       */
      colorBrand: null;
      isBoothPainting: boolean;
      PaintWithRoof: boolean;
      /** 1 regular, 2 pearl. */
      colorType: 1 | 2;
    },
    { servicePrice: number }
  >('/api/v4/GetPaintingServicePrice', { shows: 'cost' }, 'phone'),
  GET_LPG_CONVERSION_PRICE: at<
    {
      KitType: 'Sequential' | 'Conventional';
      CylinderType: 'Regular' | 'Donut';
      /**
       * A plain number, unlike the fixed words around it, so the compiler does not limit which
       * capacities are asked for.
       */
      CapacityInLiter: number;
      ServiceLocation: 'Home' | 'Workshop';
    },
    { price: number }
  >('/api/v4/GetLpgConversionPrice', { shows: 'cost' }, 'phone'),
  GET_FITNESS_HELP_PRICE: at<FitnessHelpQuestion, FitnessHelpFees>(
    '/api/FitnessHelp/GetFitnessHelpPrice',
    { shows: 'cost' },
    'phone',
  ),
  GET_HEALTH_CHECK_PRICE: at<
    { VehicleId: number | null; ServiceId: number },
    { Price: number; AlreadyConsumedFreeBasicHealthCheckUp?: boolean }
  >('/api/Wizard/GetHealthCheckPrice', { shows: 'cost' }, 'phone'),
  GET_INSURANCE_PRICE: at<InsuranceQuestion, InsurancePremium>('/api/Insurance/GetInsurancePrice', {
    shows: 'cost',
  }),
};
