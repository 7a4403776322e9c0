import { useState } from 'react';
import { NeutralButton, PositiveButton } from '#/components/basics/Button';
import { FormPage } from '#/components/page/FormPage';
import { useTexts } from '#/i18n/texts';
import { navigate, reset, useParams } from '#/navigation';
import { useAuth } from '#/state/session';
import { TripClock } from '../trip/TripClock';
import { useTripLog } from '../trip/useTripLog';
import { somebody } from './people';
import { Person } from './Person';

/** The customer's own side of a trip: whom he calls, when it began, and its end. */
export default function ConfirmTrip() {
  const { t } = useTexts();
  const { name, phone } = useParams('ConfirmTrip');
  const ownPhone = useAuth(({ userInfo }) => userInfo?.Phone) ?? '';
  const { start, end, isPending } = useTripLog(ownPhone);
  const [trip, setTrip] = useState<{ id: number; startedAt: string } | null>(null);

  async function press() {
    try {
      if (!trip) return setTrip(await start());
      await end(trip.id);
      setTrip(null);
      navigate('TripHistoryDetails');
    } catch {
      // The call has said why.
    }
  }

  return (
    <FormPage
      footer={
        <>
          <NeutralButton text="Cancel" disabled={isPending} onPress={() => reset({ name: 'Home_Screen' })} />
          <PositiveButton
            text={t(trip ? 'driver:stop_trip' : 'driver:start_trip')}
            showNextIcon
            isLoading={isPending}
            onPress={press}
          />
        </>
      }
    >
      <Person picture={somebody} score={4.5} name={name} phone={phone} />
      {trip && <TripClock since={trip.startedAt} />}
    </FormPage>
  );
}
