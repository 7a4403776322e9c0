/*
 * Draws the one sample driver from choices in two ways: as a row to press, and as a profile with a
 * larger picture and a table of facts. Who he is comes from the shared driver object, while the
 * callers pass what differs, such as the badge and the facts.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { COLOR_GRAY } from '#/components/basics/colors';
import { Icon } from '#/components/basics/Icon';
import { CONTENT_SPACING, sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { Touchable } from '#/components/basics/Touchable';
import { Avatar } from '#/components/choices/OptionList';
import { Facts } from '#/components/lists/Facts';
import { useTexts, type AppText } from '#/i18n/texts';
import { driver } from './choices';

interface CardProps {
  /**
   * Stands under the name; callers pass a chip or a star rating.
   */
  badge: ReactNode;
  /** What else is said of him. */
  text?: string;
  onPress: () => void;
}

/** The driver of the demonstration in a list. */
export function SampleDriverCard({ badge, text, onPress }: CardProps) {
  const { t } = useTexts();
  return (
    <Touchable onPress={onPress} style={[sharedStyles.row, sharedStyles.card]}>
      <Avatar source={driver.picture} size={48} />
      <View style={[sharedStyles.flex, { alignItems: 'flex-start', gap: 4 }]}>
        <Text style={sharedStyles.mediumBoldText}>{t(driver.name)}</Text>
        {badge}
        {text && <Text style={sharedStyles.subText}>{text}</Text>}
      </View>
      <Icon name="chevron-right" size={20} color={COLOR_GRAY} />
    </Touchable>
  );
}

/** Who he is, with what is known of him by its labels. */
export function SampleDriverProfile({ badge, facts }: { badge?: ReactNode; facts: [AppText, AppText][] }) {
  // The facts become an object whose keys are the translated labels. Two labels that read the same
  // in the language in use would collapse into one row, with the later value.
  const { t } = useTexts();
  return (
    <View style={{ gap: CONTENT_SPACING }}>
      <View style={{ alignItems: 'center', gap: CONTENT_SPACING / 2 }}>
        <Avatar source={driver.picture} size={96} />
        <Text style={sharedStyles.largeBoldText}>{t(driver.name)}</Text>
        {badge}
      </View>
      <Facts facts={Object.fromEntries(facts.map(([label, value]) => [t(label), t(value)]))} />
    </View>
  );
}
