/*
 * Fills a page with one centred message saying that a service hasn't started yet, below a picture
 * that comes in with the route. SearchWizard leads here from its submit when isActive isn't set,
 * so a user can still go through the questions, but no search is sent. The button in the footer
 * calls goHome.
 */
import { Image, ScrollView } from 'react-native';
import { PositiveButton } from '#/components/basics/Button';
import { Heading } from '#/components/basics/Heading';
import { CONTENT_SPACING, sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { Footer } from '#/components/page/Footer';
import { Screen } from '#/components/page/Screen';
import { useTexts } from '#/i18n/texts';
import { goHome, useParams } from '#/navigation';

/** Stands in place of a search that is switched off. */
export default function NotActive() {
  const { t } = useTexts();
  // Whoever navigates here has to pass the picture as source. The wording names no particular
  // service, so the picture alone tells which one was meant.
  const { source } = useParams('NotActive');
  return (
    <Screen>
      <ScrollView
        contentContainerStyle={{
          flexGrow: 1,
          alignItems: 'center',
          justifyContent: 'center',
          padding: 2 * CONTENT_SPACING,
          gap: CONTENT_SPACING,
        }}
      >
        <Image source={source} style={{ width: 100, height: 100, resizeMode: 'contain' }} />
        <Heading style={[sharedStyles.textHeading, sharedStyles.centeredText]}>
          {t({ en: 'This service is not activated yet', bn: 'এই সার্ভিসটি এখনও চালু হয়নি' })}
        </Heading>
        <Text style={[sharedStyles.mediumText, sharedStyles.subText, sharedStyles.centeredText]}>
          {t({
            en: 'Thanks for your interest. We are launching this service soon!',
            bn: 'আপনার আগ্রহের জন্য ধন্যবাদ। এই সার্ভিসটি কিছুদিনের ভেতরেই চালু হতে যাচ্ছে।',
          })}
        </Text>
      </ScrollView>
      <Footer>
        <PositiveButton text={t({ en: 'Back to home page', bn: 'হোম পেজ এ ফিরে যান' })} onPress={goHome} />
      </Footer>
    </Screen>
  );
}
