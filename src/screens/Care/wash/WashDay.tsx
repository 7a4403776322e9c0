import type { ReactNode } from 'react';
import { useRead } from '#/api/calls';
import { ApiEndpoints } from '#/api/endpoints';
import { OptionTiles } from '#/components/choices/OptionTiles';
import { DateField } from '#/components/fields/DateField';
import { FieldFrame } from '#/components/fields/FieldFrame';
import { Loaded } from '#/components/page/Loaded';
import { Notice } from '#/components/page/Notice';
import { dayText, daysFrom, paperDay, zonedText } from '#/i18n/dates';
import { useTexts } from '#/i18n/texts';
import { isFree, slotsOf, type WashPlant } from '#/records/washes';
import { useDayLeft, useToday } from '#/state/clock';

/** The plants of a garage on one day. Staff name their garage by its code. */
export function useWashPlants(garage: number | string | null | undefined, day: string) {
  const question = { GarageId: garage ?? 0, BookingDate: zonedText(day) };
  const read = useRead(ApiEndpoints.GET_CAR_WASH_SLOTS, question, { when: !!garage });
  return { ...read, plants: read.data?.Bookings ?? [] };
}

/** The day that was chosen. Without one it is today, or tomorrow once no time of the garage's is left. */
export function useWashDay(chosen: string | null, garage: number | string | null | undefined) {
  const today = useToday();
  const slots = useWashPlants(garage, dayText(today)).plants.flatMap(slotsOf);
  const isOver = slots.length > 0 && !slots.some(isFree);
  return useDayLeft(chosen) ?? dayText(daysFrom(today, isOver ? 1 : 0));
}

/** Written in English in both languages. */
function washDay(day: Date, today: Date) {
  const ahead = [0, 1].find((days) => +daysFrom(today, days) === +day);
  return ahead === undefined ? paperDay(dayText(day)) : ['Today', 'Tomorrow'][ahead]!;
}

interface DayProps {
  value: string;
  onChange: (day: string) => void;
}

export function WashDayField(props: DayProps) {
  const { t } = useTexts();
  const today = useToday();
  return (
    <DateField
      label={t({ en: 'Washing Date', bn: 'ওয়াশের তারিখ' })}
      format={(day) => washDay(day, today)}
      min={today}
      {...props}
    />
  );
}

interface Props {
  garage: number | string | null | undefined;
  day: string;
  /** The one that is looked at; null is the first. */
  plant: number | null;
  onPlant: (id: number) => void;
  /** The times of the plant that is looked at. */
  children: (plant: WashPlant) => ReactNode;
}

/** The plants of a garage on a day, one at a time. */
export function WashPlants({ garage, day, plant: shown, onPlant, children }: Props) {
  const { t } = useTexts();
  const read = useWashPlants(garage, day);
  const plant = read.plants.find(({ PlantId }) => PlantId === shown) ?? read.plants[0];
  const label = t({ en: 'Plant', bn: 'প্ল্যান্ট' });
  return (
    <Loaded
      from={read}
      empty={<Notice icon="calendar-remove" text={t({ en: 'Not open in this date', bn: 'এই তারিখে খোলা নেই' })} />}
    >
      {() =>
        plant && (
          <>
            <FieldFrame label={label}>
              <OptionTiles
                label={label}
                columns={3}
                data={read.plants.map(({ PlantId }, index) => ({ value: PlantId, label: `${label} ${index + 1}` }))}
                selected={plant.PlantId}
                onChange={onPlant}
              />
            </FieldFrame>
            <FieldFrame label={t({ en: 'Date', bn: 'সময়' })}>{children(plant)}</FieldFrame>
          </>
        )
      }
    </Loaded>
  );
}
