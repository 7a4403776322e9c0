import { latinDigits } from '#/i18n/numbers';
import { NumberField } from './NumberField';
import type { TextFieldProps } from './TextField';

/** What was typed as a number without idle zeros: "০০৫৩১" is "531". */
const digitsOf = (text: string) =>
  latinDigits(text)
    .replace(/\D/g, '')
    .replace(/^0+(?=\d)/, '');

/** A large line for an amount in whole taka. It takes digits only, whatever keyboard they come from. */
export const AmountInput = ({ onChangeText, style, ...field }: TextFieldProps) => (
  <NumberField
    keyboardType="number-pad"
    maxLength={9}
    onChangeText={(text) => onChangeText?.(digitsOf(text))}
    style={[{ minHeight: 56, fontSize: 25 }, style]}
    {...field}
  />
);
