export interface GarageProfileParams {
  title?: string | null;
  /** Without it, the garage of whoever is signed in. */
  id?: number | null;
  /** It was opened to be chosen for an order: of this service, at this price. */
  forOrder?: { serviceName: string; price: number | null };
}

export interface GaragesParams {
  garageProile: GarageProfileParams | undefined;
  garageList: undefined;
  reviewList: { garageCode: string };
}
