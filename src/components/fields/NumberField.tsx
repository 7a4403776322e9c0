import { TextField, type TextFieldProps } from './TextField';

/** A line for a number, which stays a text; a press selects it whole, to be typed over. */
export const NumberField = (props: TextFieldProps) => <TextField keyboardType="numeric" selectTextOnFocus {...props} />;
