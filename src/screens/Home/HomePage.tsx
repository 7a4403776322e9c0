import type { PropsWithChildren } from 'react';
import { RefreshControl, ScrollView } from 'react-native';
import { queries } from '#/api/queries';
import { COLOR_PRIMARY } from '#/components/basics/colors';
import { CONTENT_SPACING, sharedStyles } from '#/components/basics/styles';
import { usePull } from '#/components/lists/usePull';

/** What scrolls between a home's top and its bar. Pulled down, it reads everything in sight again. */
export function HomePage({ children }: PropsWithChildren) {
  const pull = usePull(() => queries.refetchQueries({ type: 'active' }));
  return (
    <ScrollView
      refreshControl={<RefreshControl colors={[COLOR_PRIMARY]} {...pull} />}
      style={sharedStyles.bgGray}
      contentContainerStyle={{ gap: CONTENT_SPACING, paddingBottom: 2 * CONTENT_SPACING }}
    >
      {children}
    </ScrollView>
  );
}
