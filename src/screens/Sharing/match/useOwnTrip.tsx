import { useState, type ComponentProps } from 'react';
import { NeutralButton, PositiveButton } from '#/components/basics/Button';
import { useTexts } from '#/i18n/texts';
import { goHome, navigate } from '#/navigation';
import { useAuth } from '#/state/session';
import { TripClock } from '../trip/TripClock';
import { useTripLog } from '../trip/useTripLog';
import { Person } from './Person';

/** The customer's own side of a trip: with whom it is, when it began, and its end. */
export function useOwnTrip(person: ComponentProps<typeof Person>, onEnd?: () => void) {
  const { t } = useTexts();
  const ownPhone = useAuth(({ userInfo }) => userInfo?.Phone) ?? '';
  const { start, endOwn, isPending } = useTripLog(ownPhone);
  const [trip, setTrip] = useState<{ id: number; startedAt: string } | null>(null);

  async function press() {
    try {
      if (!trip) return setTrip(await start());
      await endOwn(trip.id);
      setTrip(null);
      onEnd?.();
      navigate('TripHistoryDetails');
    } catch {
      // The call has said why.
    }
  }

  return {
    body: (
      <>
        <Person {...person} />
        {trip && <TripClock since={trip.startedAt} />}
      </>
    ),
    buttons: (
      <>
        <NeutralButton text="Cancel" disabled={isPending} onPress={goHome} />
        <PositiveButton
          text={t(trip ? 'driver:stop_trip' : 'driver:start_trip')}
          showNextIcon
          isLoading={isPending}
          onPress={press}
        />
      </>
    ),
  };
}
