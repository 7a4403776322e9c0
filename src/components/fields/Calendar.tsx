/*
 * Shows one month as a grid of days, or a list of years in its place, and hands each pressed day
 * to `onPick`. The month on view and the choice between grid and list are state of `Calendar`; the
 * picked days belong to the owner and come back as `from` and `to`. Picking a year only moves the
 * month and returns to the grid, so the owner hears of days alone. The sizes at the end tie both
 * views to one height.
 */
import dayjs from 'dayjs';
import { useRef, useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { COLOR_GRAY_400, COLOR_PRIMARY, COLOR_TURQUOISE_100 } from '#/components/basics/colors';
import { Icon } from '#/components/basics/Icon';
import { IconButton } from '#/components/basics/IconButton';
import { CONTENT_SPACING, RADIUS, sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { Touchable } from '#/components/basics/Touchable';
import { BengaliDigits } from '#/i18n/numbers';
import { useTexts } from '#/i18n/texts';
import { useAnnounced } from '#/state/announce';
import { useToday } from '#/state/clock';

interface Props {
  /** What is picked: a day, or the first and the last of several. */
  from?: Date;
  to?: Date;
  /** The first day that can be picked. */
  min?: Date;
  /**
   * Gets midnight, local time, of the pressed day. Days before `min` are disabled and don't get
   * here.
   */
  onPick: (day: Date) => void;
}

/** A month at a time to pick days from; its name leads to the years. */
export function Calendar({ from, to, min, onPick }: Props) {
  const { t, isBn } = useTexts();
  // The month below is worked out from `today`, `from` and `min` on the first render only; when
  // these change later, the month on view stays. With today 5 March and `min` 10 May it opens on
  // May.
  const today = useToday();
  // A day that has passed may lie months before the first that can be picked.
  const [month, setMonth] = useState(() => dayjs(Math.max(+(from ?? today), +(min ?? 0))).startOf('month'));
  const [isYears, setYears] = useState(false);
  const title = month.toDate().toLocaleDateString(isBn ? 'bn' : 'en', { month: 'long', year: 'numeric' });
  useAnnounced(title, true);
  return (
    <View style={styles.calendar}>
      <View style={sharedStyles.flexRowSpaced}>
        <IconButton
          icon="chevron-left"
          label={t({ en: 'Previous month', bn: 'আগের মাস' })}
          onPress={() => setMonth(month.subtract(1, 'month'))}
        />
        <Touchable aria-label={title} aria-expanded={isYears} onPress={() => setYears(!isYears)} style={styles.title}>
          <Text style={sharedStyles.mediumBoldText}>{title}</Text>
          <Icon name={isYears ? 'chevron-up' : 'chevron-down'} size={20} />
        </Touchable>
        <IconButton
          icon="chevron-right"
          label={t({ en: 'Next month', bn: 'পরের মাস' })}
          onPress={() => setMonth(month.add(1, 'month'))}
        />
      </View>
      {isYears ? (
        <Years
          year={month.year()}
          thisYear={today.getFullYear()}
          onPick={(year) => {
            // `month` is the first of its month, so a change of year can't run into a day that the
            // new year lacks, as 29 February would.
            setMonth(month.year(year));
            setYears(false);
          }}
        />
      ) : (
        <Days month={month} today={today} from={from} to={to} min={min} onPick={onPick} />
      )}
    </View>
  );
}

/**
 * With no `to` the period is the single day `from`: it is drawn as an end, and nothing lies
 * between.
 */
function Days({ month, today, from, to = from, min, onPick }: Props & { month: dayjs.Dayjs; today: Date }) {
  const { isBn } = useTexts();
  // Counts on from `month`, which has to be the first: for 29 days the index runs from 0 to 28 and
  // gives the 1st to the 29th.
  const days = Array.from({ length: month.daysInMonth() }, (_, index) => month.add(index, 'day').toDate());
  // `WEEK` starts on a Sunday, so the index here is the same as that of `getDay()`. The full names
  // go into the label of each day, as the narrow ones above the grid are hidden from screen
  // readers.
  const weekdays = WEEK.map((day) => day.toLocaleDateString(isBn ? 'bn' : 'en', { weekday: 'long' }));
  const isSame = (day: Date, other?: Date) => dayjs(day).isSame(other, 'day');
  // The empty view before the first day pushes it under its weekday: a month that begins on a
  // Wednesday, day 3, gets 3 × 14.28 = 42.84% of blank width.
  return (
    <View style={styles.days}>
      {WEEK.map((day) => (
        <Text key={+day} aria-hidden style={styles.weekday}>
          {day.toLocaleDateString(isBn ? 'bn' : 'en', { weekday: 'narrow' })}
        </Text>
      ))}
      <View style={{ width: `${month.day() * DAY}%` }} />
      {days.map((day) => {
        const number = isBn ? BengaliDigits(day.getDate()) : day.getDate();
        // The check of `from` must come first: dayjs reads undefined as the present moment, so
        // without it today would be marked when nothing is picked.
        const isEnd = !!from && (isSame(day, from) || isSame(day, to));
        // The ends are taken out by calendar day, because `from` and `to` may carry a time:
        // midnight of the last day is before a `to` at noon.
        const isBetween = !!from && !!to && day > from && day < to && !isEnd;
        // Compared by whole days, so that the day of `min` itself can be picked even when `min`
        // has a later hour than midnight.
        const isOver = !!min && dayjs(day).isBefore(min, 'day');
        return (
          <Touchable
            key={day.getDate()}
            aria-label={`${number}, ${weekdays[day.getDay()]}`}
            aria-selected={isEnd || isBetween}
            disabled={isOver}
            onPress={() => onPick(day)}
            style={[styles.day, isBetween && { backgroundColor: COLOR_TURQUOISE_100 }]}
          >
            <View style={[styles.disc, isSame(day, today) && styles.today, isEnd && styles.end]}>
              <Text
                style={[sharedStyles.valueText, isOver && { color: COLOR_GRAY_400 }, isEnd && sharedStyles.textWhite]}
              >
                {number}
              </Text>
            </View>
          </Touchable>
        );
      })}
    </View>
  );
}

/** From the oldest user's birth to the longest contract's end. */
const FIRST_YEAR = 1930;
const YEARS_AHEAD = 20;
/**
 * Sets the columns, the width of a year's cell and the row to scroll to, which therefore agree.
 */
const YEARS_IN_ROW = 4;

interface YearsProps {
  year: number;
  thisYear: number;
  onPick: (year: number) => void;
}

function Years({ year, thisYear, onPick }: YearsProps) {
  const { isBn } = useTexts();
  const list = useRef<FlatList>(null);
  // Rows count from 0: for 2026 it is (2026 − 1930) / 4 = 24. Once laid out, the list scrolls to
  // two rows before it, at 22 × 44 = 968, so that the chosen year has earlier ones above it.
  const row = Math.floor((year - FIRST_YEAR) / YEARS_IN_ROW);
  // Both ends are included, hence the + 1: with 2026 as this year the list runs from 1930 to 2046,
  // 117 years.
  const years = Array.from({ length: thisYear + YEARS_AHEAD - FIRST_YEAR + 1 }, (_, index) => FIRST_YEAR + index);
  return (
    <FlatList
      data={years}
      numColumns={YEARS_IN_ROW}
      keyExtractor={String}
      getItemLayout={(_, row) => ({ length: ROW, offset: ROW * row, index: row })}
      ref={list}
      onLayout={() => list.current?.scrollToOffset({ offset: ROW * (row - 2), animated: false })}
      renderItem={({ item }) => (
        <Touchable aria-selected={item === year} onPress={() => onPick(item)} style={styles.year}>
          <Text style={[sharedStyles.valueText, item === year && [sharedStyles.textBrand, { fontWeight: '700' }]]}>
            {isBn ? BengaliDigits(item) : item}
          </Text>
        </Touchable>
      )}
      style={{ flexGrow: 0, height: GRID }}
    />
  );
}

/** Some week, from its Sunday on. */
const WEEK = Array.from({ length: 7 }, (_, day) => new Date(2023, 0, 1 + day));
/** Of the width: a seventh, rounded down. */
const DAY = 14.28;
/**
 * Height of a row of days and of a row of years. The year list computes its offsets from it
 * without measuring, so the cells must really be this high.
 */
const ROW = 44;
const WEEKDAYS = 24;
/** A month may touch six weeks: nothing moves from one to the next. */
const GRID = WEEKDAYS + 6 * ROW;

const styles = StyleSheet.create({
  calendar: { flexShrink: 1, padding: CONTENT_SPACING, paddingTop: CONTENT_SPACING / 2 },
  title: { flexDirection: 'row', alignItems: 'center', gap: 4, minHeight: 44, paddingHorizontal: CONTENT_SPACING },
  days: { flexDirection: 'row', flexWrap: 'wrap', alignContent: 'flex-start', minHeight: GRID },
  weekday: {
    ...sharedStyles.smallText,
    ...sharedStyles.subText,
    ...sharedStyles.centeredText,
    width: `${DAY}%`,
    minHeight: WEEKDAYS,
  },
  day: { width: `${DAY}%`, height: ROW, alignItems: 'center', justifyContent: 'center' },
  disc: { width: 40, height: 40, alignItems: 'center', justifyContent: 'center', borderRadius: RADIUS.round },
  today: { borderWidth: 1, borderColor: COLOR_PRIMARY },
  end: { backgroundColor: COLOR_PRIMARY },
  year: { width: `${100 / YEARS_IN_ROW}%`, height: ROW, alignItems: 'center', justifyContent: 'center' },
});
