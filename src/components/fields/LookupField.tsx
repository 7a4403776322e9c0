import { COLOR_GRAY_400, COLOR_PRIMARY } from '#/components/basics/colors';
import { IconButton } from '#/components/basics/IconButton';
import { latinDigits } from '#/i18n/numbers';
import { useTexts } from '#/i18n/texts';
import { TextField, type TextFieldProps } from './TextField';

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
        <IconButton
          icon={isFound ? 'check-circle' : 'refresh'}
          label={`${t({ en: 'Look up', bn: 'খুঁজুন' })}: ${field.label}`}
          color={canLookUp || isFound ? COLOR_PRIMARY : COLOR_GRAY_400}
          isLoading={isLookingUp}
          disabled={!canLookUp}
          onPress={onLookUp}
        />
      }
    />
  );
}
