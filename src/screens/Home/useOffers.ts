import { useAllOffers } from '#/api/offers';
import { offersFor } from '#/records/home';
import { useAuth } from '#/state/session';

export const noOffers = { en: 'No offers at the moment', bn: 'এই মুহূর্তে কোনো অফার নেই' };

/** What is offered to the user at the moment. */
export function useOffers() {
  const userInfo = useAuth((session) => session.userInfo);
  const read = useAllOffers();
  return { ...read, offers: offersFor(userInfo, read.data?.Offers ?? []) };
}
