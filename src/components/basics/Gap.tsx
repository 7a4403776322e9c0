import { View } from 'react-native';
import { CONTENT_SPACING } from './styles';

/** Separates the rows of a list, and is measured with them: the content's own `gap` would put its sums out. */
export const Gap = ({ size = CONTENT_SPACING }: { size?: number }) => <View style={{ width: size, height: size }} />;
