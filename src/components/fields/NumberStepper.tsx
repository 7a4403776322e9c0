import { StyleSheet, View } from 'react-native';
import { COLOR_PRIMARY } from '#/components/basics/colors';
import { IconButton } from '#/components/basics/IconButton';
import { sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { useTexts } from '#/i18n/texts';

interface Props {
  /** What is counted. */
  label: string;
  value: number;
  min?: number;
  max?: number;
  onChange: (value: number) => void;
}

/** A whole number between two bounds, one up or down with a press. */
export function NumberStepper({ label, value, min = 1, max = 2000, onChange }: Props) {
  const { t } = useTexts();
  return (
    <View role="group" aria-label={label} style={[sharedStyles.flexRow, sharedStyles.border, sharedStyles.rounded]}>
      <IconButton
        icon="minus"
        size={18}
        color={COLOR_PRIMARY}
        label={t({ en: 'Less', bn: 'কমান' })}
        disabled={value <= min}
        onPress={() => onChange(value - 1)}
        style={styles.button}
      />
      <Text role="status" style={[sharedStyles.mediumBoldText, styles.value]}>
        {value}
      </Text>
      <IconButton
        icon="plus"
        size={18}
        color={COLOR_PRIMARY}
        label={t({ en: 'More', bn: 'বাড়ান' })}
        disabled={value >= max}
        onPress={() => onChange(value + 1)}
        style={styles.button}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  button: { width: 44, height: 44 },
  value: { minWidth: 24, textAlign: 'center' },
});
