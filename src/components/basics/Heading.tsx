import type { TextProps } from 'react-native';
import { sharedStyles } from './styles';
import { Text } from './Text';

/** Over a part of a page, or the page itself in a larger style. Without words it only keeps its room. */
export const Heading = ({ style, ...text }: TextProps) => (
  <Text role={text.children ? 'heading' : undefined} style={[sharedStyles.largeBoldText, style]} {...text} />
);
