import { hashKey } from '@tanstack/react-query';
import { useRef } from 'react';
import { newId } from '#/device/newId';

/** Names an order by what was decided: pressed for again it keeps its key, by which the back end knows it. */
export function useOrderKey() {
  const named = useRef({ decided: '', orderKey: '' });
  return {
    keyOf(decisions: unknown) {
      const decided = hashKey([decisions]);
      if (named.current.decided !== decided) named.current = { decided, orderKey: newId() };
      return named.current.orderKey;
    },
    /** The next one is another, however equal. */
    forget: () => void (named.current = { decided: '', orderKey: '' }),
  };
}
