import { useState, type ReactNode, type Ref } from 'react';
import { StyleSheet, TextInput, View, type TextInputProps } from 'react-native';
import {
  COLOR_BLACK,
  COLOR_GRAY_200,
  COLOR_PLACEHOLDER,
  COLOR_PRIMARY,
  COLOR_RED,
  COLOR_TEXT_SUB,
} from '#/components/basics/colors';
import { FontName, sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { latinDigits } from '#/i18n/numbers';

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

/** A labelled line to type in; its underline tells whether it is in use or wrong. */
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
  const countsDigits = /pad|numeric/.test(input.keyboardType ?? '');
  const line = error ? COLOR_RED : focused && editable ? COLOR_PRIMARY : COLOR_GRAY_200;
  return (
    <View>
      {!hideLabel && <FieldLabel text={label} required={required} />}
      <View style={[sharedStyles.flexRow, { borderBottomColor: line }, focused ? styles.inUse : styles.atRest]}>
        <TextInput
          aria-label={label}
          aria-invalid={!!error}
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
          style={[styles.input, !editable && { color: COLOR_TEXT_SUB }, style]}
        />
        {right}
      </View>
      <FieldError text={error} />
    </View>
  );
}

/** The caption over a field, with a mark when it can't be left out. */
export function FieldLabel({ text, required }: { text: string; required?: boolean }) {
  return (
    <Text style={sharedStyles.defaultSemiBoldText}>
      {text}
      {required && <Text style={{ color: COLOR_RED }}> *</Text>}
    </Text>
  );
}

/** What is wrong with the answer above it; nothing when it is right. */
export const FieldError = ({ text }: { text?: string | null }) =>
  !!text && (
    <Text role="alert" style={sharedStyles.errorText}>
      {text}
    </Text>
  );

const styles = StyleSheet.create({
  // Of one height, so that nothing below moves.
  atRest: { borderBottomWidth: 1, marginBottom: 1 },
  inUse: { borderBottomWidth: 2 },
  input: {
    flex: 1,
    minWidth: 0,
    minHeight: 48,
    paddingVertical: 10,
    fontFamily: FontName,
    fontSize: 17,
    color: COLOR_BLACK,
    // The underline shows the focus; a browser would draw a box as well.
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
});
