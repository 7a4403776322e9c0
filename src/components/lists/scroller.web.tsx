import { ScrollView, type ScrollViewProps } from 'react-native';

/** In a browser a list that is covered by now says that it is at its top. Believed, it would come back empty. */
export const renderScroller = ({ onScroll, ...props }: ScrollViewProps) => (
  <ScrollView {...props} onScroll={(event) => event.nativeEvent.layoutMeasurement.height && onScroll?.(event)} />
);
