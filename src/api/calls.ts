import {
  hashKey,
  useInfiniteQuery,
  useMutation,
  useQuery,
  type InfiniteData,
  type QueryKey,
} from '@tanstack/react-query';
import i18next from 'i18next';
import { useTexts } from '#/i18n/texts';
import { showToast } from '#/state/toast';
import type { Endpoint } from './endpoints';
import { queries } from './queries';
import { handleFetch } from './request';

/** The back end could not be reached, or refused; `message` is its own word to the user, if it gave one. */
export class CallFailed extends Error {
  constructor(
    note: string | undefined,
    /** The back end did answer: it understood, and declined. */
    readonly refused: boolean,
  ) {
    super(note);
  }
}

/** What was asked for is wrong or not allowed; any other failure says nothing about it, and can be tried again. */
export const isRefusal = (error: unknown) => error instanceof CallFailed && error.refused;

export async function ask<Sent extends object, Data extends object>(endpoint: Endpoint<Sent, Data>, sent: Sent) {
  const reply = await handleFetch(endpoint, sent);
  if (reply?.Data?.Success) return reply.Data;
  const note = reply?.Data?.Note;
  throw new CallFailed(note === 'AUTH_FAILED' ? i18next.t('alert:notLoggedin') : note, !!reply?.Data);
}

interface ReadOptions {
  /** Without it the question waits: an answer it depends on is still missing. */
  when?: boolean;
  /** The answer is kept on the device and shown at the next start until a fresh one comes. */
  kept?: boolean;
}

/** What the back end answers to a question. A changed question is asked anew, and an overtaken answer is dropped. */
export function useRead<Sent extends object, Data extends object>(
  endpoint: Endpoint<Sent, Data>,
  question: Sent,
  { when = true, kept = false }: ReadOptions = {},
) {
  return useQuery({
    queryKey: [endpoint.url, question],
    queryFn: () => ask(endpoint, question),
    enabled: when,
    meta: { kept },
  });
}

/** Changes an answer to `useRead` that is known already. It holds until the question is asked again. */
export const changeAnswer = <Sent extends object, Data extends object>(
  endpoint: Endpoint<Sent, Data>,
  question: Sent,
  change: (known: Data) => Data,
) => queries.setQueryData<Data>([endpoint.url, question], (known) => known && change(known));

interface PagesOptions<Data> extends Pick<ReadOptions, 'when'> {
  /** How many pages there are, when the back end tells. */
  countOf?: (data: Data) => number;
}

/**
 * A list that comes page by page, from page 1 until the last or an empty one. A failed page is asked again, never
 * skipped. Read anew, the list starts over with its first page.
 */
export function usePages<Sent extends object, Data extends object, Row>(
  endpoint: Endpoint<Sent, Data>,
  questionOf: (page: number) => Sent,
  rowsOf: (data: Data) => Row[] | null | undefined,
  { when = true, countOf }: PagesOptions<Data> = {},
) {
  const queryKey = [endpoint.url, 'pages', questionOf(1)];
  const pages = useInfiniteQuery({
    queryKey,
    queryFn: async ({ pageParam }) => {
      const data = await ask(endpoint, questionOf(pageParam));
      return { rows: rowsOf(data) ?? [], count: countOf?.(data) ?? Infinity };
    },
    initialPageParam: 1,
    getNextPageParam: (last, all) => (last.rows.length && all.length < last.count ? all.length + 1 : undefined),
    enabled: when,
  });
  const refetch = () => {
    queries.setQueryData<InfiniteData<unknown>>(
      queryKey,
      (read) => read && { pages: read.pages.slice(0, 1), pageParams: read.pageParams.slice(0, 1) },
    );
    return pages.refetch();
  };
  return { ...pages, refetch, rows: pages.data?.pages.flatMap(({ rows }) => rows) ?? [] };
}

const underWay = new Map<string, Promise<unknown>>();

/** Two quick presses come before the screen can show that it is busy: the second shares the answer to the first. */
export function once<Answer>(question: QueryKey, send: () => Promise<Answer>) {
  const key = hashKey(question);
  const answer = underWay.get(key) ?? send().finally(() => underWay.delete(key));
  underWay.set(key, answer);
  return answer as Promise<Answer>;
}

/** In milliseconds: how long a change waits for the lists that show it. On a slow network they follow later. */
const PATIENCE = 1000;

/**
 * Sends a change, once however often it is pressed. On success the lists that show it are read again; a failure is told
 * in the back end's own words, if it gave any.
 */
export function useSend<Sent extends object, Data extends object>(
  endpoint: Endpoint<Sent, Data>,
  shownBy: Pick<Endpoint, 'url'>[] = [],
) {
  const { t } = useTexts();
  return useMutation({
    mutationFn: (sent: Sent) => once([endpoint.url, sent], () => ask(endpoint, sent)),
    onError: ({ message }) => showToast(message || t('ui:netError')),
    onSuccess: () =>
      Promise.race([
        Promise.all(shownBy.map(({ url }) => queries.invalidateQueries({ queryKey: [url] }))),
        new Promise((over) => setTimeout(over, PATIENCE)),
      ]),
  });
}
