import { useRead } from '#/api/calls';
import { ApiEndpoints } from '#/api/endpoints';
import { offersFor } from '#/records/home';
import { useAuth } from '#/state/session';

export const noOffers = { en: 'No offers at the moment', bn: 'এই মুহূর্তে কোনো অফার নেই' };

/** What is offered to the user at the moment. */
export function useOffers() {
  const { isLoggedin, userInfo } = useAuth();
  const read = useRead(ApiEndpoints.GET_OFFERS, {}, { when: isLoggedin, kept: true });
  return { ...read, offers: offersFor(userInfo, read.data?.Offers ?? []) };
}
