/*
 * Lays out one labelled value as a row, or nothing at all, so that callers can hand over optional
 * data without checking it first. Only null, undefined and the empty string count as missing: a
 * value of 0 still gets its line.
 */
import { StyleSheet, View } from 'react-native';
import { COLOR_PRIMARY } from '#/components/basics/colors';
import { Icon, type IconName } from '#/components/basics/Icon';
import { CONTENT_SPACING, sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';

interface Props {
  /**
   * Comes without a colon, as the line adds one itself.
   */
  label: string;
  /** Without one the line is left out. */
  value: string | number | null | undefined;
  icon?: IconName;
}

/** What something is called at the left, and how it stands at the right. */
export const ValueLine = ({ label, value, icon }: Props) =>
  value === null || value === undefined || value === '' ? null : (
    <View style={[sharedStyles.flexRowSpaced, styles.line]}>
      <Text style={sharedStyles.subText}>{label}:</Text>
      <View style={[sharedStyles.flexRow, { flexShrink: 1, gap: CONTENT_SPACING / 2 }]}>
        {icon && <Icon name={icon} size={18} color={COLOR_PRIMARY} />}
        <Text style={[sharedStyles.mediumSemiBoldText, styles.value]}>{value}</Text>
      </View>
    </View>
  );

/**
 * `flexShrink` here and on the box around it lets a long value wrap within the row.
 */
const styles = StyleSheet.create({
  line: { gap: CONTENT_SPACING, minHeight: 44, paddingVertical: CONTENT_SPACING / 2 },
  value: { flexShrink: 1, textAlign: 'right' },
});
