/*
 * Shows a result picture, a title and a message, all set by route params with defaults for a plain
 * success. The way out is leave, which serves the back action, the close button and, unless
 * handleSubmit is given, the footer button. With shareOption the footer shares the service
 * instead, so the close button at the top appears as the way on. One particular service also gets
 * a block that offers and shares the driver app.
 */
import { StackActions } from '@react-navigation/native';
import { useEffect } from 'react';
import { Platform, ScrollView, StyleSheet, View } from 'react-native';
import { PositiveButton } from '#/components/basics/Button';
import { COLOR_GRAY_100, COLOR_PRIMARY, COLOR_TEXT_BLACK } from '#/components/basics/colors';
import { Heading } from '#/components/basics/Heading';
import { Icon } from '#/components/basics/Icon';
import { CONTENT_SPACING, sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { Touchable } from '#/components/basics/Touchable';
import { DriverApp } from '#/components/page/DriverApp';
import { Footer } from '#/components/page/Footer';
import { HeaderCloseButton } from '#/components/page/HeaderButtons';
import { Screen } from '#/components/page/Screen';
import { downloadUrl } from '#/device/links';
import { shareText } from '#/device/share';
import { useTexts } from '#/i18n/texts';
import { goBack, useBackAction, useParams, useScreen } from '#/navigation';
import { driverAppUrl } from '#/settings';
import { delayHomePrompts } from '#/state/homePrompts';
import { showToast } from '#/state/toast';
import { ResultAnimation } from './ResultAnimation';

/** The service that comes with an app for the driver's own phone. */
const DRIVER_MONITORING = 232;
/**
 * Applies to results without error; those with it get a picture of 180 on both platforms.
 */
const pictureSize = Platform.OS === 'ios' ? 200 : 300;

/** How an order or a form ended. Unless the caller wants it otherwise, every way on leads home. */
export default function OrderSuccess() {
  const { t } = useTexts();
  const screen = useScreen();
  // Defaults fill in only for undefined, so a null from the caller stays null. The default of
  // btnText reads leadsBack, which must therefore stand before it, and leave can be used here
  // because function declarations are hoisted.
  const {
    message = t({ en: 'Submitted Successfully', bn: 'সফলভাবে সাবমিট হয়েছে' }),
    title = t({ en: 'Wonderful!', bn: 'চমৎকার!' }),
    leadsBack,
    btnText = t(leadsBack ? 'ui:back' : { en: 'Go to Home page', bn: 'হোম পেজ এ চলুন' }),
    handleSubmit = leave,
    animationType = 'success',
    error,
    serviceId,
    shareOption,
    service = { en: '', bn: '' },
  } = useParams('OrderSuccess_Screen');
  const withDriverApp = serviceId === DRIVER_MONITORING;

  // With leadsBack this only pops the screen. Otherwise it replaces the screen with home, so that
  // going back from there doesn't show the result again.
  async function leave() {
    if (leadsBack) return goBack();
    // Awaited, so that the call has finished before home takes this screen's place.
    await delayHomePrompts(0);
    screen.dispatch(StackActions.replace('Home_Screen'));
  }
  // Going back by gesture or key has to end where the buttons do; the flag is true only when that
  // is home.
  useBackAction(leave, !leadsBack);
  // What failed before it succeeded is no news any more.
  useEffect(() => showToast(''), []);

  // The toast depends on what shareText resolves to: a falsy result is passed over in silence.
  async function share(text: string) {
    if (await shareText(text)) showToast(t({ en: 'Copied', bn: 'কপি হয়েছে' }), 'success');
  }
  // Both languages are written out and t picks one, so a new placeholder has to go into both
  // texts.
  const shareService = () =>
    share(
      t({
        en: `I just took ${service.en} of Torvana for my car, they are amazing! You can try too. Download their app from ${downloadUrl}`,
        bn: `আমার গাড়ির জন্য তোরভানা এর ${service.bn} সার্ভিসটা নিলাম, অসাধারণ! আপনিও ট্রাই করে দেখতে পারেন। অ্যাপ ডাউনলোড করা যাবে ${downloadUrl} থেকে`,
      }),
    );
  const shareLabel = t({ en: 'Share this service', bn: 'এই সার্ভিসটি শেয়ার করুন' });

  // The error param changes only size, spacing and text style. The picture follows animationType,
  // so a caller who reports a failure has to pass both.
  return (
    <Screen>
      <View style={[sharedStyles.flex, sharedStyles.bgGray]}>
        {shareOption && (
          <View style={{ alignItems: 'flex-end' }}>
            <HeaderCloseButton color={COLOR_TEXT_BLACK} onPress={leave} />
          </View>
        )}
        <ScrollView contentContainerStyle={[styles.body, { paddingTop: withDriverApp ? '8%' : '20%' }]}>
          <View style={error && { marginBottom: 35 }}>
            <ResultAnimation kind={animationType} size={error ? 180 : pictureSize} />
          </View>
          <Heading
            style={[
              sharedStyles.textHeading,
              sharedStyles.centeredText,
              error && sharedStyles.subText,
              { marginBottom: withDriverApp ? 0 : 30 },
            ]}
          >
            {title}
          </Heading>
          <Text style={[sharedStyles.mediumText, sharedStyles.centeredText, sharedStyles.subText]}>{message}</Text>
        </ScrollView>
        {withDriverApp && (
          <View style={styles.driverApp}>
            <DriverApp />
            <Touchable onPress={() => share(`Please download Steadix from ${driverAppUrl}`)} style={styles.shareRow}>
              <Icon name="share-variant" color={COLOR_PRIMARY} />
              <Text style={sharedStyles.mediumSemiBoldText}>{shareLabel}</Text>
            </Touchable>
          </View>
        )}
      </View>
      <Footer>
        {shareOption ? (
          <PositiveButton icon="share-variant" text={shareLabel} onPress={shareService} />
        ) : (
          <PositiveButton text={btnText} onPress={handleSubmit} />
        )}
      </Footer>
    </Screen>
  );
}

/**
 * The flexGrow lets short content fill the scroll view, while longer content still scrolls.
 */
const styles = StyleSheet.create({
  body: { flexGrow: 1, alignItems: 'center', paddingHorizontal: 30, paddingBottom: CONTENT_SPACING },
  driverApp: { alignItems: 'center', padding: CONTENT_SPACING, backgroundColor: COLOR_GRAY_100 },
  shareRow: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 44 },
});
