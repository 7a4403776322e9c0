import type { PropsWithChildren } from 'react';
import { View } from 'react-native';
import { sharedStyles } from '#/components/basics/styles';
import { isStrayTap } from './taps';

/** Keeps the second tap of a double tap from the buttons of the next screen. */
export const TapGuard = ({ children }: PropsWithChildren) => (
  <View
    style={sharedStyles.flex}
    onStartShouldSetResponderCapture={({ nativeEvent: { pageX, pageY, timestamp } }) =>
      isStrayTap(pageX, pageY, timestamp)
    }
  >
    {children}
  </View>
);
