import { useState } from 'react';
import { View } from 'react-native';
import { isRefusal } from '#/api/calls';
import { NeutralButton, PositiveButton } from '#/components/basics/Button';
import { sharedStyles } from '#/components/basics/styles';
import { AlertDialog } from '#/components/page/AlertDialog';
import { Footer } from '#/components/page/Footer';
import { Screen } from '#/components/page/Screen';
import { useTexts } from '#/i18n/texts';
import { goBack, reset } from '#/navigation';
import { resourceIds } from '#/records/resources';
import { keepTrip, type OpenTrip } from '#/state/openTrip';
import { kinds } from '../kinds';
import { MatchMap } from '../match/MatchMap';
import { somebody } from '../match/people';
import { Person } from '../match/Person';
import { useMatchNews } from '../match/useMatchNews';
import { TripClock } from './TripClock';
import { secondsSince, tripTime } from './tripTime';
import { useAnswer } from './useAnswer';
import { useLeaveTrip } from './useLeaveTrip';
import { useShownTrip } from './useShownTrip';
import { useTripLog } from './useTripLog';

/** The way to the customer, and the trip with him. Without one there is nothing to show. */
export default function ResourceDirection() {
  const trip = useShownTrip();
  return trip && <Trip trip={trip} />;
}

function Trip({ trip }: { trip: OpenTrip }) {
  const { t } = useTexts();
  const { request, log } = trip;
  const { CustomerName, CustomerPhone: phone, ProfilePictureURL, SearchedLat, SearchedLon } = request;
  const name = CustomerName || phone;
  const { start, end, isPending } = useTripLog(phone);
  const { answer, end: close, isPending: isCancelling } = useAnswer(request);
  const [asks, setAsking] = useState(false);
  const question = useLeaveTrip();
  const dontCancel = () => setAsking(false);
  useMatchNews();

  async function goOn() {
    try {
      if (!log) return await keepTrip({ request, log: await start() });
      await end(log.id);
      await keepTrip({ ...trip, duration: tripTime(secondsSince(log.startedAt)()) });
      reset({ name: 'Home_Screen' }, { name: 'TripSummary' });
    } catch (error) {
      // The customer has cancelled meanwhile.
      if (!log && isRefusal(error)) await close();
    }
  }

  return (
    <Screen>
      <MatchMap
        name={name}
        latitude={SearchedLat}
        longitude={SearchedLon}
        picture={somebody}
        ownPicture={ProfilePictureURL ? { uri: ProfilePictureURL } : kinds[resourceIds.DRIVER].picture}
        facts={{ [t('edit_profile:name')]: CustomerName, [t('edit_profile:phone')]: phone }}
        details={<Person picture={somebody} name={CustomerName} phone={phone} />}
        onClose={goBack}
      />
      {log && (
        <View style={sharedStyles.padding}>
          <TripClock since={log.startedAt} />
        </View>
      )}
      <Footer>
        {!log && <NeutralButton text={t('alert:cancel')} disabled={isPending} onPress={() => setAsking(true)} />}
        <PositiveButton text={t(log ? 'driver:stop_trip' : 'driver:start_trip')} isLoading={isPending} onPress={goOn} />
      </Footer>
      <AlertDialog
        isDestructive
        visibility={asks}
        onRequestClose={dontCancel}
        title={t('alert:confirm_title')}
        message={t({
          en: 'Are you sure you want to cancel? The customer will be told.',
          bn: 'আপনি কি সত্যিই বাতিল করতে চান? কাস্টমারকে জানানো হবে।',
        })}
        leftButtonText={t('edit_profile:techn_no')}
        rightButtonText={t('edit_profile:techn_yes')}
        pressRightButton={() => void answer(false)}
        isLoading={isCancelling}
      />
      {question}
    </Screen>
  );
}
