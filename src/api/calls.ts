import { useInfiniteQuery, useMutation, useQuery, useQueryClient } from '@tanstack/react-query';
import type { Endpoint } from './endpoints';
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

export async function ask<Sent extends object, Data extends object>(endpoint: Endpoint<Sent, Data>, sent: Sent) {
  const reply = await handleFetch(endpoint, sent);
  if (!reply?.Data?.Success) throw new CallFailed(reply?.Data?.Note, !!reply?.Data);
  return reply.Data;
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

/** A list that comes page by page, from page 1 until an empty one. A failed page is asked again, never skipped. */
export function usePages<Sent extends object, Data extends object, Row>(
  endpoint: Endpoint<Sent, Data>,
  questionOf: (page: number) => Sent,
  rowsOf: (data: Data) => Row[] | undefined,
  { when = true }: Pick<ReadOptions, 'when'> = {},
) {
  const pages = useInfiniteQuery({
    queryKey: [endpoint.url, 'pages', questionOf(1)],
    queryFn: async ({ pageParam }) => rowsOf(await ask(endpoint, questionOf(pageParam))) ?? [],
    initialPageParam: 1,
    getNextPageParam: (last, all) => (last.length ? all.length + 1 : undefined),
    enabled: when,
  });
  return { ...pages, rows: pages.data?.pages.flat() ?? [] };
}

/** Sends a change, once however often it is pressed. On success the lists that show it are read again. */
export function useSend<Sent extends object, Data extends object>(
  endpoint: Endpoint<Sent, Data>,
  shownBy: Endpoint[] = [],
) {
  const queries = useQueryClient();
  return useMutation({
    mutationFn: (sent: Sent) => ask(endpoint, sent),
    onSuccess: () => Promise.all(shownBy.map(({ url }) => queries.invalidateQueries({ queryKey: [url] }))),
  });
}
