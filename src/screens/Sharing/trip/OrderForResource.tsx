/*
 * Rings for a customer's request and takes the user's answer to it. The outer component shows a
 * loader until useAskedAgain lets the request through. Only then does the inner one mount, and its
 * mount effect either starts the ringing or repeats an answer given before. Both answer buttons go
 * through one function that silences the ring before it sends the deed, and leaving the page
 * silences it as well.
 */
import { useEffect, useEffectEvent, useRef } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useMatchDeed } from '#/api/matches';
import { useAskedAgain, useStanding } from '#/api/matchNews';
import { PositiveButton } from '#/components/basics/Button';
import { COLOR_PRIMARY } from '#/components/basics/colors';
import { Heading } from '#/components/basics/Heading';
import { Icon } from '#/components/basics/Icon';
import { Loader } from '#/components/basics/Loader';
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
import { useBackAction, useParams } from '#/navigation';
import type { ResourceRequestPayload } from '#/records/sharing';
import { somebody } from '../match/people';
import { useMatchNews } from '../match/useMatchNews';
import { useToldMatch } from '../match/useOwnMatch';
import { requestLines } from './requestLines';
import { Wanted } from './Wanted';

/** A customer needs the user: it rings until he answers. */
export default function OrderForResource() {
  const request = useParams('OrderForResource');
  return useAskedAgain(request) ? <Request request={request} /> : <Loader />;
}

function Request({ request }: { request: ResourceRequestPayload }) {
  const { t } = useTexts();
  const { CustomerName, CustomerPhone, ProfilePictureURL, DistanceKM } = request;
  const match = useToldMatch('provider', 'asked', request);
  // doing names the deed under way. It disables both answer buttons, so a second answer can't be
  // tapped over the first, and shows the spinner on the one that was pressed.
  const { act, doing } = useMatchDeed(match);
  useStanding(match);
  useMatchNews();
  // Going back does nothing while an answer is under way, as the handler given here is empty.
  useBackAction(() => {}, !!doing);

  // Holds what ends the ringing. It starts as an empty function, so it can be called even if
  // nothing ever rang, as when an earlier answer is repeated. It is a ref because no part of the
  // page is drawn from it.
  const stopRinging = useRef(() => {});
  const begin = useEffectEvent(() => {
    // A match that has moved on from 'asked' neither rings nor sends anything.
    if (match.state !== 'asked') return;
    // He has answered already, and nobody knows whether that was heard.
    if (match.said) act(match.said);
    else stopRinging.current = ring();
  });
  // Runs on mount only. If it ran again with each change of the match, a second ring could start
  // and overwrite the function that stops the first.
  useEffect(() => begin(), []);
  useWhenLeft(() => stopRinging.current());

  function answer(deed: 'accept' | 'reject') {
    // Silence comes first, so the ring doesn't go on while the deed is being sent.
    stopRinging.current();
    act(deed);
  }

  // A text with two decimals, or undefined if no distance is known. As a text, 0 becomes "0.00",
  // which is truthy and still gets its line; the bare number 0 would not.
  const distance = DistanceKM?.toFixed(2);
  return (
    <Screen>
      <View style={styles.corner}>
        <PositiveButton
          icon="close"
          text={t('alert:cancel')}
          disabled={!!doing}
          isLoading={doing === 'reject'}
          onPress={() => answer('reject')}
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
        <Wanted request={request} />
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
          disabled={!!doing}
          isLoading={doing === 'accept'}
          onPress={() => answer('accept')}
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
