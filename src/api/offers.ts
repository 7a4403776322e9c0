import { isOffered, type Offer } from '#/records/prices';
import { useAuth } from '#/state/session';
import { useRead } from './calls';
import { ApiEndpoints } from './endpoints';

/** Offers that hold, or held until lately. */
export const useAllOffers = (when = true) => {
  const isLoggedin = useAuth((session) => session.isLoggedin);
  return useRead(ApiEndpoints.GET_OFFERS, {}, { when: when && isLoggedin, kept: true });
};

const none: Required<Offer> = { offeredService: null, DiscountPercent: null, DiscountedFixedPrice: null };

/** What an offer takes off a service by now: nothing once it is known to be over. */
export function useOffer(service: number | null | undefined, given: Offer): Offer {
  const { offeredService, DiscountPercent, DiscountedFixedPrice } = given;
  const { data } = useAllOffers(isOffered(given));
  const same = (data?.Offers ?? []).filter(
    (one) =>
      one.HightlightServiceId === (offeredService ?? service) &&
      one.DiscountPercent === (DiscountPercent ?? 0) &&
      one.DiscountedFixedPrice === (DiscountedFixedPrice ?? 0),
  );
  const isOver = same.length > 0 && same.every(({ IsActive }) => !IsActive);
  return isOver ? none : { offeredService, DiscountPercent, DiscountedFixedPrice };
}
