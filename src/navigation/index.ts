import {
  CommonActions,
  createNavigationContainerRef,
  NavigationRouteContext,
  useNavigation,
  usePreventRemove,
  useRoute,
  type NavigationProp,
  type NavigationState,
  type PartialState,
} from '@react-navigation/native';
import { use, useEffect } from 'react';
import type { RouteName, RouteParams } from './params';
import type { OrderSuccessParams } from './params/services';
import { rulesOf } from './rules';

export const navigationRef = createNavigationContainerRef<RouteParams>();

type Given<Name extends RouteName> = undefined extends RouteParams[Name]
  ? [params?: RouteParams[Name]]
  : [params: RouteParams[Name]];

/**
 * Opens a route with these parameters over its defaults. A screen that is open for the very same is returned to; any
 * other visit is a new one, over what is open.
 */
export function navigate<Name extends RouteName>(name: Name, ...[params]: Given<Name>) {
  if (navigationRef.isReady()) navigationRef.dispatch(CommonActions.navigate(name, params, { pop: true, merge: true }));
}

/** A record is known by its id, however much of it is given. */
function known(value: unknown) {
  const { Id, id = Id } = Object(value) as { Id?: unknown; id?: unknown };
  return id ?? value;
}

/** What tells two visits of a route apart: all that it was opened with, but for what it is called. */
export function visitId(name: string, params: object | undefined) {
  const { params: usual, visit } = rulesOf(name) ?? {};
  const { serviceName, title, ...rest }: Record<string, unknown> = { ...usual, ...params };
  return JSON.stringify(
    Object.entries(visit ? { [visit]: known(rest[visit]) } : rest)
      .filter(([, value]) => value != null)
      .sort(),
  );
}

/** What is being filled in or paid on open pages: several things may be on one. */
const unfinished = new Set<{ page: string }>();
const isUnfinished = ({ key }: { key: string }) => [...unfinished].some(({ page }) => page === key);

/** Keeps the page open, whatever a message or a link leads to. */
export function useUnfinished(when = true) {
  const page = use(NavigationRouteContext)?.key;
  useEffect(() => {
    if (!page || !when) return;
    const own = { page };
    unfinished.add(own);
    return () => void unfinished.delete(own);
  }, [page, when]);
}

/** The pages that a message or a link has opened: they belong to none of those below them. */
const unasked = new Set<string>();

/**
 * Opens what a message or a link leads to. A page that is open for the very same is returned to, unless something
 * unfinished lies above it: then it opens anew on top.
 */
export function openOver({ name, params }: Destination) {
  const { routes = [] } = navigationRef.getRootState() ?? {};
  const wanted = visitId(name, params);
  const open = routes.findLastIndex((route) => route.name === name && visitId(name, route.params) === wanted);
  const isUnder = open >= 0 && routes.slice(open + 1).some(isUnfinished);
  if (isUnder) reset(...(routes as Destination[]), { name, params } as Destination);
  else navigate(name, params as never);
  const shown = navigationRef.getCurrentRoute()?.key;
  if (shown && routes.every(({ key }) => key !== shown)) unasked.add(shown);
}

/**
 * The page that asks for something, with all that was opened from it. When the answer comes, others may lie above it, or
 * it may be gone: the answer leads on only where the page is in front, and closes no other.
 */
export function usePage() {
  const own = use(NavigationRouteContext)?.key;
  /** Where it begins on the stack, and where the next one does. */
  function find() {
    const { routes = [] } = navigationRef.getRootState() ?? {};
    const start = routes.findIndex(({ key }) => key === own);
    const next = routes.findIndex(({ key }, index) => index > start && unasked.has(key));
    return { routes, start, end: next < 0 ? routes.length : next };
  }
  return {
    isInFront() {
      const { routes, start, end } = find();
      return start >= 0 && end === routes.length;
    },
    /** The user sees it, and has begun nothing on it. */
    isIdle: () => !!own && navigationRef.getCurrentRoute()?.key === own && !isUnfinished({ key: own }),
    close() {
      const { routes, start, end } = find();
      const left = [...routes.slice(0, start), ...routes.slice(end)] as Destination[];
      if (start >= 0) reset(...(left.length ? left : [{ name: 'Home_Screen' as const }]));
    },
  };
}

/** Opens a route that was found out. */
export const open = ({ name, params }: Destination) => navigate(name, params as never);

/** Leads back to an open screen, which is as it was left, and hands it what was found for it. */
export function backTo<Name extends RouteName>(name: Name, params?: Partial<RouteParams[Name]>) {
  const routes = navigationRef.getRootState()?.routes ?? [];
  const index = routes.findLastIndex((route) => route.name === name);
  const open = routes[index];
  if (!open) return;
  const changed = { ...open, params: { ...open.params, ...params } };
  navigationRef.dispatch(
    CommonActions.reset({ index, routes: [...routes.slice(0, index), changed] } as PartialState<NavigationState>),
  );
}

/** Changes what an open page was opened with. */
export const tell = (page: string, params: object) =>
  navigationRef.dispatch({ ...CommonActions.setParams(params), source: page });

/** What two visits of the same page have in common. */
export const pageId = ({ name, params }: Destination) => name + visitId(name, params);

/**
 * Puts another page in the place of the one that asks, wherever that lies by now; without one it closes. If the other is
 * open already, the upper of both places counts. Nothing opens for a page that was left meanwhile.
 */
export function useMakeWay() {
  const { key } = useRoute();
  return (page?: Destination) => {
    const routes = (navigationRef.getRootState()?.routes ?? []) as (Destination & { key: string })[];
    const isEither = (route: (typeof routes)[number]) =>
      route.key === key || (!!page && pageId(route) === pageId(page));
    const upper = routes.findLast(isEither);
    const left = routes.flatMap((route) => {
      if (!isEither(route)) return route;
      if (route !== upper || !page) return [];
      return route.key === key ? page : route;
    });
    reset(...(left.length ? left : [{ name: 'Home_Screen' as const }]));
    // What a message has opened goes on there, and still belongs to none of the pages below.
    const made = page && navigationRef.getRootState()?.routes[left.indexOf(page)];
    if (made && unasked.has(key)) unasked.add(made.key);
  };
}

export function goBack() {
  if (navigationRef.isReady() && navigationRef.canGoBack()) navigationRef.goBack();
}

/** Closes the screen for the one below, whatever going back does there. */
export function leave() {
  const { routes = [] } = navigationRef.getRootState() ?? {};
  const below = routes.slice(0, -1) as Destination[];
  reset(...(below.length ? below : [{ name: 'Home_Screen' as const }]));
}

/**
 * Closes the pages of these names that lie below the one in sight, or those of them that are meant by what they were
 * opened with: what they waited for has come.
 */
export function closeBelow<Name extends RouteName>(names: Name[], isMeant = (_params: RouteParams[Name]) => true) {
  const { routes = [] } = navigationRef.getRootState() ?? {};
  const left = routes.filter(
    ({ name, params }, index) =>
      index === routes.length - 1 || !names.includes(name as Name) || !isMeant(params as RouteParams[Name]),
  );
  if (left.length < routes.length) reset(...(left as Destination[]));
}

export type Destination = { [Name in RouteName]: { name: Name; params?: RouteParams[Name] } }[RouteName];

/** Replaces the whole stack; the last route is the one shown. */
export function reset(...routes: Destination[]) {
  if (navigationRef.isReady()) navigationRef.dispatch(CommonActions.reset({ index: routes.length - 1, routes }));
}

/** What a message or a link had led away from, if something there is unfinished. */
function keptOpen() {
  const { routes = [] } = navigationRef.getRootState() ?? {};
  const led = routes.findLastIndex(({ key }) => unasked.has(key));
  const before = led > 0 ? routes.slice(0, led) : [];
  return before.some(isUnfinished) ? (before as Destination[]) : undefined;
}

/**
 * Ends what is open, for the home and these pages over it. Where a message had led there from something unfinished, that
 * stays open in place of the home.
 */
export function leadOn(...pages: Destination[]) {
  const kept = keptOpen();
  reset(...(kept ?? [{ name: 'Home_Screen' as const }]), ...pages);
  const first = kept && navigationRef.getRootState()?.routes[kept.length];
  if (first) unasked.add(first.key);
}

export const goHome = () => leadOn();

/** Ends a form, and says how the matter ended. What was made opens over anything unfinished that stays. */
export function finish(params: OrderSuccessParams, made?: Destination) {
  if (!keptOpen()) return leadOn({ name: 'OrderSuccess_Screen', params });
  const goOn = () => {
    goBack();
    openOver(made!);
  };
  const handleSubmit = params.handleSubmit && made ? goOn : params.handleSubmit;
  leadOn({ name: 'OrderSuccess_Screen', params: { ...params, handleSubmit, leadsBack: true } });
}

/** The parameters that a screen was opened with, over the defaults of its route. What it is made of gets them from it. */
export function useParams<Name extends RouteName>(name: Name) {
  const route = useRoute();
  if (__DEV__ && route.name !== name) throw new Error(`${route.name} has no parameters of ${name}`);
  return (route.params ?? {}) as NonNullable<RouteParams[Name]>;
}

/** For a screen's own header and focus; to go elsewhere there is `navigate`. */
export const useScreen = () => useNavigation<NavigationProp<RouteParams>>();

/** What going back does instead, be it by the device's key, a gesture or `goBack`. Other ways off the screen stay open. */
export function useBackAction(onBack: () => void, when = true) {
  const screen = useScreen();
  usePreventRemove(when, ({ data: { action } }) => {
    // The browser's Back may come as a reset; unlike the app's own, it names the navigator.
    const isBack = ['GO_BACK', 'POP'].includes(action.type) || (action.type === 'RESET' && action.target);
    if (isBack) onBack();
    else screen.dispatch(action);
  });
}
