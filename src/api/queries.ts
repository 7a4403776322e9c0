import {
  dehydrate,
  hydrate,
  MutationCache,
  onlineManager,
  QueryClient,
  type DehydratedState,
} from '@tanstack/react-query';
import { storage } from '#/device/storage';
import { parseStored } from '#/records/json';
import { getSession } from '#/state/session';
import { showToast } from '#/state/toast';
import type { CallFailed } from './calls';

const STORED = 'persist:root';
const STORE_AFTER = 1000;

/** In milliseconds: a bad network answers the second or third time. */
const PAUSES = [500, 1000, 2000];

/** Without an answer there may be one the next time, as long as there is a network; a refusal stays one. */
const mayComeYet = (failures: number, { refused, tookLong }: Partial<CallFailed>) =>
  refused === false && !tookLong && failures < PAUSES.length && onlineManager.isOnline();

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

/** What these calls have answered is out of date: it is read again, at once where it is shown. */
export const readAgain = (...calls: { url: string }[]) =>
  Promise.all(calls.map(({ url }) => queries.invalidateQueries({ queryKey: [url] })));

/** Brings back the answers marked to be kept, and keeps them from now on, so that a start needs no network. */
export async function restoreQueries() {
  try {
    const stored = parseStored<DehydratedState>(await storage.get(STORED)) ?? {};
    // They are kept until the next start, whether a screen shows them or not.
    hydrate(queries, stored, { defaultOptions: { queries: { gcTime: Infinity } } });
  } catch {
    // Another release may have kept them in another form: they are read anew.
  }
  let timer: ReturnType<typeof setTimeout> | undefined;
  queries.getQueryCache().subscribe(({ type, query }) => {
    if (type !== 'updated' || !query.meta?.kept || timer) return;
    timer = setTimeout(() => {
      timer = undefined;
      // Nothing of a user stays on the device whose session has expired.
      if (getSession().ended === 'expired') return;
      const kept = dehydrate(queries, { shouldDehydrateQuery: ({ meta, state }) => !!meta?.kept && !!state.data });
      if (kept.queries.length) void storage.set(STORED, JSON.stringify(kept));
    }, STORE_AFTER);
  });
}
