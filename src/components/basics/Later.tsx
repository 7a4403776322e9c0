import { useDeferredValue, type PropsWithChildren } from 'react';

interface Props extends PropsWithChildren {
  /** No press waits for an answer. */
  isDue?: boolean;
}

/** Comes in the picture after the one that answers the press. */
export const Later = ({ isDue = false, children }: Props) => useDeferredValue(true, isDue) && children;
