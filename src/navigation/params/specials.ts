import type { AnyParams } from './any';

export interface SpecialsParams {
  PaintingService: AnyParams;
  LPGConversionService: AnyParams;
  FitnessHelpService: AnyParams;
  HealthCheckService: AnyParams;
  CarInsuranceService: AnyParams;
  BikeInsuranceService: AnyParams;
}
