/*
 * Draws a week as one card a day, where a day can be ticked and unfolded to choose its hours. The
 * week itself belongs to the parent: each press is turned into a new week by the given rules and
 * handed up through `onChange`. What is kept here is just whether a day stands open. Day reports
 * what was pressed, and WeekPicker adds the id of the day before it asks the rules.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { COLOR_GRAY_400, COLOR_PRIMARY } from '#/components/basics/colors';
import { Icon } from '#/components/basics/Icon';
import { IconButton } from '#/components/basics/IconButton';
import { CONTENT_SPACING, sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { Touchable } from '#/components/basics/Touchable';
import { HourField } from '#/components/choices/HourField';
import { OptionList } from '#/components/choices/OptionList';
import { useTexts, type TextPair } from '#/i18n/texts';
import type { ShareDay } from '#/records/sharing';
import { daySlots, OWN_TIMES, type WeekRules } from '#/records/week';

interface Props {
  /** `offeredWeek` or `wantedWeek`. */
  rules: WeekRules;
  /**
   * May lack days. The cards follow `rules.days`, not this list, so a day without an entry is
   * still drawn, unticked and without hours.
   */
  week: ShareDay[];
  onChange: (week: ShareDay[]) => void;
}

/** The days of a week, each with its hours. */
export const WeekPicker = ({ rules, week, onChange }: Props) => (
  <View style={{ gap: CONTENT_SPACING / 2 }}>
    {rules.days.map(({ id, ...name }) => (
      <Day
        key={id}
        name={name}
        day={week.find((day) => day.id === id)}
        onPress={() => onChange(rules.pressDay(week, id))}
        onSlot={(slot) => onChange(rules.pressSlot(week, id, slot))}
        onTimes={(times) => onChange(rules.setTimes(week, id, times))}
      />
    ))}
  </View>
);

interface DayProps {
  name: TextPair;
  /** Missing until it is touched. */
  day: ShareDay | undefined;
  onPress: () => void;
  /**
   * Takes the one slot that changed, while OptionList reports the whole selection. Day finds it by
   * comparing the two: with 1 and 2 chosen and 1, 2 and 4 reported, 4 is the slot. The lists must
   * differ in a slot, or there is none to find.
   */
  onSlot: (slot: number) => void;
  /**
   * Holds just the end that was changed, so the rules have to keep the other one.
   */
  onTimes: (times: { fromTime?: string; toTime?: string }) => void;
}

function Day({ name, day, onPress, onSlot, onTimes }: DayProps) {
  const { t } = useTexts();
  // Apart from the tick: the button at the side unfolds a day without choosing it.
  const [isOpen, setOpen] = useState(false);
  const isChosen = !!day?.isActive;
  // Slots that are switched off, or whose id has no entry in `daySlots`, are left out; the labels
  // below rely on that when they look an id up. The own times are taken from the first slot that
  // remains, so when OWN_TIMES is chosen it has to come first.
  const chosen = (day?.slots ?? []).filter(({ id, isActive }) => isActive && daySlots[id]);
  const slots = chosen.map(({ id }) => id);
  return (
    <View style={[sharedStyles.card, isChosen && sharedStyles.chosen]}>
      <View style={sharedStyles.flexRow}>
        <IconButton
          icon={isOpen ? 'minus-circle-outline' : 'plus-circle-outline'}
          label={t({ en: `Hours on ${name.en}`, bn: `${name.bn}বারের সময়` })}
          aria-expanded={isOpen}
          color={COLOR_PRIMARY}
          onPress={() => setOpen(!isOpen)}
        />
        <Touchable
          role="checkbox"
          aria-checked={isChosen}
          onPress={() => {
            // `isChosen` is still the state before the press: ticking a day unfolds its hours, and
            // unticking folds them away.
            setOpen(!isChosen);
            onPress();
          }}
          style={styles.day}
        >
          <View style={sharedStyles.flex}>
            <Text style={sharedStyles.mediumSemiBoldText}>{t(name)}</Text>
            {!isOpen && slots.length > 0 && (
              <Text style={[sharedStyles.smallText, sharedStyles.subText]}>
                {slots.map((slot) => t(daySlots[slot]!.label)).join(', ')}
              </Text>
            )}
          </View>
          <Icon
            name={isChosen ? 'check-circle' : 'checkbox-blank-circle-outline'}
            color={isChosen ? COLOR_PRIMARY : COLOR_GRAY_400}
          />
        </Touchable>
      </View>
      {isOpen && (
        <View style={styles.slots}>
          <OptionList
            multiple
            label={t(name)}
            data={daySlots.map(({ id, label, hint }) => ({
              value: id,
              label: t(label),
              description: hint && t(hint),
            }))}
            selected={slots}
            onChange={(pressed) => onSlot(daySlots.find(({ id }) => pressed.includes(id) !== slots.includes(id))!.id)}
            subView={(slot) => slot === OWN_TIMES && <OwnTimes {...chosen[0]!} onChange={onTimes} />}
          />
        </View>
      )}
    </View>
  );
}

interface TimesProps extends Pick<ShareDay['slots'][number], 'fromTime' | 'toTime'> {
  onChange: DayProps['onTimes'];
}

/**
 * The schedule keeps seconds and the field does not. '09:30:00' is cut to '09:30' for showing, and
 * a picked '14:00' goes back as '14:00:00'. A time that is not set yet is passed on as it is.
 */
function OwnTimes({ fromTime, toTime, onChange }: TimesProps) {
  const { t } = useTexts();
  const label = t({ en: 'Tap to select', bn: 'সিলেক্ট করুন' });
  return (
    <View style={styles.times}>
      <HourField
        label={label}
        title={t({ en: 'Start time', bn: 'শুরুর সময়' })}
        value={fromTime && fromTime.slice(0, 5)}
        onChange={(hour) => onChange({ fromTime: `${hour}:00` })}
      />
      <HourField
        label={label}
        title={t({ en: 'End time', bn: 'শেষের সময়' })}
        value={toTime && toTime.slice(0, 5)}
        onChange={(hour) => onChange({ toTime: `${hour}:00` })}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  day: { flex: 1, flexDirection: 'row', alignItems: 'center', minHeight: 56, paddingRight: CONTENT_SPACING },
  slots: { padding: CONTENT_SPACING / 2 },
  times: { gap: CONTENT_SPACING },
});
