import { now } from '#/i18n/dates';
import { navigationRef, pageId, reset, type Destination } from '#/navigation';
import type { MatchState } from '#/records/matches';
import { matches, matchPage, startOf, type KnownMatch } from '#/state/matches';

/** What is more urgent lies above: of what waits for its start, what is due first. */
const order: MatchState[] = ['ended', 'accepted', 'started', 'asked'];

/** The user's matches go on where they were when the app was closed. What a message has opened meanwhile stays above. */
export function openMatches() {
  const [home, ...above] = (navigationRef.getRootState()?.routes ?? []) as Destination[];
  const open = above.map(pageId);
  const time = now();
  const dueAt = (match: KnownMatch) => (match.state === 'accepted' ? Math.max(startOf(match), time) : time);
  const pages = matches()
    .sort(
      (one, other) =>
        order.indexOf(one.state) - order.indexOf(other.state) || dueAt(other) - dueAt(one) || one.since - other.since,
    )
    .flatMap((match) => matchPage(match) ?? [])
    .filter((page) => !open.includes(pageId(page)));
  // Whoever has put off his name starts at the page that asks for it.
  if (home && pages.length) reset(home, ...pages, ...above);
}
