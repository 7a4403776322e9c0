import { useEffect, useEffectEvent, useState } from 'react';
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

/** In milliseconds, between two steps of a button that is held. */
const PACE = 60;

/** Makes a button go on as long as it is held. */
function useHeld(canStep: boolean, step: () => void) {
  const [isHeld, setHeld] = useState(false);
  const goOn = useEffectEvent(step);
  if (isHeld && !canStep) setHeld(false);
  useEffect(() => {
    if (!isHeld) return;
    const steps = setInterval(() => goOn(), PACE);
    return () => clearInterval(steps);
  }, [isHeld]);
  return {
    disabled: !canStep,
    onPress: step,
    onLongPress: () => setHeld(true),
    onPressOut: () => setHeld(false),
  };
}

/** A whole number between two bounds, one up or down with a press, and many with a long one. */
export function NumberStepper({ label, value, min = 1, max = 2000, onChange }: Props) {
  const { t } = useTexts();
  const less = useHeld(value > min, () => onChange(value - 1));
  const more = useHeld(value < max, () => onChange(value + 1));
  return (
    <View role="group" aria-label={label} style={[sharedStyles.flexRow, sharedStyles.border, sharedStyles.rounded]}>
      <IconButton
        icon="minus"
        size={18}
        color={COLOR_PRIMARY}
        label={t({ en: 'Less', bn: 'কমান' })}
        {...less}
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
        {...more}
        style={styles.button}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  button: { width: 44, height: 44 },
  value: { minWidth: 24, textAlign: 'center' },
});
