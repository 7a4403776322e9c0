/*
 * Lets a user say when something is needed: once, with a date, an hour and a length, or regularly,
 * on certain days of the week. No answer is kept here; times comes from the caller, and each field
 * reports its change through onChange. The choice of how decides between OnceFields and the
 * WeekPicker. For "now", the date and the hour are shown but locked, and switching to "later"
 * copies a start into the answers, from where it can be edited.
 */
import { View } from 'react-native';
import { Heading } from '#/components/basics/Heading';
import { CONTENT_SPACING, sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { HourField } from '#/components/choices/HourField';
import { OptionList } from '#/components/choices/OptionList';
import { OptionTiles } from '#/components/choices/OptionTiles';
import { SelectField } from '#/components/choices/SelectField';
import { DateField } from '#/components/fields/DateField';
import { dayText, daysFrom, paperDay } from '#/i18n/dates';
import { useTexts } from '#/i18n/texts';
import type { DurationUnit } from '#/records/sharing';
import { wantedWeek } from '#/records/week';
import { useNow, useToday } from '#/state/clock';
import { WeekPicker } from '../schedule/WeekPicker';
import { startOf, units, type Times } from './times';

/**
 * Runs from 1 to 10, as index starts at 0. The value stays a number for the answer while the label
 * has to be text, and the same ten lengths are offered for each unit.
 */
const lengths = Array.from({ length: 10 }, (_, index) => ({ value: index + 1, label: String(index + 1) }));

interface Props {
  label: string;
  /**
   * Holds the single date and the week side by side. Switching how sends nothing but how, so what
   * was entered for the other form isn't cleared from here.
   */
  times: Times;
  /**
   * Gets only the fields that changed, so the caller has to merge them into times; replacing times
   * would lose the rest.
   */
  onChange: (change: Partial<Times>) => void;
}

/** When something is needed, and for how long. */
export function TimesFields({ label, times, onChange }: Props) {
  const { t } = useTexts();
  return (
    <>
      <Heading>{label}</Heading>
      <OptionList
        required
        label={label}
        data={[
          { value: 'once', label: t('driver:once') },
          { value: 'regular', label: t('driver:regular') },
        ]}
        selected={times.how}
        onChange={(how) => onChange({ how })}
        subView={(how) =>
          how === 'once' ? (
            <OnceFields label={label} times={times} onChange={onChange} />
          ) : (
            <>
              <Text style={sharedStyles.mediumBoldText}>{t({ en: 'Weekly days', bn: 'কবে' })}</Text>
              <WeekPicker rules={wantedWeek} week={times.week} onChange={(week) => onChange({ week })} />
            </>
          )
        }
      />
    </>
  );
}

function OnceFields({ label, times, onChange }: Props) {
  const { t } = useTexts();
  // Stands in for the date while isLater is false, when times.date is not what counts.
  const today = useToday();
  // Cuts off the seconds for the hour field, so "07:05:00" becomes "07:05". An hour that is picked
  // gets ":00" added again, which keeps times.time in its form of three parts.
  const time = useNow(() => startOf(times).time.slice(0, 5));
  const { isLater, length, unit } = times;
  // The tiles work with 0 and 1, hence Number(isLater) on the way in and a plain truth test on the
  // way out. Choosing "later" stores the flag and the start together, so the fields open on a
  // matching date and time instead of older ones. Going back to "now" changes the flag alone.
  return (
    <View style={{ gap: CONTENT_SPACING }}>
      <OptionTiles
        label={label}
        data={[
          { value: 0, label: t('driver:now') },
          { value: 1, label: t('driver:later') },
        ]}
        selected={Number(isLater)}
        onChange={(later) => onChange(later ? { isLater: true, ...startOf(times) } : { isLater: false })}
      />
      <View style={styles.pair}>
        <View style={styles.wide}>
          <DateField
            label="From Date"
            value={isLater ? times.date : dayText(today)}
            format={(day) => paperDay(dayText(day), 'Do MMM YYYY')}
            min={daysFrom(today, 1)}
            disabled={!isLater}
            onChange={(date) => onChange({ date })}
          />
        </View>
        <HourField
          title="Time"
          value={time}
          disabled={!isLater}
          onChange={(hour) => onChange({ time: `${hour}:00` })}
        />
      </View>
      <Text style={sharedStyles.mediumBoldText}>{t({ en: 'Duration', bn: 'কতক্ষণ?' })}</Text>
      <View style={styles.pair}>
        <View style={styles.wide}>
          <SelectField
            title="Time length"
            sheetTitle={t({ en: 'Time period', bn: 'সময়সীমা' })}
            data={lengths}
            selected={length}
            onChange={(length) => onChange({ length })}
          />
        </View>
        <View style={sharedStyles.flex}>
          <SelectField
            title="Unit"
            sheetTitle={t('garage:unit')}
            data={Object.entries(units).map(([value, name]) => ({ value: value as DurationUnit, label: t(name) }))}
            selected={unit}
            onChange={(unit) => onChange({ unit })}
          />
        </View>
      </View>
    </View>
  );
}

/**
 * Without as const, flexDirection would widen to string, which the style types don't accept.
 */
const styles = {
  pair: { flexDirection: 'row', gap: CONTENT_SPACING },
  wide: { flex: 1.4 },
} as const;
