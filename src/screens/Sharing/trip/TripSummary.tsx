/*
 * Shows the price and times of an ended trip and lets the provider note that it was paid in cash.
 * The match comes from useShownTrip, its log gives the times and tripPrice the amounts. Marking it
 * paid sends the 'pay' deed, and the way on depends on the other matches: either finish with a
 * message, or a success page that leads back to what is still open.
 */
import { View } from 'react-native';
import { useMatchDeed } from '#/api/matches';
import { PositiveButton } from '#/components/basics/Button';
import { COLOR_BORDER } from '#/components/basics/colors';
import { CONTENT_SPACING, sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { Footer } from '#/components/page/Footer';
import { Scroller } from '#/components/page/Scroller';
import { useFinish } from '#/components/page/useFinish';
import { momentOf, paperDay } from '#/i18n/dates';
import { useTexts } from '#/i18n/texts';
import { useMakeWay, usePage, useParams } from '#/navigation';
import { tripPrice } from '#/records/matches';
import { isNamed, matches, type KnownMatch, type ServedMatch } from '#/state/matches';
import { ValueLine } from '../ValueLine';
import { tripTime } from './tripTime';
import { useLeaveTrip } from './useLeaveTrip';
import { useShownTrip } from './useShownTrip';
import { Wanted } from './Wanted';

/** What the customer pays for the trip that has just ended. */
export default function TripSummary() {
  const match = useShownTrip(['ended'], useParams('TripSummary'));
  return match && <Summary match={match} />;
}

function Summary({ match }: { match: ServedMatch }) {
  const { t } = useTexts();
  const { act, doing } = useMatchDeed(match);
  const finish = useFinish();
  const page = usePage();
  const makeWay = useMakeWay();
  const question = useLeaveTrip();
  // A match without a log gives '' as the start and undefined as the end, so the lines below have
  // to cope with both.
  const { startedAt: start = '', endedAt } = match.log ?? {};
  // From 16:00:02 to 17:00:05 this is 3603, shown as "01:00:03". If a moment can't be read and the
  // difference is NaN, the test for >= 0 fails just as it does for a negative one, and the
  // duration is null instead of a nonsense time.
  const seconds = (momentOf(endedAt) - momentOf(start)) / 1000;
  function markPaid() {
    const message = t('driver:payment_success');
    act('pay', () => {
      // Another trip counts as open while it runs or has ended unpaid. This one is left out by its
      // name, as it may still be held as 'ended' here. With a second match in 'started' the
      // success page comes; with none, or with this page no longer in front, finish is called.
      // matches() is read inside the callback, so it is the list of that moment and not of the
      // tap.
      const isOpen = (one: KnownMatch) => ['started', 'ended'].includes(one.state) && !isNamed(one, match.about);
      if (!matches().some(isOpen) || !page.isInFront()) return finish({ message });
      // What else runs, or isn't paid yet, would be out of sight until the next start.
      makeWay({ name: 'OrderSuccess_Screen', params: { message, leadsBack: true } });
    });
  }

  return (
    <View style={sharedStyles.mainContainer}>
      <Scroller contentContainerStyle={sharedStyles.padding}>
        <Text style={[sharedStyles.centeredText, sharedStyles.textBrand, { fontSize: 50, margin: CONTENT_SPACING }]}>
          BDT {tripPrice.fare - tripPrice.fee}
        </Text>
        <Wanted request={match.about} />
        <ValueLine label="Time Requested" value={paperDay(start, 'hh:mm A')} />
        <ValueLine label="Date" value={paperDay(start, 'MMM Do YY')} />
        <ValueLine label="Duration" value={seconds >= 0 ? tripTime(seconds) : null} />
        <Line />
        <ValueLine label="Fare" value={`BDT ${tripPrice.fare}`} />
        <ValueLine label="Torvana Fee" value={`-BDT ${tripPrice.fee}`} />
        <Line />
      </Scroller>
      <Footer>
        <PositiveButton text={t('driver:paid_cash')} isLoading={!!doing} onPress={markPaid} />
      </Footer>
      {question}
    </View>
  );
}

const Line = () => <View style={{ height: 1, marginVertical: CONTENT_SPACING, backgroundColor: COLOR_BORDER }} />;
