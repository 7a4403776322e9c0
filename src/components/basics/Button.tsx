import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { useWaiting } from '#/device/waiting';
import * as color from './colors';
import { Icon, type IconName } from './Icon';
import { CONTENT_SPACING, RADIUS, sharedStyles } from './styles';
import { Text } from './Text';
import { Touchable } from './Touchable';

interface Props {
  text: string;
  /** What it belongs to, for those who hear it, where other rows have the same button. */
  of?: string;
  onPress?: () => void;
  disabled?: boolean;
  /** Shows a spinner and takes no press. */
  isLoading?: boolean;
  icon?: IconName;
  showPrevIcon?: boolean;
  showNextIcon?: boolean;
}

/** The main step of a screen. `lookDisabled` keeps it pressable, so that a press can say what is missing. */
export function PositiveButton({ lookDisabled, ...props }: Props & { lookDisabled?: boolean }) {
  const off = props.disabled || lookDisabled;
  return (
    <Button
      {...props}
      ink={off ? color.COLOR_TEXT_SUB : color.COLOR_WHITE}
      fill={off ? color.COLOR_TURQUOISE_100 : color.COLOR_PRIMARY}
    />
  );
}

/** The way back or out, beside the main step. */
export const NeutralButton = (props: Props) => (
  <Button
    {...props}
    ink={props.disabled ? color.COLOR_GRAY : color.COLOR_TEXT_BLACK}
    fill={props.disabled ? color.COLOR_GRAY_300 : color.COLOR_GRAY_200}
  />
);

/** What waits to be paid. */
export const PayButton = (props: Props) => <Button {...props} ink={color.COLOR_WHITE} fill={color.COLOR_YELLOW} />;

/** A step that takes something away. */
export const NegativeButton = (props: Props) => (
  <Button
    {...props}
    ink={color.COLOR_WHITE}
    fill={props.disabled ? color.COLOR_RED_LIGHT_DISABLED : color.COLOR_RED_LIGHT}
  />
);

function Button({
  text,
  of,
  onPress,
  disabled,
  isLoading,
  icon,
  showPrevIcon,
  showNextIcon,
  ink,
  fill,
}: Props & { ink: string; fill: string }) {
  const waiting = useWaiting(isLoading, disabled);
  return (
    <Touchable
      aria-label={of ? `${text}: ${of}` : text}
      aria-busy={isLoading}
      onPress={onPress}
      {...waiting}
      style={[styles.button, { backgroundColor: fill }]}
    >
      {showPrevIcon && (
        <View style={[styles.arrow, { left: 6 }]}>
          <Icon name="arrow-left" size={20} color={ink} />
        </View>
      )}
      {isLoading && !showNextIcon && <ActivityIndicator color={ink} />}
      {icon && !isLoading && <Icon name={icon} size={20} color={ink} />}
      <Text
        style={[
          sharedStyles.mediumBoldText,
          styles.text,
          (showPrevIcon || showNextIcon) && styles.besideArrow,
          { color: ink },
        ]}
      >
        {text}
      </Text>
      {showNextIcon && (
        <View style={[styles.arrow, { right: 6 }]}>
          {isLoading ? <ActivityIndicator color={ink} /> : <Icon name="arrow-right" size={20} color={ink} />}
        </View>
      )}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  button: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: CONTENT_SPACING / 2,
    minHeight: 50,
    paddingVertical: CONTENT_SPACING / 2,
    // The same for all: those side by side share their room by it.
    paddingHorizontal: CONTENT_SPACING / 2,
    borderRadius: RADIUS.control,
  },
  besideArrow: { marginHorizontal: 1.5 * CONTENT_SPACING },
  text: { flexShrink: 1, fontSize: 17, textAlign: 'center' },
  arrow: { position: 'absolute' },
});
