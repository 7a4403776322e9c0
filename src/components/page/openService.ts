import { open as openRoute } from '#/navigation';
import { routeFromOutside } from '#/navigation/outside';
import type { ServiceRouteParams } from '#/navigation/params/services';
import { placeOf, serviceRoute, type KnownService, type ServicePlace } from '#/navigation/services';
import type { OfferRecord } from '#/records/home';
import { parseStored } from '#/records/json';
import { getSession } from '#/state/session';
import { withAccount } from './GuestGate';

/**
 * Opens a service in its screen; which one that is differs from place to place. `more` is what the place knows besides:
 * a vehicle, a garage, a job card. A guest may have to sign in first, and is then at the same service.
 */
export function openService(from: ServicePlace, service: KnownService, more?: ServiceRouteParams) {
  const { question } = placeOf(from);
  const open = () => {
    const route = serviceRoute(from, service, getSession().userInfo, more);
    if (route) openRoute(route);
  };
  if (question) withAccount(open, question);
  else open();
}

/** An offer names its own screen. */
export function openOffer({ ScreenName, ScreenParameter, DiscountPercent, DiscountedFixedPrice }: OfferRecord) {
  const given = { ...parseStored<object>(ScreenParameter), DiscountPercent, DiscountedFixedPrice };
  const route = routeFromOutside(ScreenName, given, getSession().userInfo);
  if (route) openRoute(route);
}
