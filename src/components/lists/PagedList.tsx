import type { ReactElement } from 'react';
import { ActivityIndicator, FlatList } from 'react-native';
import type { usePages } from '#/api/calls';
import { COLOR_PRIMARY } from '#/components/basics/colors';
import type { IconName } from '#/components/basics/Icon';
import { Loader } from '#/components/basics/Loader';
import { CONTENT_SPACING } from '#/components/basics/styles';
import { Failed, Notice } from '#/components/page/Notice';

interface Props<Row> {
  pages: Pick<
    ReturnType<typeof usePages>,
    'isLoading' | 'isError' | 'isFetchingNextPage' | 'hasNextPage' | 'isRefetching'
  > & {
    rows: Row[];
    refetch: () => unknown;
    fetchNextPage: () => unknown;
  };
  keyOf: (row: Row, place: number) => string | number;
  /** What is said when there is nothing to list. */
  empty: string;
  emptyIcon?: IconName;
  header?: ReactElement;
  children: (row: Row, place: number) => ReactElement;
}

/** A paged list with its loading, empty and failed states; a pull reads it again, its end reads on. */
export function PagedList<Row>({ pages, keyOf, empty, emptyIcon, header, children }: Props<Row>) {
  const failed = pages.isError && !pages.rows.length;
  const nothing = pages.isLoading ? (
    <Loader />
  ) : failed ? (
    <Failed onRetry={pages.refetch} />
  ) : (
    <Notice icon={emptyIcon} text={empty} />
  );
  const end = pages.isFetchingNextPage ? (
    <ActivityIndicator color={COLOR_PRIMARY} />
  ) : pages.isError && !failed ? (
    <Failed onRetry={pages.fetchNextPage} />
  ) : null;
  return (
    <FlatList
      data={pages.rows}
      keyExtractor={(row, place) => String(keyOf(row, place))}
      renderItem={({ item, index }) => children(item, index)}
      ListHeaderComponent={header}
      ListEmptyComponent={nothing}
      ListFooterComponent={end}
      onEndReached={() => pages.hasNextPage && !pages.isError && pages.fetchNextPage()}
      refreshing={pages.isRefetching && !pages.isFetchingNextPage}
      onRefresh={pages.refetch}
      contentContainerStyle={{ padding: CONTENT_SPACING, gap: CONTENT_SPACING }}
    />
  );
}
