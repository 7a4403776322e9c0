import { useEffect, useEffectEvent } from 'react';
import { View } from 'react-native';
import { Heading } from '#/components/basics/Heading';
import { sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { taka } from '#/i18n/numbers';

interface Props {
  title: string;
  /** What this step alone costs, null as long as that isn't known. Without one nothing is said. */
  amount?: number | null;
  /** The step is in sight. */
  onShown?: () => void;
}

/** What a step is about, and what it adds to the price. */
export function StepHeading({ title, amount, onShown }: Props) {
  const show = useEffectEvent(() => onShown?.());
  useEffect(() => show(), []);
  return (
    <View style={sharedStyles.flexRowSpaced}>
      <Heading style={sharedStyles.flex}>{title}</Heading>
      {amount !== undefined && <Text style={sharedStyles.mediumBoldText}>{taka(amount, '৳ ')}</Text>}
    </View>
  );
}
