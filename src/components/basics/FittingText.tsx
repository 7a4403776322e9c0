import type { TextProps } from 'react-native';
import { Text } from './Text';

/** One line that is never broken or cut, such as an amount: what doesn't fit is written smaller. */
export const FittingText = (props: TextProps) => <Text numberOfLines={1} adjustsFontSizeToFit {...props} />;
