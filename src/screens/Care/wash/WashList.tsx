/*
 * Shows which times of a wash plant are booked on a chosen day. The garage comes from the
 * signed-in user's record; without one a notice takes the place of the plants. WashPlants reads
 * the plants for the garage and day, and hands the one that is looked at to the function below,
 * which picks out the booked times.
 */
import { useState } from 'react';
import { OptionList } from '#/components/choices/OptionList';
import { FormPage } from '#/components/page/FormPage';
import { Notice } from '#/components/page/Notice';
import { useTexts } from '#/i18n/texts';
import { garageNumber } from '#/records/garages';
import { slotsOf, slotText } from '#/records/washes';
import { useDayAhead } from '#/state/clock';
import { useAuth } from '#/state/session';
import { WashDayField, WashPlants } from './WashDay';

/** When cars come to be washed in the user's garage. */
export default function WashList() {
  const { t } = useTexts();
  const garage = useAuth(({ userInfo }) => garageNumber(userInfo));
  const [chosen, setDay] = useState<string | null>(null);
  const day = useDayAhead(chosen);
  // Kept when the day changes: WashPlants falls back to the first plant if this id isn't among
  // those of the new day.
  const [plant, setPlant] = useState<number | null>(null);
  return (
    <FormPage>
      <WashDayField value={day} onChange={setDay} />
      {garage ? (
        <WashPlants garage={garage} day={day} plant={plant} onPlant={setPlant}>
          {(plant) => {
            const booked = slotsOf(plant).filter(({ IsBooked }) => IsBooked);
            if (!booked.length)
              return <Notice icon="calendar-blank" text={t({ en: 'No booking for this date', bn: 'কোন বুকিং নেই' })} />;
            // The list is only for reading, so its entries are disabled and a change does nothing.
            return (
              <OptionList
                data={booked.map((slot) => ({ value: slot.Id, label: slotText(slot), isDisable: true }))}
                selected={null}
                onChange={() => undefined}
              />
            );
          }}
        </WashPlants>
      ) : (
        <Notice icon="garage-alert" text={t('edit_profile:no_workshop')} />
      )}
    </FormPage>
  );
}
