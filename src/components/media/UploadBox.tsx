import { StyleSheet } from 'react-native';
import { COLOR_PLACEHOLDER, COLOR_PRIMARY } from '#/components/basics/colors';
import { Icon } from '#/components/basics/Icon';
import { CONTENT_SPACING, RADIUS } from '#/components/basics/styles';
import { Touchable } from '#/components/basics/Touchable';
import { FieldLabel } from '#/components/fields/FieldFrame';

interface Props {
  label: string;
  required?: boolean;
  onPress: () => void;
}

/** Where a picture is still to come. */
export const UploadBox = ({ label, required, onPress }: Props) => (
  <Touchable aria-label={label} aria-haspopup="dialog" onPress={onPress} style={styles.box}>
    <Icon name="cloud-upload" size={40} color={COLOR_PRIMARY} />
    <FieldLabel text={label} required={required} />
  </Touchable>
);

const styles = StyleSheet.create({
  box: {
    alignItems: 'center',
    padding: 2 * CONTENT_SPACING,
    borderWidth: 1,
    borderStyle: 'dashed',
    borderColor: COLOR_PLACEHOLDER,
    borderRadius: RADIUS.control,
  },
});
