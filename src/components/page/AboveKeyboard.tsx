import { useHeaderHeight } from '@react-navigation/elements';
import type { PropsWithChildren } from 'react';
import { KeyboardAvoidingView } from 'react-native';
import { useSafeAreaFrame } from 'react-native-safe-area-context';
import { sharedStyles } from '#/components/basics/styles';
import { LeaveQuestion } from './useLeaveQuestion';

interface Props extends PropsWithChildren {
  /** There are answers to lose: whoever goes back is asked first. */
  isBegun?: boolean;
}

/** The rest of a page, which ends where the keyboard begins. */
export function AboveKeyboard({ isBegun, children }: Props) {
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
      {isBegun !== undefined && <LeaveQuestion isBegun={isBegun} />}
    </KeyboardAvoidingView>
  );
}
