/*
 * Leads the provider to a customer on a map and then runs the trip with him. useShownTrip picks
 * the match, and its state decides which face the page has. Before the start it lists the
 * requested times and offers to cancel or to start; once started it shows the running clock and
 * offers the end. Every deed goes through the same act, and the questions asked before some of
 * them hang on one piece of state.
 */
import { useState } from 'react';
import { ScrollView } from 'react-native';
import { useMatchDeed } from '#/api/matches';
import { NeutralButton, PositiveButton } from '#/components/basics/Button';
import { Heading } from '#/components/basics/Heading';
import { sharedStyles } from '#/components/basics/styles';
import { AlertDialog } from '#/components/page/AlertDialog';
import { Footer } from '#/components/page/Footer';
import { Screen } from '#/components/page/Screen';
import { useTexts } from '#/i18n/texts';
import { goBack, useParams } from '#/navigation';
import { isForLater } from '#/records/matches';
import { resourceIds } from '#/records/resources';
import { goesOn, type ServedMatch } from '#/state/matches';
import { kinds } from '../kinds';
import { CancelQuestion } from '../match/CancelQuestion';
import { MatchMap } from '../match/MatchMap';
import { somebody } from '../match/people';
import { Person } from '../match/Person';
import { useMatchNews } from '../match/useMatchNews';
import { requestLines } from './requestLines';
import { TripClock } from './TripClock';
import { useLeaveTrip } from './useLeaveTrip';
import { useShownTrip } from './useShownTrip';
import { Wanted } from './Wanted';

/** The way to the customer, and the trip with him. Without one there is nothing to show. */
export default function ResourceDirection() {
  const match = useShownTrip(['accepted', 'started'], useParams('ResourceDirection'));
  // Trip is a component of its own so that its hooks run only when there is a match.
  return match && <Trip match={match} />;
}

function Trip({ match }: { match: ServedMatch }) {
  const { t } = useTexts();
  // A started match may lack a log or its startedAt. The clock is left out then, and the rest of
  // the page stays usable.
  const { about, log, state } = match;
  // ProfilePictureURL serves as the user's own picture on the map, with the one of the DRIVER kind
  // in its place when it is empty. The customer is drawn with somebody, and his phone stands in
  // for a missing name.
  const { CustomerName, CustomerPhone: phone, ProfilePictureURL, SearchedLat, SearchedLon } = about;
  const { act, doing } = useMatchDeed(match);
  // Which of the two questions below is open, if any. One value for both means they can't be open
  // together. Confirming doesn't reset it: both dialogs also require that the trip isn't running,
  // so a successful start hides the question although asks still says 'start'.
  const [asks, setAsking] = useState<'cancel' | 'start'>();
  // A further dialog with its own state, opened by the back action. It has to be drawn below, or
  // going back would show nothing.
  const question = useLeaveTrip();
  const close = () => setAsking(undefined);
  // Of the two states asked for above, false stands for 'accepted'. The main button then starts
  // the trip, but first opens the 'start' question if isForLater holds. When true, the same button
  // ends the trip without asking.
  const runs = state === 'started';
  useMatchNews();

  return (
    <Screen>
      <MatchMap
        name={CustomerName || phone}
        latitude={SearchedLat}
        longitude={SearchedLon}
        picture={somebody}
        ownPicture={ProfilePictureURL ? { uri: ProfilePictureURL } : kinds[resourceIds.DRIVER].picture}
        facts={{ [t('edit_profile:name')]: CustomerName, [t('edit_profile:phone')]: phone }}
        details={<Person picture={somebody} name={CustomerName} phone={phone} />}
        onClose={goBack}
      />
      {/* Of a weekly hire there may be many hours. */}
      <ScrollView style={{ flexGrow: 0, maxHeight: 120 }} contentContainerStyle={sharedStyles.padding}>
        <Wanted request={about} />
        {runs ? (
          log?.startedAt && <TripClock since={log.startedAt} />
        ) : (
          <Heading style={[sharedStyles.mediumSemiBoldText, sharedStyles.centeredText]}>
            {requestLines(about).join('\n')}
          </Heading>
        )}
      </ScrollView>
      <Footer>
        {!runs && <NeutralButton text={t('alert:cancel')} disabled={!!doing} onPress={() => setAsking('cancel')} />}
        <PositiveButton
          text={t(runs ? 'driver:stop_trip' : 'driver:start_trip')}
          isLoading={doing === 'start' || doing === 'end'}
          onPress={() => (!runs && isForLater(about) ? setAsking('start') : act(runs ? 'end' : 'start'))}
        />
      </Footer>
      <CancelQuestion
        visibility={asks === 'cancel' && !runs}
        onRequestClose={close}
        more={{ en: 'The customer will be told.', bn: 'কাস্টমারকে জানানো হবে।' }}
        isForDays={goesOn(match)}
        cancel={() => act('reject')}
        isCancelling={doing === 'reject'}
      />
      <AlertDialog
        visibility={asks === 'start' && !runs}
        onRequestClose={close}
        title={t('alert:confirm_title')}
        message={t({
          en: 'This trip is for a later day. Start it today?',
          bn: 'ট্রিপটি সামনের একটি দিনের জন্য। আজই শুরু করবেন?',
        })}
        leftButtonText={t('edit_profile:techn_no')}
        rightButtonText={t('edit_profile:techn_yes')}
        pressRightButton={() => act('start')}
        isLoading={doing === 'start'}
      />
      {question}
    </Screen>
  );
}
