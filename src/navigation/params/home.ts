import type { ChosenVehicle } from '#/records/vehicles';

export interface HomeParams {
  Home_Screen: undefined;
  healthCheckupPrompt: undefined;
  garageProfilePrompt: undefined;
  /** Without the button that puts an end to it. */
  OfferModal: { disableHideButton?: boolean } | undefined;
  nearbyGarages: undefined;
  /** Services below `id`, for this vehicle. */
  search: { id?: number | null; vehicle?: ChosenVehicle | null } | undefined;
  notifications: undefined;
}
