import glyphs from '@expo/vector-icons/build/vendor/react-native-vector-icons/glyphmaps/MaterialCommunityIcons.json';
import { StyleSheet, Text } from 'react-native';
import '#/device/iconFont';
import { COLOR_TEXT_BLACK } from './colors';

export type IconName = keyof typeof glyphs;

interface Props {
  name: IconName;
  size?: number;
  color?: string;
}

/** A drawn sign beside a text, or in a button that has a label of its own. Screen readers pass over it. */
export const Icon = ({ name, size = 24, color = COLOR_TEXT_BLACK }: Props) => (
  <Text aria-hidden selectable={false} allowFontScaling={false} style={[styles.icon, { fontSize: size, color }]}>
    {String.fromCodePoint(glyphs[name])}
  </Text>
);

const styles = StyleSheet.create({ icon: { fontFamily: 'Material Design Icons', fontWeight: 'normal' } });
