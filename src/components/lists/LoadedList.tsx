import { memo, useEffect, useRef, useState, type ReactElement, type ReactNode, type Ref } from 'react';
import { ActivityIndicator, FlatList, View, type FlatListProps } from 'react-native';
import type { Reading } from '#/api/calls';
import { COLOR_PRIMARY } from '#/components/basics/colors';
import { Gap } from '#/components/basics/Gap';
import { Loader, loading } from '#/components/basics/Loader';
import { CONTENT_SPACING } from '#/components/basics/styles';
import { Failed } from '#/components/page/Notice';
import '#/device/unhurried';
import { useTexts } from '#/i18n/texts';
import { usePull } from './usePull';

interface Pages extends Reading {
  isFetchingNextPage?: boolean;
  isFetchNextPageError?: boolean;
  hasNextPage?: boolean;
  fetchNextPage?: () => unknown;
}

interface Props<Row> extends Pick<
  FlatListProps<Row>,
  | 'style'
  | 'contentContainerStyle'
  | 'initialNumToRender'
  | 'maxToRenderPerBatch'
  | 'windowSize'
  | 'keyboardDismissMode'
> {
  ref?: Ref<FlatList<Row>>;
  /** What brings the rows: `useRead` all at once, `usePages` page by page. */
  from: Pages;
  rows: Row[];
  /** Two rows never share one; the place will do where rows have no other. */
  keyOf: (row: Row, index: number) => string | number;
  /** What stands there when there is nothing to list. */
  empty: ReactNode;
  header?: ReactElement;
  footer?: ReactElement;
  /** What holds the place of the first rows until they are there. */
  waiting?: ReactNode;
  /** Between the rows, the header and the footer. */
  gap?: number;
  /** How much of a list that is wider than the screen is in sight: there stands what is said of it. */
  inSight?: number;
  /** What a pull does in place of reading the same again. */
  onPull?: () => unknown;
  children: (row: Row, index: number) => ReactElement;
}

/** A list with its loading, failed, outdated and empty states; a pull reads it again, its end reads on. */
export function LoadedList<Row>({
  from,
  rows: read,
  keyOf,
  empty,
  header,
  footer,
  waiting = <Loader />,
  gap = CONTENT_SPACING,
  inSight: width,
  onPull = from.refetch,
  contentContainerStyle,
  children,
  ...list
}: Props<Row>) {
  const { t } = useTexts();
  const { data, error, isFetching, isFetchingNextPage, isFetchNextPageError, hasNextPage, fetchNextPage } = from;
  // A row that has moved on to the next page meanwhile comes a second time.
  const rows = [...new Map(read.map((row, index) => [keyOf(row, index), row])).values()];
  const count = rows.length;

  // The end may be reached while the list is being read anew. It reads on when that is done.
  const [endSeenAt, setEndSeenAt] = useState(0);
  // The end is told only to whoever moves. Whoever was there before its rows were drawn sees the last one come.
  const last = useRef(0);
  useEffect(() => void (last.current = count - 1), [count]);
  const [noteInSight] = useState(() => ({ viewableItems }: { viewableItems: { index: number | null }[] }) => {
    if (viewableItems.at(-1)?.index === last.current) setEndSeenAt(last.current + 1);
  });
  const readsOn = endSeenAt === count && hasNextPage && !isFetching && !isFetchNextPageError;
  useEffect(() => {
    if (readsOn) void fetchNextPage?.();
  }, [readsOn, fetchNextPage]);

  const pull = usePull(async () => {
    setEndSeenAt(0);
    await onPull();
  });

  const isKnown = data !== undefined;
  const failed = !!error && !isFetchNextPageError && (
    <Failed slim={isKnown} error={error} isBusy={isFetching} onRetry={from.refetch} />
  );
  const isWaiting = (!isKnown && isFetching) || isFetchingNextPage;
  const more = isFetchingNextPage ? (
    <ActivityIndicator aria-label={t(loading)} color={COLOR_PRIMARY} />
  ) : isFetchNextPageError ? (
    <Failed slim error={error} onRetry={() => fetchNextPage?.()} />
  ) : null;
  const end = more ? <View style={{ width }}>{more}</View> : footer;
  return (
    <FlatList
      data={rows}
      keyExtractor={(row, index) => String(keyOf(row, index))}
      renderItem={({ item, index }) => <ListRow row={item} index={index} draw={children} />}
      ListHeaderComponent={
        header || (isKnown && failed) ? (
          <View style={{ gap: CONTENT_SPACING, paddingBottom: gap }}>
            {header}
            {isKnown && failed && <View style={{ width }}>{failed}</View>}
          </View>
        ) : null
      }
      ListEmptyComponent={<View style={{ width }}>{isWaiting ? waiting : (!isKnown && failed) || empty}</View>}
      ListFooterComponent={end ? <View style={{ paddingTop: gap }}>{end}</View> : null}
      ItemSeparatorComponent={<Gap size={gap} />}
      onEndReached={() => setEndSeenAt(count)}
      onViewableItemsChanged={noteInSight}
      // A row can be pressed at once, also while a field above it is in use.
      keyboardShouldPersistTaps="handled"
      // Three screens either way: what is further off only costs time.
      windowSize={7}
      // Few at a time, or a fast thumb stutters over them.
      maxToRenderPerBatch={2}
      contentContainerStyle={[{ padding: CONTENT_SPACING }, contentContainerStyle]}
      {...list}
      {...pull}
    />
  );
}

interface RowProps<Row> {
  row: Row;
  index: number;
  draw: (row: Row, index: number) => ReactElement;
}

/** Rows that are there already are not drawn again when further ones come. */
const ListRow = memo(function ListRow({ row, index, draw }: RowProps<unknown>) {
  return draw(row, index);
}) as unknown as <Row>(props: RowProps<Row>) => ReactElement;
