import { useEffect, useRef } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { PositiveButton } from '#/components/basics/Button';
import { COLOR_PRIMARY } from '#/components/basics/colors';
import { Heading } from '#/components/basics/Heading';
import { Icon } from '#/components/basics/Icon';
import { Pulse } from '#/components/basics/Pulse';
import { CONTENT_SPACING, sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { Touchable } from '#/components/basics/Touchable';
import { Footer } from '#/components/page/Footer';
import { Screen } from '#/components/page/Screen';
import { useWhenLeft } from '#/components/page/useWhenLeft';
import { dial } from '#/device/dialler';
import { ring } from '#/device/player';
import { useTexts } from '#/i18n/texts';
import { navigate, reset, useBackAction, useParams } from '#/navigation';
import { hasEnded } from '#/state/endedMatches';
import { keepTrip, openTrip, tripPage } from '#/state/openTrip';
import { showToast } from '#/state/toast';
import { somebody } from '../match/people';
import { useMatchNews } from '../match/useMatchNews';
import { useStillOpen } from '../match/useStillOpen';
import { requestLines } from './requestLines';
import { useAnswer } from './useAnswer';

/** A customer needs the user: it rings until he answers. */
export default function OrderForResource() {
  const { t } = useTexts();
  const request = useParams('OrderForResource');
  const { CustomerName, CustomerPhone, ProfilePictureURL, DistanceKM, SearchGroupId } = request;
  const { answer, isPending, isAccepting } = useAnswer(request);
  useMatchNews();
  useStillOpen(request);
  useBackAction(() => {}, isPending);

  const stopRinging = useRef(() => {});
  useEffect(() => {
    const trip = openTrip();
    // The message came once more, or was tapped again.
    if (trip?.request.SearchGroupId === SearchGroupId) reset({ name: 'Home_Screen' }, tripPage(trip));
    else stopRinging.current = ring();
  }, [SearchGroupId]);
  useWhenLeft(() => stopRinging.current());

  async function accept() {
    const other = openTrip();
    if (other) {
      navigate(tripPage(other).name);
      return showToast(t({ en: 'You have another trip to finish first', bn: 'আগে আপনার চলমান ট্রিপটি শেষ করুন' }));
    }
    stopRinging.current();
    // The customer may have cancelled before the answer was there.
    if (!(await answer(true)) || (await hasEnded(request))) return;
    await keepTrip({ request });
    reset({ name: 'Home_Screen' }, { name: 'ResourceDirection' });
  }
  function reject() {
    stopRinging.current();
    void answer(false);
  }

  const distance = DistanceKM?.toFixed(2);
  return (
    <Screen>
      <View style={styles.corner}>
        <PositiveButton
          icon="close"
          text={t('alert:cancel')}
          disabled={isPending}
          isLoading={isPending && !isAccepting}
          onPress={reject}
        />
      </View>
      <ScrollView contentContainerStyle={styles.page}>
        <Pulse picture={ProfilePictureURL ? { uri: ProfilePictureURL } : somebody} />
        {!!CustomerName && <Heading>{CustomerName}</Heading>}
        <Touchable
          aria-label={`${t('alert:call')}: ${CustomerPhone}`}
          onPress={() => dial(CustomerPhone)}
          style={[sharedStyles.flexRow, styles.phone]}
        >
          <Icon name="phone" size={18} color={COLOR_PRIMARY} />
          <Text style={sharedStyles.mediumText}>{CustomerPhone}</Text>
        </Touchable>
        {requestLines(request).map((line) => (
          <Text key={line} style={[sharedStyles.mediumSemiBoldText, sharedStyles.centeredText]}>
            {line}
          </Text>
        ))}
        {distance && <Text style={sharedStyles.subText}>{distance} KM from here</Text>}
      </ScrollView>
      <Footer>
        <PositiveButton
          text={t('alert:confirm_btn')}
          showNextIcon
          disabled={isPending}
          isLoading={isAccepting}
          onPress={accept}
        />
      </Footer>
    </Screen>
  );
}

const styles = StyleSheet.create({
  corner: { flexDirection: 'row', alignSelf: 'flex-end', minWidth: 140, margin: CONTENT_SPACING },
  page: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    padding: 2 * CONTENT_SPACING,
    gap: CONTENT_SPACING / 2,
  },
  phone: { gap: CONTENT_SPACING / 2, minHeight: 44 },
});
