import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { COLOR_GRAY, COLOR_GRAY_100, COLOR_PRIMARY, COLOR_RED, COLOR_TEXT_SUB } from '#/components/basics/colors';
import { Icon, type IconName } from '#/components/basics/Icon';
import { CONTENT_SPACING, sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { Touchable } from '#/components/basics/Touchable';
import { FieldError, FieldLabel } from './TextField';

interface Props {
  title: string;
  /** The value, as a text. */
  value: string;
  /** Shown while there is no value. */
  placeholder: string;
  /** A word of help under the title. */
  note?: string;
  onPress: () => void;
  icon?: IconName;
  isLoading?: boolean;
  disabled?: boolean;
  required?: boolean;
  error?: string | null;
}

/** A field whose value is picked, not typed: a press opens what it is picked from. */
export function PickField({ title, value, placeholder, note, icon = 'chevron-down', error, ...props }: Props) {
  const { onPress, isLoading, disabled, required } = props;
  const line = error ? COLOR_RED : value ? COLOR_PRIMARY : 'transparent';
  return (
    <View>
      <Touchable
        aria-label={[`${title}: ${value || placeholder}`, note].filter(Boolean).join('. ')}
        aria-haspopup="dialog"
        aria-busy={isLoading}
        disabled={disabled || isLoading}
        onPress={onPress}
        style={[styles.field, { borderColor: line }]}
      >
        <View style={sharedStyles.flex}>
          <FieldLabel text={title} required={required} />
          {note && <Text style={[sharedStyles.smallText, sharedStyles.subText]}>{note}</Text>}
          <Text style={[sharedStyles.mediumText, !value && { color: COLOR_TEXT_SUB }]}>{value || placeholder}</Text>
        </View>
        {isLoading ? <ActivityIndicator color={COLOR_PRIMARY} /> : !disabled && <Icon name={icon} color={COLOR_GRAY} />}
      </Touchable>
      <FieldError text={error} />
    </View>
  );
}

const styles = StyleSheet.create({
  field: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 56,
    paddingHorizontal: CONTENT_SPACING,
    paddingVertical: CONTENT_SPACING / 2,
    borderWidth: 1,
    borderRadius: 6,
    backgroundColor: COLOR_GRAY_100,
  },
});
