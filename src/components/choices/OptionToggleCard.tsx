/*
 * Makes a whole card act as one switch. The parent holds the state: a press asks for the opposite
 * of `checked`, and the toggle moves when the new value comes back. While `isLoading` is set, a
 * spinner stands in the toggle's place.
 */
import { ActivityIndicator, View } from 'react-native';
import { COLOR_PRIMARY, COLOR_RED } from '#/components/basics/colors';
import { sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { Toggle } from '#/components/basics/Toggle';
import { Touchable } from '#/components/basics/Touchable';
import { FieldError, FieldLabel } from '#/components/fields/FieldFrame';
import { useMissing } from '#/components/fields/missing';
import { useWaiting } from '#/device/waiting';

interface Props {
  label: string;
  description?: string;
  checked: boolean;
  /**
   * Gets the state that is asked for, not the present one.
   */
  onChange: (checked: boolean) => void;
  isLoading?: boolean;
  required?: boolean;
}

/** A choice between yes and no: a press anywhere on the card turns it over. */
export function OptionToggleCard({ label, description, checked, onChange, isLoading, required }: Props) {
  const missing = useMissing(required, checked);
  const waiting = useWaiting(isLoading);
  // The order matters twice. `waiting` is spread after `onPress`, so a prop of the same name in it
  // wins. The red border comes after the primary one, so a missing answer shows even on a checked
  // card.
  return (
    <Touchable
      role="switch"
      aria-checked={checked}
      aria-busy={isLoading}
      onPress={() => onChange(!checked)}
      {...waiting}
      style={[
        sharedStyles.row,
        sharedStyles.card,
        checked && { borderColor: COLOR_PRIMARY },
        missing && { borderColor: COLOR_RED },
      ]}
    >
      <View style={sharedStyles.flex}>
        <FieldLabel text={label} required={required} />
        {!!description && <Text style={sharedStyles.subText}>{description}</Text>}
        <FieldError text={missing} />
      </View>
      {isLoading ? <ActivityIndicator color={COLOR_PRIMARY} /> : <Toggle on={checked} />}
    </Touchable>
  );
}
