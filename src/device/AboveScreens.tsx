import { Fragment, type PropsWithChildren } from 'react';
import { Platform } from 'react-native';
import { FullWindowOverlay } from 'react-native-screens';

const OverTheWindow = ({ children }: PropsWithChildren) => (
  <FullWindowOverlay unstable_accessibilityContainerViewIsModal={false}>{children}</FullWindowOverlay>
);

/** An iPhone lays some screens over the app itself: what stands in here lies over those, too. */
export const AboveScreens = Platform.OS === 'ios' ? OverTheWindow : Fragment;
