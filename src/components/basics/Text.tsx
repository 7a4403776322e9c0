import { Text as PlainText, type TextProps } from 'react-native';
import { sharedStyles } from './styles';

/** Every text on a screen: in the display font, at the default size unless its style says otherwise. */
export function Text({ style, ...rest }: TextProps) {
  return <PlainText style={[sharedStyles.defaultText, style]} {...rest} />;
}
