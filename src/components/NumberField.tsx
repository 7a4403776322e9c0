import { latinDigits } from '#/i18n/numbers';
import { TextField, type TextFieldProps } from './TextField';

/** A line for a number, which stays a text; a press selects it whole, to be typed over. */
export const NumberField = ({ onChangeText, ...field }: TextFieldProps) => (
  <TextField
    keyboardType="numeric"
    selectTextOnFocus
    onChangeText={(text) => onChangeText?.(latinDigits(text))}
    {...field}
  />
);
