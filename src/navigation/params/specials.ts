/*
 * Gives services that have a screen of their own the parameters `serviceRoute` also builds for the
 * general service screens.
 */
import type { ServiceRouteParams } from './services';

export interface SpecialsParams {
  PaintingService: ServiceRouteParams;
  LPGConversionService: ServiceRouteParams;
  FitnessHelpService: ServiceRouteParams;
  HealthCheckService: ServiceRouteParams;
  CarInsuranceService: ServiceRouteParams;
  BikeInsuranceService: ServiceRouteParams;
}
