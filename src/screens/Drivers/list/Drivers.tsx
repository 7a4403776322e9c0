/*
 * Lists the user's drivers as cards, lets him add one, and asks before one is removed. A card
 * hands its driver up through onDelete; he is then kept in state, which opens the question, and
 * confirming it sends the removal. Pulling the list renews the driver data.
 */
import { useState } from 'react';
import { useDeleteDriver, useDrivers } from '#/api/drivers';
import { renew } from '#/api/queries';
import { useVehicles } from '#/api/vehicles';
import { AddButton } from '#/components/basics/AddButton';
import { sharedStyles } from '#/components/basics/styles';
import { NoDrivers } from '#/components/choices/DriverOptions';
import { LoadedList } from '#/components/lists/LoadedList';
import { BottomNavBar } from '#/components/page/BottomNavBar';
import { DeleteQuestion } from '#/components/page/DeleteQuestion';
import { withAccount } from '#/components/page/GuestGate';
import { paperDay } from '#/i18n/dates';
import { useTexts } from '#/i18n/texts';
import { navigate } from '#/navigation';
import { driverName, type DriverRecord } from '#/records/drivers';
import { isCustomer } from '#/records/roles';
import { useUserIs } from '#/state/session';
import { DriverCard } from './DriverCard';

/**
 * Shared by the button above the list and the empty list. The navigation is passed as a callback,
 * so withAccount decides when it runs.
 */
const add = () => withAccount(() => navigate('DriverAdd'), 'alert:driverAdd');

/** What was paid for a driver who is removed waits for him. */
const lastsUntil = (day: string) => ({
  en: `His monitoring lasts until ${day}, and goes on if you add him again.`,
  bn: `তাঁর মনিটরিং ${day} পর্যন্ত চালু আছে। তাঁকে আবার যোগ করলে সেটি চলবে।`,
});

/** Who drives for the user. */
export default function Drivers() {
  const { t } = useTexts();
  const read = useDrivers();
  const { drivers = [] } = read;
  // The cards say who drives which.
  useVehicles({ fresh: useUserIs(isCustomer) });
  // Both whom to remove and whether the question is open: null means that nothing is asked.
  const [unwanted, setUnwanted] = useState<DriverRecord | null>(null);
  // Hooks have to run on every render, so this one is called without an id, too, while nobody is
  // chosen.
  const remove = useDeleteDriver(unwanted?.Id);
  // Passed to send for both of its callbacks and to the question itself, so each of these ways
  // ends with nobody chosen.
  const close = () => setUnwanted(null);
  // With a day, the message gets a blank line and the notice about his monitoring; an empty string
  // adds nothing to the question.
  const until = paperDay(unwanted?.SteadixExpiryDate ?? '');
  // The button to add somebody stands above the list only when there are drivers, because the
  // empty list offers the same action itself.
  return (
    <>
      <LoadedList
        from={read}
        onPull={() => renew('driver')}
        rows={drivers}
        keyOf={({ Id }) => Id}
        header={drivers.length ? <AddButton text={t('driver_add:title')} onPress={add} /> : undefined}
        empty={<NoDrivers onAdd={add} />}
        style={sharedStyles.bgGray}
      >
        {(driver) => <DriverCard driver={driver} onDelete={setUnwanted} />}
      </LoadedList>
      <BottomNavBar active="drivers" />
      {unwanted && (
        <DeleteQuestion
          message={
            t('alert:confirmation_d', { title: driverName(unwanted) }) + (until && `\n\n${t(lastsUntil(until))}`)
          }
          isLoading={remove.isSending}
          onConfirm={() => remove.send({ driverId: unwanted.Id }, close, close)}
          onClose={close}
        />
      )}
    </>
  );
}
