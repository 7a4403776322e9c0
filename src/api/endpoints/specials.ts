import { untyped } from './endpoint';

export const specials = {
  GET_PAINTING_SERVICE_PRICE: untyped('/api/v4/GetPaintingServicePrice'),
  GET_LPG_CONVERSION_PRICE: untyped('/api/v4/GetLpgConversionPrice'),
  GET_FITNESS_HELP_PRICE: untyped('/api/FitnessHelp/GetFitnessHelpPrice'),
  GET_HEALTH_CHECK_PRICE: untyped('/api/Wizard/GetHealthCheckPrice'),
  GET_INSURANCE_PRICE: untyped('/api/Insurance/GetInsurancePrice'),
};
