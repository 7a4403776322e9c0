import { useHeaderHeight } from '@react-navigation/elements';
import { useEffect, useRef, type PropsWithChildren, type ReactNode } from 'react';
import { KeyboardAvoidingView, ScrollView, StyleSheet, type ScrollViewProps } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { CONTENT_SPACING, sharedStyles } from '#/components/basics/styles';
import { Footer } from './Footer';
import { FollowContext, type Follow } from './Opened';

interface Props extends PropsWithChildren, Pick<ScrollViewProps, 'refreshControl'> {
  footer?: ReactNode;
  /** What is being sent can't be changed any more. */
  isFrozen?: boolean;
}

/** Fields that scroll, over a footer with the buttons. Neither the field in use nor the footer goes under the keyboard. */
export function FormPage({ footer, isFrozen, refreshControl, children }: Props) {
  const headerHeight = useHeaderHeight();
  const { bottom } = useSafeAreaInsets();
  const scroller = useRef<ScrollView>(null);
  const sight = useRef({ top: 0, height: 0 });

  const follow = useRef<Follow>(null);
  useEffect(() => {
    follow.current = ({ y, height }) => {
      const { top, height: room } = sight.current;
      const end = y + height + CONTENT_SPACING;
      // Of what is taller than the page the beginning shows.
      if (end > top + room) scroller.current?.scrollTo({ y: Math.min(y, end - room) });
    };
  }, []);

  return (
    <KeyboardAvoidingView
      behavior="padding"
      keyboardVerticalOffset={headerHeight}
      style={[sharedStyles.flex, sharedStyles.bgWhite]}
    >
      <ScrollView
        ref={scroller}
        scrollEventThrottle={100}
        onScroll={({ nativeEvent }) => void (sight.current.top = nativeEvent.contentOffset.y)}
        onLayout={({ nativeEvent }) => void (sight.current.height = nativeEvent.layout.height)}
        keyboardShouldPersistTaps="handled"
        refreshControl={refreshControl}
        contentContainerStyle={[
          styles.content,
          !footer && { paddingBottom: CONTENT_SPACING + bottom },
          isFrozen && { pointerEvents: 'none' },
        ]}
      >
        <FollowContext value={follow}>{children}</FollowContext>
      </ScrollView>
      {footer && <Footer>{footer}</Footer>}
    </KeyboardAvoidingView>
  );
}

const styles = StyleSheet.create({
  content: { flexGrow: 1, padding: CONTENT_SPACING, gap: 1.5 * CONTENT_SPACING },
});
