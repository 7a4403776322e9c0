import type { PropsWithChildren, ReactNode, Ref } from 'react';
import { StyleSheet, View, type ScrollView, type ScrollViewProps } from 'react-native';
import { CONTENT_SPACING, sharedStyles } from '#/components/basics/styles';
import { useUnfinished } from '#/navigation';
import { AboveKeyboard } from './AboveKeyboard';
import { Footer } from './Footer';
import { Scroller } from './Scroller';

interface Props extends PropsWithChildren, Pick<ScrollViewProps, 'refreshControl'> {
  ref?: Ref<ScrollView>;
  footer?: ReactNode;
  /** Stays in sight over the footer. */
  badge?: ReactNode;
  /** What is being sent can't be changed any more. */
  isFrozen?: boolean;
  /** The content has all of the page and doesn't scroll: a map, say. */
  fills?: boolean;
  /** There are answers to lose: whoever goes back is asked first. */
  isBegun?: boolean;
}

/** Fields that scroll, over a footer with the buttons. Neither the field in use nor the footer goes under the keyboard. */
export function FormPage({ ref, footer, badge, isFrozen, fills, isBegun, refreshControl, children }: Props) {
  useUnfinished();
  const frozen = isFrozen && ({ pointerEvents: 'none' } as const);
  return (
    <AboveKeyboard isBegun={isBegun && !isFrozen}>
      {fills ? (
        <View style={[sharedStyles.flex, frozen]}>{children}</View>
      ) : (
        <Scroller ref={ref} refreshControl={refreshControl} contentContainerStyle={[styles.content, frozen]}>
          {children}
        </Scroller>
      )}
      {badge && <View style={styles.badge}>{badge}</View>}
      {footer && <Footer>{footer}</Footer>}
    </AboveKeyboard>
  );
}

const styles = StyleSheet.create({
  badge: { alignSelf: 'flex-end', paddingHorizontal: CONTENT_SPACING, paddingVertical: CONTENT_SPACING / 2 },
  content: { flexGrow: 1, padding: CONTENT_SPACING, gap: 1.5 * CONTENT_SPACING },
});
