import { ActivityIndicator, StyleSheet } from 'react-native';
import { COLOR_GRAY_400, COLOR_PRIMARY } from '#/components/colors';
import { Icon } from '#/components/Icon';
import { TextField, type TextFieldProps } from '#/components/TextField';
import { Touchable } from '#/components/Touchable';
import { latinDigits } from '#/i18n/numbers';
import { useTexts } from '#/i18n/texts';

interface Props extends Omit<TextFieldProps, 'right'> {
  /** The value can be looked up as it stands. */
  isReady: boolean;
  isLookingUp: boolean;
  /** Something was found for the value. */
  isFound: boolean;
  onLookUp: () => void;
}

/** A code or number that stands for something the back end knows; the button at its end finds it. */
export function LookupField({ isReady, isLookingUp, isFound, onLookUp, onChangeText, ...field }: Props) {
  const { t } = useTexts();
  const canLookUp = isReady && !isLookingUp && !isFound;
  return (
    <TextField
      {...field}
      onChangeText={(text) => onChangeText?.(latinDigits(text))}
      returnKeyType="search"
      onSubmitEditing={() => canLookUp && onLookUp()}
      right={
        <Touchable
          aria-label={`${t({ en: 'Look up', bn: 'খুঁজুন' })}: ${field.label}`}
          aria-busy={isLookingUp}
          disabled={!canLookUp}
          onPress={onLookUp}
          style={styles.button}
        >
          {isLookingUp ? (
            <ActivityIndicator color={COLOR_PRIMARY} />
          ) : (
            <Icon
              name={isFound ? 'check-circle' : 'refresh'}
              color={canLookUp || isFound ? COLOR_PRIMARY : COLOR_GRAY_400}
            />
          )}
        </Touchable>
      }
    />
  );
}

const styles = StyleSheet.create({
  button: { width: 48, height: 48, alignItems: 'center', justifyContent: 'center' },
});
