import { hashKey, type InfiniteData } from '@tanstack/react-query';
import { useId, useRef } from 'react';
import { useAuth } from '#/state/session';
import { isRefusal, readNow } from './calls';
import type { Endpoint } from './endpoints';
import { queries } from './queries';

/** What a list said when a screen last read it, whole or its first page. */
const lastAnswer = <Sent extends object, Data extends object>({ url }: Endpoint<Sent, Data>, question: Sent) =>
  queries.getQueryData<Data>([url, question]) ??
  queries.getQueryData<InfiniteData<{ data: Data }>>([url, 'pages', question])?.pages[0]?.data;

/** Something that may stand on its list already, though nobody has heard so. */
interface Lost {
  sent: unknown;
  /** What stood there before. */
  known: (number | undefined)[];
  /** The form from which it came. */
  form: string;
}

/** By their lists. They outlive their forms: whoever has closed one enters the same again. */
const lost = new Map<string, Lost[]>();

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
  const phone = useAuth(({ userInfo }) => userInfo?.Phone);
  const key = hashKey([phone, list.url, question]);
  const form = useId();
  const known = useRef<Lost['known']>(undefined);
  const idsOf = (data: Data | undefined) => ((data && rowsOf(data)) ?? []).map(({ Id }) => Id);

  /** In its own form what was lost may have been corrected since. From another one it is only the very same. */
  async function find(wanted: New) {
    const open = lost.get(key);
    if (!open?.length) return undefined;
    for (const row of rowsOf(await readNow(list, question)) ?? [])
      for (const one of open) {
        if (one.known.includes(row.Id) || !(await isSame(row, one.sent as New))) continue;
        if (one.form === form || (await isSame(row, wanted))) return { row, one };
      }
    return undefined;
  }
  return async <Answer>(sent: New, save: (id: number | undefined, row?: Row) => Promise<Answer>) => {
    known.current ??= idsOf(lastAnswer(list, question));
    const found = await find(sent);
    try {
      const answer = await save(found?.row.Id, found?.row);
      const open = lost.get(key)?.filter((one) => one !== found?.one && one.form !== form);
      if (open) lost.set(key, open);
      return answer;
    } catch (error) {
      if (!isRefusal(error)) lost.set(key, [...(lost.get(key) ?? []), { sent, known: known.current, form }]);
      throw error;
    }
  };
}
