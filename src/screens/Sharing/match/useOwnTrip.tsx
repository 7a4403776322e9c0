/*
 * Gives a page the body and the buttons of a trip that the customer runs alone. One button does
 * both: its first press saves a new log and starts the clock, the second saves the same log again
 * and ends the trip. The trip state tells the two apart, and with it the button's text and whether
 * the clock shows.
 */
import { useState, type ComponentProps } from 'react';
import { ApiEndpoints } from '#/api/endpoints';
import { withoutCountry } from '#/api/matches';
import { useSend } from '#/api/useSend';
import { NeutralButton, PositiveButton } from '#/components/basics/Button';
import { nowText } from '#/i18n/dates';
import { useTexts } from '#/i18n/texts';
import { goHome, navigate, usePage } from '#/navigation';
import { resourceIds } from '#/records/resources';
import { useAuth } from '#/state/session';
import { TripClock } from '../trip/TripClock';
import { Person } from './Person';

/** A trip with somebody who has accepted nothing on a phone: the customer starts and ends it himself. */
export function useOwnTrip(person: ComponentProps<typeof Person>, onEnd?: () => void) {
  const { t } = useTexts();
  const phone = useAuth(({ userInfo }) => userInfo?.Phone) ?? '';
  const { answerTo: save, isSending } = useSend(ApiEndpoints.RESOURCE_SHARING_SAVE_LOG, ['match', 'trip']);
  const page = usePage();
  // Null before the start and again after the end. The id comes from the first save and is what
  // ties the second one to the same log.
  const [trip, setTrip] = useState<{ id: number; startedAt: string } | null>(null);
  const own = { ResourceType: resourceIds.DRIVER, CustomerPhoneWithoutContryCode: withoutCountry(phone) };

  // State changes only after the save has succeeded. If a save fails, trip stays as it was, so the
  // next press tries the same step again. After the end, the history opens only if this page is
  // still in front, so that a slow answer doesn't pull somebody away from another page.
  async function press() {
    try {
      if (!trip) {
        const { LogId = 0, SharingStartDateTime = nowText() } = await save({ Id: 0, ...own, Paid: false });
        return setTrip({ id: LogId, startedAt: SharingStartDateTime });
      }
      await save({ phone, Id: trip.id, ...own, paid: false });
      setTrip(null);
      onEnd?.();
      if (page.isInFront()) navigate('TripHistoryDetails');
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
        <NeutralButton text="Cancel" disabled={isSending} onPress={goHome} />
        <PositiveButton
          text={t(trip ? 'driver:stop_trip' : 'driver:start_trip')}
          showNextIcon
          isLoading={isSending}
          onPress={press}
        />
      </>
    ),
  };
}
