import { useState } from 'react';
import { fitsNumber, plainNumber, typedNumber } from '#/i18n/numbers';
import { useTexts } from '#/i18n/texts';
import { useWrong } from './missing';
import { TextField, type TextFieldProps } from './TextField';

interface Props extends TextFieldProps {
  /** A fraction makes no sense. */
  whole?: boolean;
  /** Nor does 0. */
  positive?: boolean;
}

const notANumber = { en: 'Type a number of 0 or more', bn: '০ বা তার বেশি একটি সংখ্যা লিখুন' };
const noZero = { en: 'Type a number above 0', bn: '০ এর বেশি একটি সংখ্যা লিখুন' };
const notWhole = { en: 'Type a whole number', bn: 'একটি পূর্ণ সংখ্যা লিখুন' };

/**
 * A line for a number, which stays a text, without the commas that were typed. It says what is none. A press selects it
 * whole, to be typed over.
 */
export function NumberField({ whole, positive, value = '', error, onChangeText, onFocus, onBlur, ...field }: Props) {
  const { t } = useTexts();
  const [isTyping, setTyping] = useState(false);
  const isZero = positive && typedNumber(value) === 0;
  const isWrong = isZero || !fitsNumber(value, whole);
  useWrong(field.label, isWrong);
  const mayBecomeOne = isTyping && (whole ? /^[\d,]+$/ : /^[\d,]+\.?$/).test(value);
  const fault = isWrong && !mayBecomeOne && t(isZero ? noZero : whole ? notWhole : notANumber);
  return (
    <TextField
      keyboardType="numeric"
      selectTextOnFocus
      {...field}
      value={value}
      error={fault || error}
      onChangeText={(text) => onChangeText?.(plainNumber(text))}
      onFocus={(event) => {
        setTyping(true);
        onFocus?.(event);
      }}
      onBlur={(event) => {
        setTyping(false);
        onBlur?.(event);
      }}
    />
  );
}
