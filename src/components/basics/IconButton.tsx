import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { useWaiting } from '#/device/waiting';
import { COLOR_PRIMARY } from './colors';
import { Icon, type IconName } from './Icon';
import { RADIUS } from './styles';
import { Touchable, type TouchableProps } from './Touchable';

interface Props extends TouchableProps {
  icon: IconName;
  /** What it does, in words for those who can't see the icon. */
  label: string;
  color?: string;
  /** Of the icon; a thumb always has the same room. */
  size?: number;
  /** The colour of a disc that sets the icon off from what lies behind it. */
  disc?: string;
  /** Shows a spinner and takes no press. */
  isLoading?: boolean;
}

/** A button without a text. Its children lie over the icon. */
export function IconButton({ icon, label, color, size, disc, isLoading, disabled, style, children, ...rest }: Props) {
  const waiting = useWaiting(isLoading, !!disabled);
  return (
    <Touchable aria-label={label} aria-busy={isLoading} style={[styles.button, style]} {...rest} {...waiting}>
      {isLoading ? (
        <ActivityIndicator color={COLOR_PRIMARY} />
      ) : (
        <View style={disc && [styles.disc, { backgroundColor: disc }]}>
          <Icon name={icon} size={size ?? (disc ? 20 : 24)} color={color} />
        </View>
      )}
      {children}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  button: { width: 48, height: 48, alignItems: 'center', justifyContent: 'center' },
  disc: { padding: 7, borderRadius: RADIUS.round },
});
