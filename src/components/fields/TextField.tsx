import { useState, type ReactNode, type Ref } from 'react';
import { StyleSheet, TextInput, View, type TextInputProps } from 'react-native';
import { COLOR_PLACEHOLDER, COLOR_PRIMARY, COLOR_TEXT_BLACK } from '#/components/basics/colors';
import { FontName } from '#/components/basics/styles';
import { latinDigits } from '#/i18n/numbers';
import { fieldBox, FieldFrame } from './FieldFrame';
import { useMissing } from './missing';

export interface TextFieldProps extends TextInputProps {
  label: string;
  /** The label is read out, but not shown. */
  hideLabel?: boolean;
  required?: boolean;
  /** What is wrong with the value; nothing when it is right. */
  error?: string | null;
  /** A button at the end of the line. */
  right?: ReactNode;
  ref?: Ref<TextInput>;
}

/** A labelled line to type in. */
export function TextField({
  label,
  hideLabel,
  required,
  error,
  right,
  style,
  editable = true,
  ...input
}: TextFieldProps) {
  const [focused, setFocused] = useState(false);
  const missing = useMissing(required, input.value);
  const wrong = error || missing;
  const countsDigits = /pad|numeric/.test(input.keyboardType ?? '');
  return (
    <FieldFrame label={hideLabel ? undefined : label} required={required} error={wrong}>
      <View style={fieldBox({ error: wrong, focused: focused && editable, fixed: !editable })}>
        <TextInput
          aria-label={label}
          aria-invalid={!!wrong}
          editable={editable}
          placeholderTextColor={COLOR_PLACEHOLDER}
          selectionColor={COLOR_PRIMARY}
          underlineColorAndroid="transparent"
          {...input}
          onChangeText={(text) => input.onChangeText?.(countsDigits ? latinDigits(text) : text)}
          onFocus={(event) => {
            setFocused(true);
            input.onFocus?.(event);
          }}
          onBlur={(event) => {
            setFocused(false);
            input.onBlur?.(event);
          }}
          style={[styles.input, style]}
        />
        {right}
      </View>
    </FieldFrame>
  );
}

const styles = StyleSheet.create({
  input: {
    flex: 1,
    minWidth: 0,
    minHeight: 48,
    paddingVertical: 10,
    paddingHorizontal: 12,
    fontFamily: FontName,
    fontSize: 16,
    color: COLOR_TEXT_BLACK,
    // The box shows the focus; a browser would draw another one.
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
});
