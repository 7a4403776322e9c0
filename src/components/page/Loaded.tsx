import type { ReactNode } from 'react';
import type { Reading } from '#/api/calls';
import { Loader } from '#/components/basics/Loader';
import { Failed } from './Notice';

interface Props<Data> {
  from: Reading<Data>;
  /** What holds the place until the first answer. */
  waiting?: ReactNode;
  /** A piece among others: a failure takes one line, and none when there is something to show. */
  slim?: boolean;
  /** Stands there when the answer has nothing to show, or nothing was asked. */
  empty?: ReactNode;
  children: (data: Data) => ReactNode;
}

/** What was read, or why it isn't there yet. A later failure takes nothing away. For rows there is `LoadedList`. */
export function Loaded<Data>({ from, waiting = <Loader />, slim, empty, children }: Props<Data>) {
  const { data, error, isFetching, refetch } = from;
  const failed = !!error && (
    <Failed slim={slim || data !== undefined} error={error} isBusy={isFetching} onRetry={refetch} />
  );
  if (data === undefined) return isFetching ? waiting : failed || empty;
  return (
    <>
      {!slim && failed}
      {children(data) || empty}
    </>
  );
}
