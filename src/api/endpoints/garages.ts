/*
 * Describes the calls that find garages, read and update their profiles, and ask for their
 * reviews, offers and prices. Lists, profiles and offers come inside an optional, nullable key
 * whose name differs from call to call, so a reader must use the key of that very call.
 * GET_REVIEWS and UPDATE_REVIEW give only a path.
 */
import type {
  GarageListItem,
  GarageListRequest,
  GarageProfileRecord,
  GarageProfileUpdate,
  GarageReviewRecord,
  GarageServicePriceRequest,
  GarageTier,
  NearbyGarage,
} from '#/records/garages';
import { at, untyped } from './endpoint';

/**
 * Updating a profile changes 'garage', which has no followers, so `affectedBy` returns just that.
 * A change of 'price' or 'review' does reach 'garage', and with it the lists and the profile.
 */
export const garages = {
  GET_GARAGES: at<GarageListRequest, { list?: GarageListItem[] | null }>('/api/V1/GetGarageList', {
    shows: 'garage',
  }),
  GET_NEARBY_GARAGES: at<
    { currentLat: number; currentLong: number; rank: GarageTier },
    { GetNearestGarage_ResultList?: NearbyGarage[] | null }
  >('/api/v3/GetNearestGarageList', { shows: 'garage' }),
  GET_GARAGE_REVIEWS: at<
    { GarageCode: string; PageNumber: number; PageSize: number },
    { List?: GarageReviewRecord[] | null }
  >('/api/ServiceProvider/GetCustomerFeedbackForSpecificGarage', { shows: 'review' }),
  GET_GARAGE_PROFILE: at<{ Id?: number | null }, { ServiceProviderResult?: GarageProfileRecord | null }>(
    '/api/ServiceProvider/GetAdvancedProfile',
    { shows: 'garage' },
  ),
  UPDATE_GARAGE_PROFILE: at<GarageProfileUpdate>('/api/ServiceProvider/UpdateAdvancedProfile', { changes: 'garage' }),
  GET_CAR_WASH_GARAGE_OFFER: at<
    { IsTorvanaDigitalGarage: boolean; ServiceId: number },
    { GaragewiseOfferDetail?: { OfferDescription: string } | null }
  >('/api/V4/GetGarageWiseServiceOffer', { shows: null }),
  GET_GARAGE_WISE_SERVICE_PRICE: at<GarageServicePriceRequest, { Price?: number | null }>(
    '/api/ServiceProvider/GetGarageWiseServicePrice',
    { shows: 'price' },
    'phone',
  ),
  GET_REVIEWS: untyped('/api/v2/GetReviews'),
  UPDATE_REVIEW: untyped('/api/v2/UpdateReview'),
};
