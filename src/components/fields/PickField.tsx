import { ActivityIndicator } from 'react-native';
import { COLOR_GRAY, COLOR_PLACEHOLDER, COLOR_PRIMARY } from '#/components/basics/colors';
import { Icon, type IconName } from '#/components/basics/Icon';
import { sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { Touchable } from '#/components/basics/Touchable';
import { useWaiting } from '#/device/waiting';
import { fieldBox, FieldFrame } from './FieldFrame';
import { useMissing } from './missing';

interface Props {
  title: string;
  /** The value, as a text. */
  value: string;
  /** Shown while there is no value. */
  placeholder: string;
  /** A word of help under the title. */
  note?: string;
  /** A long value is cut, for whoever presses to read it whole. */
  oneLine?: boolean;
  onPress: () => void;
  icon?: IconName;
  isLoading?: boolean;
  disabled?: boolean;
  required?: boolean;
  error?: string | null;
}

/** A field whose value is picked, not typed: a press opens what it is picked from. */
export function PickField({ title, value, placeholder, note, icon, error, ...props }: Props) {
  const { onPress, oneLine, isLoading, disabled, required } = props;
  const missing = useMissing(required && !isLoading, value);
  const waiting = useWaiting(isLoading, disabled);
  const wrong = error || missing;
  return (
    <FieldFrame label={title} note={note} required={required} error={wrong}>
      <Touchable
        aria-label={[`${title}: ${value || placeholder}`, note].filter(Boolean).join('. ')}
        aria-haspopup="dialog"
        aria-busy={isLoading}
        onPress={onPress}
        {...waiting}
        style={[...fieldBox({ error: wrong, fixed: disabled }), { paddingHorizontal: 12, paddingVertical: 10 }]}
      >
        <Text
          numberOfLines={oneLine ? 1 : undefined}
          style={[sharedStyles.valueText, sharedStyles.flex, !value && { color: COLOR_PLACEHOLDER }]}
        >
          {value || placeholder}
        </Text>
        {isLoading ? (
          <ActivityIndicator color={COLOR_PRIMARY} />
        ) : (
          !disabled && <Icon name={icon ?? 'chevron-down'} color={icon ? COLOR_PRIMARY : COLOR_GRAY} />
        )}
      </Touchable>
    </FieldFrame>
  );
}
