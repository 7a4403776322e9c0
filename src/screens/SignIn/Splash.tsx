/*
 * Welcomes the user with a slogan and a picture, and leads to the phone number step with one
 * button. While it is in view, it loads the code of that step in the background, so that the press
 * needn't wait for it. Nothing on the page depends on that load, and the button works whether or
 * not it has finished.
 */
import { useEffect } from 'react';
import { Image, ScrollView, StyleSheet, View } from 'react-native';
import { COLOR_PRIMARY } from '#/components/basics/colors';
import { imageRegistry } from '#/components/basics/images';
import { CONTENT_SPACING, RADIUS, sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { Touchable } from '#/components/basics/Touchable';
import { Screen } from '#/components/page/Screen';
import { sharedCode } from '#/device/sharedCode';
import { useTexts } from '#/i18n/texts';
import { navigate } from '#/navigation';

export default function Splash() {
  const { t } = useTexts();
  // The next screen knows the phone numbers of the world: it is loaded while this one is looked at.
  useEffect(() => {
    // The shared code is loaded first, then the step. A failure is swallowed because this is
    // merely a head start: the route imports the same module when it is opened.
    sharedCode()
      .then(() => import('./SignInStepOne'))
      .catch(() => {});
  }, []);
  // Each line also serves as its React key, so the two must differ in both languages.
  const slogan = [
    t({ en: 'Your vehicle,', bn: 'গাড়ি আপনার,' }),
    t({ en: "Torvana's responsibility", bn: 'চিন্তা তোরভানা এর' }),
  ];
  return (
    <Screen>
      <ScrollView contentContainerStyle={styles.page}>
        <View role="heading">
          {slogan.map((line) => (
            <Text key={line} style={[sharedStyles.textHeading, sharedStyles.centeredText]}>
              {line}
            </Text>
          ))}
        </View>
        <Image source={imageRegistry.splash_screen.middleSection} style={styles.picture} />
        <Text style={sharedStyles.largeBoldText}>{t('splash:sign_in')}</Text>
        <Touchable onPress={() => navigate('SignInStepOne_Screen')} style={styles.button}>
          <Image source={imageRegistry.splash_screen.ic_phone} style={styles.phone} />
          <Text style={[sharedStyles.largeBoldText, sharedStyles.textWhite]}>{t('splash:mobile_number')}</Text>
        </Touchable>
      </ScrollView>
    </Screen>
  );
}

/**
 * With flexGrow the content fills a tall screen and is centred in it, yet can outgrow a small one
 * and scroll. The picture's height follows from its width: 390 wide makes it 280 high.
 */
const styles = StyleSheet.create({
  page: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: CONTENT_SPACING },
  picture: { width: '100%', height: 'auto', aspectRatio: 1170 / 840 },
  phone: { width: 20, height: 20 },
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 10,
    minHeight: 52,
    paddingHorizontal: 2 * CONTENT_SPACING,
    borderRadius: RADIUS.control,
    backgroundColor: COLOR_PRIMARY,
  },
});
