import type { InfiniteData } from '@tanstack/react-query';
import { useRef } from 'react';
import { isRefusal, readNow } from './calls';
import type { Endpoint } from './endpoints';
import { queries } from './queries';

/** What a list said when a screen last read it, whole or its first page. */
const lastAnswer = <Sent extends object, Data extends object>({ url }: Endpoint<Sent, Data>, question: Sent) =>
  queries.getQueryData<Data>([url, question]) ??
  queries.getQueryData<InfiniteData<{ data: Data }>>([url, 'pages', question])?.pages[0]?.data;

/**
 * Saves something new: under no id, unless it stands on its list already, because the answer to an earlier press was
 * lost. Then that one is changed, and no second one made. Its own is only what has come since and equals what was sent.
 */
export function useNewId<Sent extends object, Data extends object, Row extends { Id?: number }, New>(
  list: Endpoint<Sent, Data>,
  question: Sent,
  rowsOf: (data: Data) => Row[] | null | undefined,
  isSame: (row: Row, sent: New) => boolean | Promise<boolean>,
) {
  const known = useRef<(number | undefined)[]>(undefined);
  const lost = useRef<New[]>([]);
  const idsOf = (data: Data | undefined) => ((data && rowsOf(data)) ?? []).map(({ Id }) => Id);

  async function find() {
    for (const row of rowsOf(await readNow(list, question)) ?? []) {
      if (known.current?.includes(row.Id)) continue;
      for (const sent of lost.current) if (await isSame(row, sent)) return row;
    }
    return undefined;
  }
  return async <Answer>(sent: New, save: (id: number | undefined, row?: Row) => Promise<Answer>) => {
    known.current ??= idsOf(lastAnswer(list, question));
    const row = lost.current.length ? await find() : undefined;
    try {
      return await save(row?.Id, row);
    } catch (error) {
      if (!isRefusal(error)) lost.current.push(sent);
      throw error;
    }
  };
}
