import { View, type TextProps } from 'react-native';
import { COLOR_PRIMARY } from './colors';
import { Icon, type IconName } from './Icon';
import { CONTENT_SPACING, sharedStyles } from './styles';
import { Text } from './Text';

/** One of several things that are promised or agreed, with a tick before it. */
export const CheckedText = ({ icon = 'check-circle', style, ...text }: TextProps & { icon?: IconName }) => (
  <View style={{ flexDirection: 'row', gap: CONTENT_SPACING / 2 }}>
    <Icon name={icon} size={20} color={COLOR_PRIMARY} />
    <Text style={[sharedStyles.flex, style]} {...text} />
  </View>
);
