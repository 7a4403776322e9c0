import { openOver, useScreen, type Destination } from '#/navigation';
import { routeFromOutside } from '#/navigation/outside';
import { parseStored } from '#/records/json';
import { mayBeAbout, type MatchName } from '#/records/matches';
import { useArrival } from '#/state/arrivals';
import { isDriving } from '#/state/matches';
import { getSession } from '#/state/session';

const news = ['DriverFound', 'ResourceNotFound', 'TripStartedCustomer', 'CustomerRejected'];

/** To whoever waits in front of the screen, the next turn of his match comes without a tap; during a trip it waits. */
export function useMatchNews(waitsFor?: Partial<MatchName>, open: (route: Destination) => void = openOver) {
  const screen = useScreen();
  useArrival(({ ScreenName, ScreenParameter }) => {
    const name = String(ScreenName);
    if (!screen.isFocused() || isDriving() || !news.includes(name)) return;
    const route = routeFromOutside(name, parseStored(String(ScreenParameter)), getSession().userInfo);
    // That there is no driver says nothing to whoever waits for a parking place, or is asked for his own.
    if (route?.name === 'ResourceNotFound' && !(waitsFor && mayBeAbout(waitsFor, route.params))) return;
    if (route) open(route);
  });
}
