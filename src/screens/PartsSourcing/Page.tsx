/*
 * Scrolls its children and keeps the footer below the scrolling part, so the buttons stay in place
 * on a long page. Without a footer no bar is drawn.
 */
import type { PropsWithChildren, ReactNode } from 'react';
import { RefreshControl, ScrollView, View } from 'react-native';
import { renew } from '#/api/queries';
import { COLOR_PRIMARY } from '#/components/basics/colors';
import { CONTENT_SPACING, sharedStyles } from '#/components/basics/styles';
import { usePull } from '#/components/lists/usePull';
import { Footer } from '#/components/page/Footer';

/** A page about wanted parts, over its buttons. Pulled down, it asks how the bids stand now. */
export function Page({ footer, children }: PropsWithChildren<{ footer?: ReactNode }>) {
  // Spread onto RefreshControl below, so it must carry the props that show and start a refresh.
  const pull = usePull(() => renew('bid'));
  return (
    <View style={sharedStyles.mainContainer}>
      <ScrollView
        refreshControl={<RefreshControl colors={[COLOR_PRIMARY]} {...pull} />}
        contentContainerStyle={{ padding: CONTENT_SPACING, gap: 1.5 * CONTENT_SPACING }}
      >
        {children}
      </ScrollView>
      {footer && <Footer>{footer}</Footer>}
    </View>
  );
}
