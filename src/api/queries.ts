import { dehydrate, hydrate, MutationCache, onlineManager, QueryClient, type Query } from '@tanstack/react-query';
import { storage } from '#/device/storage';
import { parseStored } from '#/records/json';
import { asker, getSession, useAuth } from '#/state/session';
import { showToast } from '#/state/toast';
import type { CallFailed } from './calls';
import { ApiEndpoints } from './endpoints';
import { affectedBy, type Subject } from './endpoints/subject';

/** Each answer is kept under a key of its own, which begins so. */
const STORED = 'persist:';
/** An earlier release kept them all in one. */
const ALL_IN_ONE = 'persist:root';
const STORE_AFTER = 1000;

/** In milliseconds: a bad network answers the second or third time. */
const PAUSES = [500, 1000, 2000];

/** Without an answer there may be one the next time, as long as there is a network; a refusal stays one. */
const mayComeYet = (failures: number, { refused, tookLong }: Partial<CallFailed>) =>
  refused === false && !tookLong && failures < PAUSES.length && onlineManager.isOnline();

/**
 * What may be done twice is done once more when its answer was lost: so would the user, but nobody else. So is a save over
 * a record that somebody has changed since it was read: it reads that anew, and lays its own changes over it.
 */
export const persistently =
  <Given, Answer>(send: (given: Given) => Promise<Answer>) =>
  async (given: Given) => {
    const isHere = asker();
    try {
      return await send(given);
    } catch (error) {
      const isOutdated = (error as CallFailed).reason === 'Outdated';
      if (!isOutdated && !mayComeYet(0, error as CallFailed)) throw error;
      if (!isOutdated) await new Promise((over) => setTimeout(over, PAUSES[0]));
      if (!isHere()) throw error;
      return send(given);
    }
  };

/**
 * Everything read from the back end, once for all screens. Without a network a question fails at once, so that the
 * screen can say so, and is asked again when the network is back.
 */
export const queries = new QueryClient({
  // What was said of an attempt is over when the next one begins.
  mutationCache: new MutationCache({ onMutate: () => showToast('') }),
  defaultOptions: {
    queries: {
      retry: mayComeYet,
      retryDelay: (failures) => PAUSES[failures]!,
      networkMode: 'always',
      refetchOnReconnect: true,
      // What a wrong clock has dated in the future is old.
      staleTime: ({ state }) => Math.min(0, Date.now() - state.dataUpdatedAt),
    },
    mutations: { networkMode: 'always' },
  },
});

const shownAt = new Map(
  Object.values(ApiEndpoints).flatMap((call) => ('shows' in call && call.shows ? [[call.url, call.shows]] : [])),
);
function showing(changed: readonly Subject[]) {
  const affected = affectedBy(changed);
  return ({ queryKey: [url] }: Query) => {
    const shown = shownAt.get(url as string);
    return !!shown && affected.has(shown);
  };
}

/** In place: a list is read as far as before, so that nobody loses his place. */
const readAnew = (query: Query) =>
  query.fetch({ ...query.options, pages: undefined } as Query['options'], { cancelRefetch: true }).catch(() => {});

/** What shows one of these is out of date: it is read again, at once where it is in sight. */
export function renew(...subjects: readonly Subject[]) {
  const predicate = showing(subjects);
  void queries.invalidateQueries({ predicate, refetchType: 'none' });
  return Promise.all(queries.getQueryCache().findAll({ predicate, type: 'active' }).map(readAnew));
}

let renewal: Promise<unknown> = Promise.resolve();

/** The user has changed this, or has tried to. A page that he opens next waits for what stands by then. */
export function noteChange(changed: Subject | null | undefined) {
  if (!changed) return;
  const isShown = showing([changed]);
  const isIdle = (query: Query) => !query.getObserversCount() && query.state.fetchStatus === 'idle';
  // Without a network nothing new would take its place.
  if (onlineManager.isOnline())
    queries.removeQueries({ predicate: (query) => isShown(query) && isIdle(query) && !query.meta?.kept });
  renewal = renew(changed);
}

/** In milliseconds: how long a change waits for what shows it. On a slow network that follows later. */
const PATIENCE = 1000;

/** What is in sight shows the latest change, and whatever else is read anew, or takes too long for it. */
export const renewed = (...more: unknown[]) =>
  Promise.race([Promise.all([renewal, ...more]), new Promise((over) => setTimeout(over, PATIENCE))]);

/** Brings back the answers marked to be kept, and keeps them from now on, so that a start needs no network. */
export async function restoreQueries() {
  const stored = await storage.startingWith(STORED);
  for (const text of Object.values(stored))
    try {
      // They are kept until the next start, whether a screen shows them or not.
      hydrate(queries, parseStored(text) ?? {}, { defaultOptions: { queries: { gcTime: Infinity } } });
    } catch {
      // Another release may have kept it in another form: it is read anew.
    }
  const cache = queries.getQueryCache();
  /** The answers as they stand on the device. */
  const written = new Map<string, unknown>();
  const isNews = ({ meta, state, queryHash }: Query) =>
    !!meta?.kept && !!state.data && state.data !== written.get(queryHash);
  const write = () =>
    Promise.all(
      dehydrate(queries, { shouldDehydrateQuery: isNews }).queries.map((query) => {
        written.set(query.queryHash, query.state.data);
        return storage.set(STORED + query.queryHash, JSON.stringify({ queries: [query] }));
      }),
    );

  if (ALL_IN_ONE in stored) void write().then(() => storage.remove(ALL_IN_ONE));
  else for (const { queryHash, state } of cache.getAll()) written.set(queryHash, state.data);
  // Whoever signs out, or is signed out, leaves nothing on the device.
  useAuth.subscribe(({ authToken }) => void (authToken || written.clear()));

  let timer: ReturnType<typeof setTimeout> | undefined;
  cache.subscribe(({ type, query }) => {
    if (type !== 'updated' || timer || !isNews(query)) return;
    timer = setTimeout(() => {
      timer = undefined;
      // Nothing of a user stays on the device whose session has expired.
      if (getSession().ended !== 'expired') void write();
    }, STORE_AFTER);
  });
}
