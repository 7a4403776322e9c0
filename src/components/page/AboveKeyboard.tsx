import { useHeaderHeight } from '@react-navigation/elements';
import type { PropsWithChildren } from 'react';
import { KeyboardAvoidingView } from 'react-native';
import { useSafeAreaFrame } from 'react-native-safe-area-context';
import { sharedStyles } from '#/components/basics/styles';

/** The rest of a page, which ends where the keyboard begins. */
export function AboveKeyboard({ children }: PropsWithChildren) {
  const headerHeight = useHeaderHeight();
  // Without a network the whole app stands lower.
  const { y } = useSafeAreaFrame();
  return (
    <KeyboardAvoidingView
      behavior="padding"
      keyboardVerticalOffset={headerHeight + y}
      style={[sharedStyles.flex, sharedStyles.bgWhite]}
    >
      {children}
    </KeyboardAvoidingView>
  );
}
