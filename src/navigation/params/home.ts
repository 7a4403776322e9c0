import type { AnyParams } from './any';

export interface HomeParams {
  Home_Screen: AnyParams;
  healthCheckupPrompt: AnyParams;
  OfferModal: AnyParams;
  search: AnyParams;
  notifications: AnyParams;
  NotActive: AnyParams;
}
