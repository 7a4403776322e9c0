/*
 * Shows a trip once both sides have agreed, in one of two ways that the route's parameters decide.
 * With a phone number, `useOwnTrip` supplies the body and the buttons. Otherwise the parameters
 * name a match, and the page follows its state from accepted over started to ended. `Progress`
 * draws what belongs to that state, and closing an ended trip writes the match back before the
 * news is read again.
 */
import { View } from 'react-native';
import { readMatches } from '#/api/matchNews';
import { PositiveButton } from '#/components/basics/Button';
import { Heading } from '#/components/basics/Heading';
import { CONTENT_SPACING, sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { Footer } from '#/components/page/Footer';
import { FormPage } from '#/components/page/FormPage';
import { Scroller } from '#/components/page/Scroller';
import { useTitle } from '#/components/page/useTitle';
import { dial } from '#/device/dialler';
import { useTexts } from '#/i18n/texts';
import { leave, useParams } from '#/navigation';
import { tripPrice, type MatchName } from '#/records/matches';
import { resourceIds } from '#/records/resources';
import { goesOn, keepMatch, type FoundMatch } from '#/state/matches';
import { kindOf } from '../kinds';
import { TripClock } from '../trip/TripClock';
import { somebody } from './people';
import { Person } from './Person';
import { searchedTimes } from './searchedTimes';
import { useMatchNews } from './useMatchNews';
import { useOwnMatch } from './useOwnMatch';
import { useOwnTrip } from './useOwnTrip';

/** The trip with whom was found. */
export default function ConfirmTrip() {
  const params = useParams('ConfirmTrip');
  // The test is for the key, not its value: a `MatchName` must never get a field called `phone`,
  // or a promised trip would open as the user's own. `FoundPage` sends `{ name, phone }` when it
  // has no match to name, and the ids of the match otherwise.
  return 'phone' in params ? <OwnTrip {...params} /> : <PromisedTrip name={params} />;
}

function OwnTrip(person: { name: string; phone: string }) {
  // A bare name and number bring neither a picture nor a score, so fixed ones stand in for them.
  const { body, buttons } = useOwnTrip({ picture: somebody, score: 4.5, ...person });
  return <FormPage footer={buttons}>{body}</FormPage>;
}

/** Whoever has accepted starts and ends it: the customer sees how far it is, and what it costs. */
function PromisedTrip({ name }: { name: MatchName }) {
  const { t } = useTexts();
  const match = useOwnMatch('customer', ['accepted', 'started', 'ended'], name);
  useTitle(match && t(kindOf(match).name));
  useMatchNews(name);
  // Hooks have to run in the same order on each render, so this return must stay below them. That
  // is also why the title above copes with a missing match.
  if (!match) return null;
  const { ResourceName, ResourcePhone, PerformanceScore } = match.about;
  function close() {
    leave();
    // As long as the phone hasn't read for when it is, there may be more days.
    const mayGoOn = !match!.search || goesOn(match!);
    // A match that may have further days goes back to 'accepted', ready for the next one; a single
    // trip becomes 'over'. With `search` there and `goesOn` false, `mayGoOn` is false and the
    // state is 'over'; without `search` it is 'accepted'. `readMatches` waits for the write, so it
    // doesn't start while the old state is still being replaced.
    void keepMatch({ ...match!, state: mayGoOn ? 'accepted' : 'over' }).then(readMatches);
  }
  return (
    <View style={sharedStyles.mainContainer}>
      <Scroller contentContainerStyle={{ padding: CONTENT_SPACING, gap: CONTENT_SPACING }}>
        <Progress match={match} />
        <Person picture={kindOf(match).picture} score={PerformanceScore} name={ResourceName} phone={ResourcePhone} />
      </Scroller>
      <Footer>
        {match.state === 'ended' ? (
          <PositiveButton text={t('alert:ok')} onPress={close} />
        ) : (
          <PositiveButton text={t('alert:call')} icon="phone" onPress={() => dial(ResourcePhone)} />
        )}
      </Footer>
    </View>
  );
}

function Progress({ match }: { match: FoundMatch }) {
  const { about, search, state, log } = match;
  // Decides about the price below: the bill of the search counts only for a single trip. A `Bill`
  // of 350 shows BDT 350, while a missing bill, a bill of 0 or a hire for days falls back to
  // `tripPrice.fare`.
  const isForDays = goesOn(match);
  const { t, isBn } = useTexts();
  // An empty name also gives way to the number, which `??` would not do.
  const name = about.ResourceName || about.ResourcePhone;
  // As long as `search` is missing, the texts speak of a person who is coming and of a trip.
  const isPlace = search?.ResourceType === resourceIds.PARKING;
  const coming = isPlace
    ? { en: 'The parking place is kept for you', bn: 'পার্কিং স্পেসটি আপনার জন্য রাখা আছে' }
    : { en: `${name} is coming`, bn: `${name} আসছেন` };
  const trip = isPlace ? { en: 'parking', bn: 'পার্কিং' } : { en: 'trip', bn: 'ট্রিপ' };
  const started = { en: `Your ${trip.en} has started`, bn: `আপনার ${trip.bn} শুরু হয়েছে` };
  const ended = { en: `Your ${trip.en} has ended`, bn: `আপনার ${trip.bn} শেষ হয়েছে` };
  const centred = [sharedStyles.mediumText, sharedStyles.centeredText];
  return (
    <>
      <Heading style={[sharedStyles.textHeading, sharedStyles.centeredText]}>
        {t(state === 'ended' ? ended : state === 'started' ? started : coming)}
      </Heading>
      {state === 'accepted' &&
        search &&
        searchedTimes(search, t, isBn).map(([day, hours]) => (
          <Text key={day} style={centred}>
            {[day, hours].filter(Boolean).join(', ')}
          </Text>
        ))}
      {state === 'started' && log?.startedAt && <TripClock since={log.startedAt} />}
      {state === 'ended' && (
        <>
          <Text style={[sharedStyles.centeredText, sharedStyles.textBrand, { fontSize: 50 }]}>
            BDT {(!isForDays && search?.Bill) || tripPrice.fare}
          </Text>
          <Text style={centred}>{t({ en: 'Please pay in cash', bn: 'অনুগ্রহ করে ক্যাশে পেমেন্ট করুন' })}</Text>
        </>
      )}
    </>
  );
}
