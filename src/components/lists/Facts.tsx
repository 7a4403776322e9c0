import { View } from 'react-native';
import { sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';

/** What is known of a thing, line by line under its labels. What isn't known is left out. */
export const Facts = ({ facts }: { facts: Record<string, string | number | null | undefined> }) => (
  <View style={{ gap: 6 }}>
    {Object.entries(facts).map(
      ([label, value]) =>
        value !== null &&
        value !== undefined &&
        value !== '' && (
          <Text key={label}>
            <Text style={sharedStyles.defaultBoldText}>{label}:</Text> {value}
          </Text>
        ),
    )}
  </View>
);
