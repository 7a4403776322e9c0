/*
 * Draws the coloured block at the head of the customer's home, with a question, the assistant's
 * picture and a white button. Only the button reacts to a press. The background is the same
 * COLOR_HOME as that of HomeHeader, so the two read as one surface when this comes first in the
 * page.
 */
import { Image, StyleSheet, View } from 'react-native';
import { COLOR_HOME, COLOR_WHITE } from '#/components/basics/colors';
import { Heading } from '#/components/basics/Heading';
import { Icon } from '#/components/basics/Icon';
import { imageRegistry } from '#/components/basics/images';
import { CONTENT_SPACING, RADIUS, sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { Touchable } from '#/components/basics/Touchable';
import { useTexts } from '#/i18n/texts';
import { navigate } from '#/navigation';

/** The way to the assistant, for whoever has a problem and doesn't know which service solves it. */
export function AssistantHero() {
  const { t } = useTexts();
  // The name is looked up once and set into both languages of the line below, since English puts
  // it after the verb and Bengali at the front.
  const name = t('menu:assistant');
  return (
    <View style={styles.hero}>
      <View style={sharedStyles.flexRow}>
        <View style={sharedStyles.flex}>
          <Heading style={[sharedStyles.textHeading, sharedStyles.textWhite]}>
            {t({ en: 'Vehicle troubles?', bn: 'গাড়ির সমস্যা?' })}
          </Heading>
          <Text style={[sharedStyles.mediumSemiBoldText, sharedStyles.textWhite]}>
            {t({ en: `Ask ${name} (AI)`, bn: `${name} থেকে (AI)` })}
          </Text>
        </View>
        <Image source={imageRegistry.home_screen.assistant} style={styles.picture} />
      </View>
      <Touchable onPress={() => navigate('VuveRuz')} style={styles.button}>
        <Text style={sharedStyles.mediumBoldText}>{t({ en: 'Get instant solution', bn: 'সমাধান নিন এখনই' })}</Text>
        <Icon name="chevron-right" />
      </Touchable>
    </View>
  );
}

/**
 * No padding at the top, as the header's bar is directly above. The button has a minimum height
 * rather than a fixed one, so larger text can make it grow.
 */
const styles = StyleSheet.create({
  hero: { gap: CONTENT_SPACING, padding: CONTENT_SPACING, paddingTop: 0, backgroundColor: COLOR_HOME },
  picture: { width: 130, height: 64, resizeMode: 'contain' },
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: 48,
    borderRadius: RADIUS.control,
    backgroundColor: COLOR_WHITE,
  },
});
