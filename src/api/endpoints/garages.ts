import type { GarageTier, NearbyGarage } from '#/records/garages';
import { at, untyped } from './endpoint';

export const garages = {
  GET_GARAGES: untyped('/api/V1/GetGarageList'),
  GET_NEARBY_GARAGES: at<
    { currentLat: number; currentLong: number; rank: GarageTier },
    { GetNearestGarage_ResultList?: NearbyGarage[] | null }
  >('/api/v3/GetNearestGarageList'),
  GET_GARAGE_PROFILE: untyped('/api/ServiceProvider/GetAdvancedProfile'),
  UPDATE_GARAGE_PROFILE: untyped('/api/ServiceProvider/UpdateAdvancedProfile'),
  GET_CAR_WASH_GARAGE_OFFER: untyped('/api/V4/GetGarageWiseServiceOffer'),
  GET_GARAGE_WISE_SERVICE_PRICE: untyped('/api/ServiceProvider/GetGarageWiseServicePrice'),
  GET_REVIEWS: untyped('/api/v2/GetReviews'),
  UPDATE_REVIEW: untyped('/api/v2/UpdateReview'),
};
