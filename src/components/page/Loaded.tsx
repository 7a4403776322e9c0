import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { isRefusal, type Reading } from '#/api/calls';
import { Loader } from '#/components/basics/Loader';
import { useTexts } from '#/i18n/texts';
import { Failed, Notice } from './Notice';

interface Props<Data> {
  from: Reading<Data>;
  /** What holds the place until the first answer. */
  waiting?: ReactNode;
  /** A piece among others: a failure takes one line, and none when there is something to show. */
  slim?: boolean;
  /** Of the word about a failure, where the content needs no distance from the edges. */
  noticeStyle?: StyleProp<ViewStyle>;
  /** Stands there when the back end declines to answer, where that says something. */
  refused?: ReactNode;
  /** What can be done without the answer, below the word that it couldn't be read. */
  without?: ReactNode;
  /** Stands there when the answer has nothing to show, or nothing was asked. A page says by itself that it isn't there. */
  empty?: ReactNode;
  children: (data: Data) => ReactNode;
}

const notThere = { en: 'This could not be found', bn: 'এটি খুঁজে পাওয়া যায়নি' };

/** What was read, or why it isn't there yet. A later failure takes nothing away. For rows there is `LoadedList`. */
export function Loaded<Data>({ from, waiting = <Loader />, slim, noticeStyle, children, ...instead }: Props<Data>) {
  const { t } = useTexts();
  const { data, error, isFetching, refetch } = from;
  const { refused, without, empty } = instead;
  const isKnown = data !== undefined;
  const nothing =
    empty === undefined && !slim && !error ? (
      <Notice text={t(notThere)} action={t('ui:tryAgain')} isBusy={isFetching} onPress={refetch} />
    ) : (
      empty
    );
  if (!isKnown && isFetching) return waiting;
  if (!isKnown && refused && isRefusal(error)) return refused;
  return (
    <>
      {!!error && !(slim && isKnown) && (
        <Failed slim={slim || isKnown} error={error} isBusy={isFetching} style={noticeStyle} onRetry={refetch} />
      )}
      {isKnown ? children(data) || nothing : error ? without : empty}
    </>
  );
}
