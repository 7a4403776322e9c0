import { View } from 'react-native';
import { COLOR_RED } from './colors';
import { Icon } from './Icon';

const SIZE = 44;

/** A pin for a map. Its tip is in the middle, where markers have their place. */
export const Pin = ({ color = COLOR_RED }: { color?: string }) => (
  <View style={{ paddingBottom: (SIZE * 5) / 6 }}>
    <Icon name="map-marker" size={SIZE} color={color} />
  </View>
);
