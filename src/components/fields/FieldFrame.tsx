import type { PropsWithChildren } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { COLOR_GRAY_100, COLOR_GRAY_400, COLOR_PRIMARY, COLOR_RED, COLOR_WHITE } from '#/components/basics/colors';
import { RADIUS, sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';

interface Props extends PropsWithChildren {
  /** Without it the field says what it is in another way. */
  label?: string;
  /** A word of help under the label. */
  note?: string;
  required?: boolean;
  /** What is wrong with the value; nothing when it is right. */
  error?: string | null;
}

/** What every field has around its value: the caption above, and below what is wrong. */
export const FieldFrame = ({ label, note, required, error, children }: Props) => (
  <View style={{ gap: 4 }}>
    {label && <FieldLabel text={label} required={required} />}
    {note && <Text style={[sharedStyles.smallText, sharedStyles.subText]}>{note}</Text>}
    {children}
    <FieldError text={error} />
  </View>
);

interface BoxState {
  error?: string | null;
  focused?: boolean;
  /** Its value is there to be read, not changed. */
  fixed?: boolean;
}

/** The box around a field's value. Its line is green only while the field is in use, and red only when it is wrong. */
export function fieldBox({ error, focused, fixed }: BoxState): ViewStyle[] {
  const line = error ? COLOR_RED : focused ? COLOR_PRIMARY : fixed ? COLOR_GRAY_100 : COLOR_GRAY_400;
  return [
    styles.box,
    { borderColor: line, backgroundColor: fixed ? COLOR_GRAY_100 : COLOR_WHITE },
    // A second line that takes no room, so that nothing moves.
    (focused || !!error) && { boxShadow: `0 0 0 1px ${line}` },
  ].filter((style) => style !== false);
}

/** The caption over a field, with a mark when it can't be left out. */
export const FieldLabel = ({ text, required }: { text: string; required?: boolean }) => (
  <Text style={sharedStyles.defaultSemiBoldText}>
    {text}
    {/* Never on a line of its own. */}
    {required && <Text style={{ color: COLOR_RED }}>{'\u00a0*'}</Text>}
  </Text>
);

/** What is wrong with the answer above it; nothing when it is right. */
export const FieldError = ({ text }: { text?: string | null }) =>
  !!text && (
    <Text role="alert" style={sharedStyles.errorText}>
      {text}
    </Text>
  );

const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 50,
    borderWidth: 1,
    borderRadius: RADIUS.control,
  },
});
