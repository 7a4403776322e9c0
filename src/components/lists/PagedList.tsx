import { memo, useEffect, useState, type ReactElement } from 'react';
import { ActivityIndicator, FlatList, View, type CellRendererProps } from 'react-native';
import type { usePages } from '#/api/calls';
import { COLOR_PRIMARY } from '#/components/basics/colors';
import type { IconName } from '#/components/basics/Icon';
import { Loader } from '#/components/basics/Loader';
import { CONTENT_SPACING } from '#/components/basics/styles';
import { Failed, Notice } from '#/components/page/Notice';
import { usePull } from './usePull';

interface Props<Row> {
  pages: Pick<
    ReturnType<typeof usePages>,
    | 'error'
    | 'isLoading'
    | 'isFetching'
    | 'isFetchingNextPage'
    | 'isRefetching'
    | 'isFetchNextPageError'
    | 'isRefetchError'
    | 'hasNextPage'
  > & {
    rows: Row[];
    refetch: () => Promise<unknown>;
    fetchNextPage: () => unknown;
  };
  /** Two rows never share one; the place will do where rows have no other. */
  keyOf: (row: Row, place: number) => string | number;
  /** What is said when there is nothing to list. */
  empty: string;
  emptyIcon?: IconName;
  header?: ReactElement;
  /** What holds the place of the first rows until they are there. */
  waiting?: ReactElement;
  /** What a pull does in place of reading the same again. */
  onPull?: () => Promise<unknown> | undefined;
  children: (row: Row, place: number) => ReactElement;
}

/** A paged list with its loading, empty and failed states; a pull reads it again, its end reads on. */
export function PagedList<Row>({
  pages,
  keyOf,
  empty,
  emptyIcon,
  header,
  waiting = <Loader />,
  onPull = pages.refetch,
  children,
}: Props<Row>) {
  const { error, isFetching, isFetchNextPageError, hasNextPage, fetchNextPage } = pages;
  // A row that has moved on to the next page meanwhile comes a second time.
  const rows = [...new Map(pages.rows.map((row, place) => [keyOf(row, place), row])).values()];
  const count = rows.length;

  // The end may be reached while the list is being read anew. It reads on when that is done.
  const [endSeenAt, setEndSeenAt] = useState(0);
  const readsOn = endSeenAt === count && hasNextPage && !isFetching && !isFetchNextPageError;
  useEffect(() => {
    if (readsOn) void fetchNextPage();
  }, [readsOn, fetchNextPage]);

  const pull = usePull(async () => {
    setEndSeenAt(0);
    await onPull();
  });

  const failed = isFetching ? <Loader /> : <Failed slim={count > 0} error={error} onRetry={pages.refetch} />;
  const isOutdated = count > 0 && pages.isRefetchError;
  const isWaiting = pages.isLoading || pages.isFetchingNextPage;
  const nothing = isWaiting ? waiting : error ? failed : <Notice icon={emptyIcon} text={empty} />;
  return (
    <FlatList
      data={rows}
      keyExtractor={(row, place) => String(keyOf(row, place))}
      renderItem={({ item, index }) => <ListRow row={item} place={index} draw={children} />}
      ListHeaderComponent={
        header || isOutdated ? (
          <View style={{ gap: CONTENT_SPACING }}>
            {header}
            {isOutdated && failed}
          </View>
        ) : null
      }
      ListEmptyComponent={nothing}
      ListFooterComponent={
        pages.isFetchingNextPage ? (
          <ActivityIndicator color={COLOR_PRIMARY} />
        ) : isFetchNextPageError ? (
          <Failed slim error={error} onRetry={fetchNextPage} />
        ) : null
      }
      onEndReached={() => setEndSeenAt(count)}
      // Three screens either way: what is further off only costs time.
      CellRendererComponent={Cell}
      windowSize={7}
      contentContainerStyle={{ padding: CONTENT_SPACING, gap: CONTENT_SPACING }}
      {...pull}
    />
  );
}

/** A browser gives the rows of a covered screen no height. They keep the one they had, or the list comes back empty. */
const Cell = ({ onLayout, ...cell }: CellRendererProps<unknown>) => (
  <View {...cell} onLayout={(event) => event.nativeEvent.layout.height && onLayout?.(event)} />
);

interface RowProps<Row> {
  row: Row;
  place: number;
  draw: (row: Row, place: number) => ReactElement;
}

/** Rows that are there already are not drawn again when further ones come. */
const ListRow = memo(function ListRow({ row, place, draw }: RowProps<unknown>) {
  return draw(row, place);
}) as unknown as <Row>(props: RowProps<Row>) => ReactElement;
