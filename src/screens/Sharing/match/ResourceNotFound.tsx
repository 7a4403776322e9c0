/*
 * Tells the customer that nobody is available now and offers the way home. It closes the waiting
 * page of the same search below it, yet keeps looking out, because somebody else may have accepted
 * in the meantime. The ids in the route's parameters tie both steps to one search.
 */
import { useEffect } from 'react';
import { ScrollView, View } from 'react-native';
import { PositiveButton } from '#/components/basics/Button';
import { COLOR_PRIMARY } from '#/components/basics/colors';
import { Heading } from '#/components/basics/Heading';
import { CONTENT_SPACING, sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { Avatar } from '#/components/choices/OptionList';
import { Footer } from '#/components/page/Footer';
import { HeaderBackButton } from '#/components/page/HeaderButtons';
import { Screen } from '#/components/page/Screen';
import { useTexts } from '#/i18n/texts';
import { closeBelow, goHome, useParams } from '#/navigation';
import { mayBeAbout } from '#/records/matches';
import { kinds } from '../kinds';
import { somebody } from './people';
import { useMatchNews } from './useMatchNews';
import { useFound } from './useOwnMatch';

/** Nobody whose time and place fit has accepted. */
export default function ResourceNotFound() {
  const { t } = useTexts();
  const search = useParams('ResourceNotFound');
  // `ProfileId` is whom this message is about. If it is 7, a match of the same group with 7 is
  // passed over, and one with 8 counts as found. Without a `ProfileId` no match counts.
  const { ResourceType: kind, SearchGroupId, ProfileId } = search;
  useMatchNews();
  // Runs again when the page is given another search, so that the waiting page of that one is
  // closed as well.
  useEffect(() => closeBelow(['DriverSearching'], (waits) => mayBeAbout(waits, { SearchGroupId })), [SearchGroupId]);

  // The message may be old, and somebody else have been found since.
  useFound((match) => !!ProfileId && match.SearchGroupId === SearchGroupId && match.ProfileId !== ProfileId);

  // The kind gets its line only if it is given and has an entry in `kinds`; unlike the waiting
  // page, this one doesn't fall back to a driver. The arrow at the top leads home like the button,
  // not one page back.
  return (
    <Screen>
      <View style={{ alignItems: 'flex-start' }}>
        <HeaderBackButton color={COLOR_PRIMARY} onPress={goHome} />
      </View>
      <ScrollView
        contentContainerStyle={[
          sharedStyles.centered,
          { flexGrow: 1, padding: 2 * CONTENT_SPACING, gap: 2 * CONTENT_SPACING },
        ]}
      >
        <Heading style={[sharedStyles.textHeading, sharedStyles.centeredText]}>
          {t({ en: 'None available now', bn: 'এই মুহুর্তে কাউকে পাওয়া যায়নি' })}
        </Heading>
        {kind && kinds[kind] && <Text style={sharedStyles.largeBoldText}>{t(kinds[kind].name)}</Text>}
        <Avatar source={somebody} size={150} />
        <Text style={[sharedStyles.mediumText, sharedStyles.centeredText]}>
          {t({
            en: 'We will connect the resource with you as soon as we find someone!',
            bn: 'পরবর্তীতে কাউকে পাওয়া গেলে আপনার সাথে কানেক্ট করিয়ে দেয়া হবে',
          })}
        </Text>
      </ScrollView>
      <Footer>
        <PositiveButton text={t({ en: 'Back to home', bn: 'হোম পেজ এ ফিরে যান' })} onPress={goHome} />
      </Footer>
    </Screen>
  );
}
