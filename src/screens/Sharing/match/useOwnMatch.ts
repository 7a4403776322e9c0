import { useEffect, useEffectEvent, useState } from 'react';
import { useTexts } from '#/i18n/texts';
import { useMakeWay } from '#/navigation';
import { matchIsOver, type MatchName, type MatchSide, type MatchState } from '#/records/matches';
import { useNow } from '#/state/clock';
import { isNamed, matchPage, newMatch, stateOf, useMatches, type MatchOf } from '#/state/matches';
import { showToast } from '#/state/toast';

/**
 * The match that a page is about. The page stands for some of its states: it makes way for the page of the next one, and
 * closes when the match is over. Opened by a message that is older than that, it says so.
 */
export function useOwnMatch<Side extends MatchSide>(side: Side, shows: MatchState[], name?: MatchName) {
  const { t } = useTexts();
  const makeWay = useMakeWay();
  const match = useMatches().find(
    (one) => one.side === side && (name ? isNamed(one, name) : shows.includes(one.state)),
  );
  const state = useNow(() => (match ? stateOf(match) : ''));
  const [isLate] = useState(state === 'over');
  const follow = useEffectEvent(() => {
    if (!state || shows.includes(state)) return;
    if (isLate) showToast(t(matchIsOver));
    makeWay(match && matchPage(match));
  });
  useEffect(() => follow(), [state]);
  return match as MatchOf<Side> | undefined;
}

/** The same for a page that a message opens: its match may be new to the phone. */
export function useToldMatch<Side extends MatchSide>(side: Side, state: MatchState, about: MatchOf<Side>['about']) {
  const [told] = useState(() => newMatch(side, about, state));
  return useOwnMatch(side, [state], about) ?? told;
}

/** A page about a search makes way for whoever is found for it, also if that was known before the page opened. */
export function useFound(isMeant: (match: MatchName) => boolean) {
  const makeWay = useMakeWay();
  const [found] = useMatches()
    .filter(({ about }) => isMeant(about))
    .flatMap((match) => matchPage(match) ?? []);
  const follow = useEffectEvent(() => found && makeWay(found));
  useEffect(() => void follow(), [found?.name]);
}
