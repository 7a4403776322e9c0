import { View } from 'react-native';
import { COLOR_PRIMARY } from '#/components/basics/colors';
import { Icon, type IconName } from '#/components/basics/Icon';
import { CONTENT_SPACING, sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';

interface Props {
  label: string;
  /** Without one the line is left out. */
  value: string | number | null | undefined;
  icon?: IconName;
}

/** What something is called at the left, and how it stands at the right. */
export const ValueLine = ({ label, value, icon }: Props) =>
  value === null || value === undefined || value === '' ? null : (
    <View style={[sharedStyles.flexRowSpaced, { gap: CONTENT_SPACING, minHeight: 44 }]}>
      <Text style={sharedStyles.subText}>{label}:</Text>
      <View style={[sharedStyles.flexRow, { flexShrink: 1, gap: CONTENT_SPACING / 2 }]}>
        {icon && <Icon name={icon} size={18} color={COLOR_PRIMARY} />}
        <Text style={[sharedStyles.mediumSemiBoldText, { flexShrink: 1 }]}>{value}</Text>
      </View>
    </View>
  );
