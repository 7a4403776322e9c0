import { View } from 'react-native';
import { sharedStyles } from '#/components/basics/styles';
import { byTheClock } from '#/i18n/dates';
import { SelectField } from './SelectField';

interface Props {
  title: string;
  /** Shown while none is chosen. */
  label?: string;
  /** "09:30"; null when none is chosen. */
  value: string | null;
  onChange: (hour: string) => void;
  disabled?: boolean;
}

const halfHours = Array.from({ length: 48 }, (_, turn) => {
  const hour = String(Math.floor(turn / 2)).padStart(2, '0');
  return `${hour}:${turn % 2 ? '30' : '00'}`;
});

/** An hour of the day, beside another; one between the half hours stays to be chosen. */
export function HourField({ value, ...field }: Props) {
  const hours = !value || halfHours.includes(value) ? halfHours : [value, ...halfHours];
  return (
    <View style={sharedStyles.flex}>
      <SelectField {...field} data={hours.map((hour) => ({ value: hour, label: byTheClock(hour) }))} selected={value} />
    </View>
  );
}
