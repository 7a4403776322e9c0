import {
  hashKey,
  infiniteQueryOptions,
  useInfiniteQuery,
  useQuery,
  type InfiniteData,
  type QueryKey,
} from '@tanstack/react-query';
import { textOf } from '#/i18n/texts';
import type { Endpoint, FlatEndpoint } from './endpoints';
import { noteChange, queries } from './queries';
import { handleFetch } from './request';

/** The back end could not be reached, or refused; `message` is its own word to the user, if it gave one. */
export class CallFailed extends Error {
  constructor(
    note: string | null | undefined,
    /** The back end did answer: it understood, and declined. */
    readonly refused: boolean,
    /** Why it declined, in a word for the app: "Provider_Not_Found". */
    readonly reason?: string,
    /** Whoever waited has waited long enough. */
    readonly tookLong = false,
    /** What else it said. */
    readonly answer: object = {},
  ) {
    // An error would call itself "null".
    super(note ?? undefined);
  }
}

/** What was asked for is wrong or not allowed; any other failure says nothing about it, and can be tried again. */
export const isRefusal = (error: unknown): error is CallFailed => error instanceof CallFailed && error.refused;

/** What was asked for isn't there, however often one asks. */
export const isGone = (error: unknown) => isRefusal(error) && error.reason === 'Not_Found';

/** What the user is told of a call that failed: the back end's own word, if it gave one. */
export const failureText = (error: unknown, refused = textOf('ui:refused')) =>
  isRefusal(error) ? error.message || refused : textOf('ui:netError');

/** In milliseconds. */
const LONG = 15_000;

/** Whatever comes of a change, what shows it is read again: a lost answer may hide it, and a refusal one by others. */
export async function ask<Sent extends object, Data extends object>(endpoint: Endpoint<Sent, Data>, sent: Sent) {
  const start = Date.now();
  const reply = await handleFetch(endpoint, sent);
  noteChange(endpoint.changes);
  if (reply?.Data?.Success) return reply.Data;
  const { Note, Status }: { Note?: string; Status?: string } = reply?.Data ?? {};
  throw new CallFailed(
    Note === 'AUTH_FAILED' ? textOf('alert:notLoggedin') : reply?.Message || Note,
    !!reply?.Data,
    Status,
    Date.now() - start > LONG,
    reply?.Data,
  );
}

/** The same for a call without the envelope, which says in one of three ways that it declines. */
export async function askFlat<Sent extends object, Reply>(
  { url, adds, changes, isInAddress }: FlatEndpoint<Sent, Reply>,
  sent: Sent,
) {
  const reply = (await handleFetch({ url, adds, isInAddress }, sent)) as
    (Reply & { Success?: boolean; errorMessage?: string; Data?: { Success?: boolean; Note?: string } }) | undefined;
  noteChange(changes);
  if (!reply) throw new CallFailed(undefined, false);
  const { Success, errorMessage, Data } = reply;
  if (errorMessage || Success === false || Data?.Success === false)
    throw new CallFailed(errorMessage ?? Data?.Note, true);
  return reply as Reply;
}

/** How far a question to the back end is: `Loaded` and `LoadedList` show it, fields tell it. */
export interface Reading<Data = unknown> {
  /** It stays when a later reading fails. */
  data: Data | undefined;
  /** Why the latest reading failed. */
  error: unknown;
  isFetching: boolean;
  refetch: () => unknown;
}

/** Answers that are only shown together: a failed one is asked again alone. */
export const together = <First, Second>(first: Reading<First>, second: Reading<Second>): Reading<[First, Second]> => ({
  data: first.data === undefined || second.data === undefined ? undefined : [first.data, second.data],
  error: first.error ?? second.error,
  isFetching: first.isFetching || second.isFetching,
  refetch: () => Promise.all([first, second].map(({ error, refetch }) => error && refetch())),
});

interface ReadOptions {
  /** Without it the question waits: an answer it depends on is still missing. */
  when?: boolean;
  /** The answer is kept on the device and shown at the next start until a fresh one comes. */
  kept?: boolean;
}

/** Of a list that many screens show. */
export interface ListOptions {
  /** False: what is known is enough, nothing is asked for. */
  fresh?: boolean;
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
    gcTime: kept ? Infinity : undefined,
  });
}

let readings = 0;

/** Reads what is about to be acted upon: as patiently as for a screen, but anew, whoever is reading the same already. */
export const readNow = <Sent extends object, Data extends object>(endpoint: Endpoint<Sent, Data>, question: Sent) =>
  queries.fetchQuery({
    queryKey: [endpoint.url, 'now', ++readings],
    queryFn: () => ask(endpoint, question),
    gcTime: 0,
  });

/** Changes an answer to `useRead` that is known already. It holds until the question is asked again. */
export const changeAnswer = <Sent extends object, Data extends object>(
  endpoint: Endpoint<Sent, Data>,
  question: Sent,
  change: (known: Data) => Data,
) => queries.setQueryData<Data>([endpoint.url, question], (known) => known && change(known));

/** How a list tells its end, besides an empty page. */
interface PagesOptions<Data> extends Pick<ReadOptions, 'when'> {
  /** How many pages there are. */
  countOf?: (data: Data) => number;
  /** How many rows there are on all pages. */
  totalOf?: (data: Data) => number;
  /** How many rows a full page has: a shorter one is the last. */
  size?: number;
}

/** Read anew, a list asks for its first page only, however many had been read. */
const STARTS_OVER = { pages: 1 };

/** So many pages are soon read again; whoever has read further pulls the list. */
const FEW = 3;

/**
 * Whoever has scrolled further finds his place again after a look into another app. A list that is shorter than the
 * screen has asked for a second page, too, but that one is empty.
 */
export function isAtStart({ state }: { state: { data?: unknown } }) {
  const { pages = [] } = (state.data ?? {}) as Partial<InfiniteData<{ rows: unknown[] }>>;
  return pages.slice(1).every(({ rows }) => !rows.length);
}

/** The page that follows those that were read; none after the last. */
export function pageAfter(read: { rows: unknown[]; count?: number; total?: number }[], size = 1) {
  const { rows = [], count: last = Infinity, total = Infinity } = read.at(-1) ?? {};
  // Some answers count the pages only with the first of them.
  const count = read.findLast((page) => page.count)?.count ?? last;
  const rowsRead = read.reduce((sum, page) => sum + page.rows.length, 0);
  return rows.length < size || read.length >= count || rowsRead >= total ? undefined : read.length + 1;
}

/**
 * A list that comes page by page. They are counted from 1: where the back end begins at 0, the question takes one off.
 * A failed page is asked again, never skipped. Another question is another list, so their rows never mix.
 */
export function usePages<Sent extends object, Data extends object, Row>(
  endpoint: Endpoint<Sent, Data>,
  questionOf: (page: number) => Sent,
  rowsOf: (data: Data) => Row[] | null | undefined,
  { when = true, countOf, totalOf, size }: PagesOptions<Data> = {},
) {
  const question = infiniteQueryOptions({
    queryKey: [endpoint.url, 'pages', questionOf(1)],
    queryFn: async ({ pageParam }) => {
      const data = await ask(endpoint, questionOf(pageParam));
      return { data, rows: rowsOf(data) ?? [], count: countOf?.(data), total: totalOf?.(data) };
    },
    initialPageParam: 1,
    getNextPageParam: (_last, read) => pageAfter(read, size),
  });
  const pages = useInfiniteQuery({
    ...question,
    enabled: when,
    refetchOnWindowFocus: isAtStart,
    refetchOnReconnect: isAtStart,
    ...STARTS_OVER,
  });
  return {
    ...pages,
    rows: pages.data?.pages.flatMap(({ rows }) => rows) ?? [],
    /** The answer that brought the first page, with what it says of the whole list. */
    first: pages.data?.pages[0]?.data,
    /** Reads again what was read, where it stands, so that nobody loses his place. */
    async renew() {
      const count = pages.data?.pages.length ?? 1;
      if (count <= FEW) await queries.fetchInfiniteQuery({ ...question, pages: count }).catch(() => {});
    },
  };
}

const underWay = new Map<string, Promise<unknown>>();

/** What is the same whoever asks for it is done once: all who ask meanwhile share the answer. */
export function once<Answer>(question: QueryKey, send: () => Promise<Answer>) {
  const key = hashKey(question);
  const answer = underWay.get(key) ?? send().finally(() => underWay.delete(key));
  underWay.set(key, answer);
  return answer as Promise<Answer>;
}

/** A lost answer says nothing of what was sent: what stands there by now tells whether it was done. */
export async function certainly<Answer>(sending: Promise<Answer>, isDone: () => Promise<boolean>) {
  try {
    return await sending;
  } catch (error) {
    if (isRefusal(error) || !(await isDone())) throw error;
    return undefined;
  }
}
