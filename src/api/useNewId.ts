import { useRef } from 'react';
import { ask, isRefusal } from './calls';
import type { Endpoint } from './endpoints';

/**
 * The id under which something new is saved: none, unless it stands on its list already, because the answer to an earlier
 * press was lost. Then that one is changed, and no second one made.
 */
export function useNewId<Sent extends object, Data extends object>(
  list: Endpoint<Sent, Data>,
  question: Sent,
  rowsOf: (data: Data) => { Id?: number }[] | null | undefined,
) {
  const before = useRef<(number | undefined)[]>(undefined);

  async function read() {
    try {
      return (rowsOf(await ask(list, question)) ?? []).map(({ Id }) => Id);
    } catch (error) {
      if (isRefusal(error)) return [];
      throw error;
    }
  }
  return async () => {
    const ids = await read();
    const known = (before.current ??= ids);
    return ids.find((id) => !known.includes(id));
  };
}
