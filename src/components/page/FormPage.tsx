import { useHeaderHeight } from '@react-navigation/elements';
import type { PropsWithChildren, ReactNode } from 'react';
import { KeyboardAvoidingView, ScrollView, StyleSheet, type ScrollViewProps } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { CONTENT_SPACING, sharedStyles } from '#/components/basics/styles';
import { Footer } from './Footer';

interface Props extends PropsWithChildren, Pick<ScrollViewProps, 'refreshControl'> {
  footer?: ReactNode;
  /** What is being sent can't be changed any more. */
  isFrozen?: boolean;
}

/** Fields that scroll, over a footer with the buttons. Neither the field in use nor the footer goes under the keyboard. */
export function FormPage({ footer, isFrozen, refreshControl, children }: Props) {
  const headerHeight = useHeaderHeight();
  const { bottom } = useSafeAreaInsets();
  return (
    <KeyboardAvoidingView
      behavior="padding"
      keyboardVerticalOffset={headerHeight}
      style={[sharedStyles.flex, sharedStyles.bgWhite]}
    >
      <ScrollView
        keyboardShouldPersistTaps="handled"
        refreshControl={refreshControl}
        contentContainerStyle={[
          styles.content,
          !footer && { paddingBottom: CONTENT_SPACING + bottom },
          isFrozen && { pointerEvents: 'none' },
        ]}
      >
        {children}
      </ScrollView>
      {footer && <Footer>{footer}</Footer>}
    </KeyboardAvoidingView>
  );
}

const styles = StyleSheet.create({
  content: { flexGrow: 1, padding: CONTENT_SPACING, gap: 1.5 * CONTENT_SPACING },
});
