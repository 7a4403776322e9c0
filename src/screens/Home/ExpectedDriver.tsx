/*
 * Shows a card on the home as long as a found match is kept and its time has not run out. The
 * match comes from the shared store and the end of its time from the clock; a press hands the
 * found record on to its screen.
 */
import { View } from 'react-native';
import { COLOR_GRAY, COLOR_PRIMARY } from '#/components/basics/colors';
import { Icon } from '#/components/basics/Icon';
import { CONTENT_SPACING, sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { Touchable } from '#/components/basics/Touchable';
import { useTexts } from '#/i18n/texts';
import { navigate } from '#/navigation';
import { useNow } from '#/state/clock';
import { useFound, type FoundMatch } from '#/state/foundMatch';

/** The way back to whoever was found for the customer, to call him or to cancel. */
export function ExpectedDriver() {
  const kept = useFound(({ kept }) => kept);
  // Without a match nothing is drawn, and the clock in Expected isn't followed at all.
  return kept && <Expected {...kept} />;
}

function Expected({ found, until }: FoundMatch) {
  const { t } = useTexts();
  // At the very moment of until the card is still there; it goes once the time is past. Only the
  // card goes: the store is left as it is.
  const isOver = useNow(() => Date.now() > until);
  if (isOver) return null;
  return (
    <Touchable
      onPress={() => navigate('DriverFound', found)}
      style={[sharedStyles.row, sharedStyles.card, { margin: CONTENT_SPACING, marginBottom: 0 }]}
    >
      <Icon name="steering" color={COLOR_PRIMARY} />
      <View style={sharedStyles.flex}>
        <Text style={sharedStyles.subText}>{t({ en: 'Found for you', bn: 'আপনার জন্য পাওয়া গেছে' })}</Text>
        <Text style={sharedStyles.mediumBoldText}>{found.ResourceName || found.ResourcePhone}</Text>
      </View>
      <Icon name="chevron-right" color={COLOR_GRAY} />
    </Touchable>
  );
}
