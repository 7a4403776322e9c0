import { NumberField } from './NumberField';
import type { TextFieldProps } from './TextField';

/** A large line for an amount in whole taka. It takes no letters, no sign and no idle zeros: "০০৫৩১" is "531". */
export const AmountInput = ({ onChangeText, style, ...field }: TextFieldProps) => (
  <NumberField
    whole
    keyboardType="number-pad"
    maxLength={9}
    onChangeText={(text) => onChangeText?.(text.replace(/[^\d.,]/g, '').replace(/^0+(?=\d)/, ''))}
    style={[{ minHeight: 56, fontSize: 25 }, style]}
    {...field}
  />
);
