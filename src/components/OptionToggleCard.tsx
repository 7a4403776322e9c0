/*
 * Draws a bordered card with a label, an optional description and a switch. The card holds no
 * state: the switch reports the wanted value through onChange, and the card changes once the
 * caller passes a new checked.
 */
import { ActivityIndicator, StyleSheet, Switch, View } from 'react-native';
import { COLOR_GRAY_200, COLOR_GRAY_400, COLOR_PRIMARY, COLOR_TURQUOISE_100, COLOR_WHITE } from './colors';
import { CONTENT_SPACING, sharedStyles } from './styles';
import { Text } from './Text';
import { FieldLabel } from './TextField';

interface Props {
  label: string;
  description?: string;
  checked: boolean;
  onChange: (checked: boolean) => void;
  /**
   * Puts a spinner in place of the switch, so no second change can be made meanwhile.
   */
  isLoading?: boolean;
  required?: boolean;
}

/** A choice between yes and no. */
export function OptionToggleCard({ label, description, checked, onChange, isLoading, required }: Props) {
  // The double negation turns an empty description into false; a bare string directly inside a
  // View isn't allowed in React Native.
  return (
    <View style={[styles.card, checked && { borderColor: COLOR_PRIMARY }]}>
      <View style={sharedStyles.flex}>
        <FieldLabel text={label} required={required} />
        {!!description && <Text style={sharedStyles.subText}>{description}</Text>}
      </View>
      {isLoading ? (
        <ActivityIndicator color={COLOR_PRIMARY} />
      ) : (
        <Switch
          aria-label={label}
          value={checked}
          onValueChange={onChange}
          trackColor={{ false: COLOR_GRAY_400, true: COLOR_TURQUOISE_100 }}
          thumbColor={checked ? COLOR_PRIMARY : COLOR_WHITE}
        />
      )}
    </View>
  );
}

/**
 * The border is 1 wide in both states and only its colour changes, so switching doesn't shift the
 * content.
 */
const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: CONTENT_SPACING,
    minHeight: 56,
    paddingHorizontal: CONTENT_SPACING,
    paddingVertical: CONTENT_SPACING / 2,
    borderWidth: 1,
    borderColor: COLOR_GRAY_200,
    borderRadius: 6,
  },
});
