/*
 * Draws a dashed box to press for adding a picture, with the field's error below it. It holds no
 * picture: a press only calls `onPress`, and the result of `useMissing` gives both the error text
 * and the red border.
 */
import { StyleSheet, View } from 'react-native';
import { COLOR_GRAY, COLOR_PRIMARY, COLOR_RED } from '#/components/basics/colors';
import { Icon } from '#/components/basics/Icon';
import { CONTENT_SPACING, RADIUS } from '#/components/basics/styles';
import { Touchable } from '#/components/basics/Touchable';
import { FieldError, FieldLabel } from '#/components/fields/FieldFrame';
import { useMissing } from '#/components/fields/missing';

interface Props {
  label: string;
  required?: boolean;
  onPress: () => void;
}

/** Where a picture is still to come. */
export function UploadBox({ label, required, onPress }: Props) {
  // The second argument is null at each render, as the box knows nothing of pictures chosen
  // elsewhere. `MultiImageUploader` keeps the box beside its pictures and doesn't pass `required`.
  const missing = useMissing(required, null);
  return (
    <View>
      <Touchable
        aria-label={label}
        aria-haspopup="dialog"
        onPress={onPress}
        style={[styles.box, missing && { borderColor: COLOR_RED }]}
      >
        <Icon name="cloud-upload" size={40} color={COLOR_PRIMARY} />
        <FieldLabel text={label} required={required} />
      </Touchable>
      <FieldError text={missing} />
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    alignItems: 'center',
    padding: 2 * CONTENT_SPACING,
    borderWidth: 1,
    borderStyle: 'dashed',
    borderColor: COLOR_GRAY,
    borderRadius: RADIUS.control,
  },
});
