import { useHeaderHeight } from '@react-navigation/elements';
import type { PropsWithChildren, ReactNode } from 'react';
import { KeyboardAvoidingView, ScrollView, type ScrollViewProps } from 'react-native';
import { Footer } from './Footer';
import { CONTENT_SPACING, sharedStyles } from './styles';

type Props = PropsWithChildren<{ footer: ReactNode } & Pick<ScrollViewProps, 'refreshControl'>>;

/** Fields that scroll, over a footer with the buttons. Neither the field in use nor the footer goes under the keyboard. */
export function FormPage({ footer, refreshControl, children }: Props) {
  const headerHeight = useHeaderHeight();
  return (
    <KeyboardAvoidingView
      behavior="padding"
      keyboardVerticalOffset={headerHeight}
      style={[sharedStyles.flex, sharedStyles.bgWhite]}
    >
      <ScrollView
        keyboardShouldPersistTaps="handled"
        refreshControl={refreshControl}
        contentContainerStyle={{ padding: CONTENT_SPACING, gap: 1.5 * CONTENT_SPACING }}
      >
        {children}
      </ScrollView>
      <Footer>{footer}</Footer>
    </KeyboardAvoidingView>
  );
}
