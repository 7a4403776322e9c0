/*
 * Draws the fields of a garage's profile in four groups: basics, services, wash plant and terms.
 * The groups keep no answers of their own: they show those of the form they are given and report a
 * change as a partial object through its `answer`. All four can therefore stand on one page over
 * one form, and saving is left to the form's owner.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { Heading } from '#/components/basics/Heading';
import { CONTENT_SPACING } from '#/components/basics/styles';
import { HourField } from '#/components/choices/HourField';
import { OptionToggleCard } from '#/components/choices/OptionToggleCard';
import { SelectField } from '#/components/choices/SelectField';
import { DateField } from '#/components/fields/DateField';
import { TextField } from '#/components/fields/TextField';
import { midnight, parseDate, plainDay } from '#/i18n/dates';
import { BengaliDigits } from '#/i18n/numbers';
import { useTexts, type TextPair } from '#/i18n/texts';
import { deliveryOptions, type GarageProfileRecord } from '#/records/garages';
import { days } from '#/records/week';
import { useToday } from '#/state/clock';
import { typedInto, type Form } from '#/state/form';
import { inOrder, services, type GarageAnswers } from './profileForm';

type Props = Form<GarageAnswers>;

/**
 * The value is what `rank` holds. A label is either a text key or a pair of languages, since t
 * takes both.
 */
const levels = [
  { value: 1, label: 'garage:regular' },
  { value: 2, label: 'garage:standard' },
  { value: 3, label: { en: 'Advanced', bn: 'এডভান্সড' } },
] as const;

/**
 * Not a day but the selector's entry for having no days off; it serves both as the value and as
 * the English label.
 */
const OPEN = 'Open Everyday';

/** What it is called, where it is, and how it works. */
export function GarageBasics({ profile, ...form }: Props & { profile: GarageProfileRecord }) {
  const { t } = useTexts();
  // The profile is kept apart from the form because only the pending mark needs it; the rest stays
  // in one piece for typedInto.
  const { answers, answer } = form;
  // Undefined when the rank is none of the three, and then no text is passed as `shown`. With rank
  // 2 and IsRankPending set, the field shows the label of level 2 followed by " (Pending)".
  const level = levels.find(({ value }) => value === answers.rank);
  return (
    <>
      <TextField
        required
        label={t('garageProfile:garage_name')}
        placeholder={t('garageProfile:enter_name')}
        {...typedInto(form, 'name')}
      />
      <TextField
        multiline
        label={t('garageProfile:description')}
        placeholder={t('garageProfile:enter_description')}
        {...typedInto(form, 'description')}
      />
      <TextField
        multiline
        label={t('garageProfile:address')}
        placeholder={t('garageProfile:enter_address')}
        {...typedInto(form, 'address')}
      />
      <View style={{ flexDirection: 'row', gap: CONTENT_SPACING }}>
        <HourField
          title={t('garageProfile:opening_time')}
          value={answers.opens}
          onChange={(opens) => answer({ opens })}
        />
        <HourField
          title={t('garageProfile:closing_time')}
          value={answers.closes}
          onChange={(closes) => answer({ closes })}
        />
      </View>
      <SelectField
        required
        title={t('garageProfile:garage_type')}
        label={t({ en: 'Select Type', bn: 'সিলেক্ট করুন' })}
        shown={level && t(level.label) + (profile.IsRankPending ? ' (Pending)' : '')}
        data={levels.map(({ value, label }) => ({ value, label: t(label) }))}
        selected={answers.rank}
        onChange={(rank) => answer({ rank })}
      />
      <SelectField
        title={t('garageProfile:delOpt')}
        label={t({ en: 'Select Option', bn: 'সিলেক্ট করুন' })}
        data={deliveryOptions.map(({ value, label }) => ({ value, label: t(label) }))}
        selected={answers.delivery}
        onChange={(delivery) => answer({ delivery })}
      />
    </>
  );
}

const Section = ({ title, children }: { title: string; children: ReactNode }) => (
  <View style={{ gap: CONTENT_SPACING }}>
    <Heading>{title}</Heading>
    {children}
  </View>
);

export function GarageServices({ answers, answer }: Props) {
  const { t } = useTexts();
  // The flag of a service is also the key of its answer, so one toggle reports, for instance, {
  // HasPaintService: true }. The toggle for the paint booth appears only while painting is
  // switched on; hiding it doesn't touch its answer here.
  return (
    <Section title={t('garageProfile:service_list')}>
      <View style={{ gap: CONTENT_SPACING / 2 }}>
        {services
          .filter(([flag]) => flag !== 'HasPaintBooth' || answers.HasPaintService)
          .map(([flag, label]) => (
            <OptionToggleCard
              key={flag}
              label={t(label)}
              checked={answers[flag]}
              onChange={(has) => answer({ [flag]: has })}
            />
          ))}
      </View>
    </Section>
  );
}

export function WashPlant({ answers, answer }: Props) {
  const { t } = useTexts();
  // Today is the earliest day that the date field is given. The answer has a space between date
  // and time, which is replaced by a T for the field: "2026-01-07 00:00:00" goes in as
  // "2026-01-07T00:00:00". A picked day goes back through parseDate and midnight, and an empty
  // answer is passed on as it is.
  const today = useToday();
  const select = t('orders:select');
  // An empty list of days off means open every day, so [] is shown as [OPEN] selected. What the
  // user picks may contain OPEN as well and goes through inOrder before it becomes the answer.
  return (
    <Section title={t('garageProfile:wash_plant')}>
      <SelectField
        title={t('garageProfile:num_Wash_plant')}
        label={select}
        data={[0, 1, 2, 3, 4, 5].map((value) => ({ value, label: String(value) }))}
        selected={answers.plants}
        onChange={(plants) => answer({ plants })}
      />
      <SelectField
        title={t('garageProfile:avg_wash_time')}
        label={select}
        data={[10, 15, 20, 25, 30, 35, 40, 45].map((value) => ({
          value,
          label: t(counted(value, { en: 'minutes', bn: 'মিনিট' })),
        }))}
        selected={answers.washTime}
        onChange={(washTime) => answer({ washTime })}
      />
      <SelectField
        multiple
        title={t('garageProfile:off_days')}
        sheetTitle={t('garageProfile:select_offdays')}
        doneText={t({ en: 'Done', bn: 'সেভ করুন' })}
        data={[
          { value: OPEN, label: t({ en: OPEN, bn: 'প্রতিদিন খোলা' }) },
          ...days.map((day) => ({ value: day.en, label: t(day) })),
        ]}
        selected={answers.daysOff.length ? answers.daysOff : [OPEN]}
        onChange={(chosen) => answer({ daysOff: inOrder(chosen) })}
      />
      <DateField
        label={t('garageProfile:next_off_day')}
        placeholder={select}
        value={answers.nextDayOff && answers.nextDayOff.replace(' ', 'T')}
        min={today}
        format={(day) => plainDay(day)}
        onChange={(day) => answer({ nextDayOff: midnight(parseDate(day)!) })}
      />
    </Section>
  );
}

/** "3 Month", "৩ মাস". */
const counted = (count: number, what: TextPair) => ({
  en: `${count} ${what.en}`,
  bn: `${BengaliDigits(count)} ${what.bn}`,
});

/** What it promises, and what it could do besides. */
export function GarageTerms(form: Props) {
  // The form is taken whole rather than unpacked in the parameters, since typedInto needs it for
  // the two text fields.
  const { t } = useTexts();
  const { answers, answer } = form;
  // The warranty is held as a bare number of months; `counted` only makes the label, so 3 is shown
  // as "3 Month" and reported as 3.
  return (
    <>
      <SelectField
        title={t({ en: 'Warranty Period', bn: 'ওয়ারেন্টির মেয়াদ' })}
        label={t('garage:warranty')}
        data={[1, 3, 6, 9, 12].map((value) => ({ value, label: t(counted(value, { en: 'Month', bn: 'মাস' })) }))}
        selected={answers.warranty}
        onChange={(warranty) => answer({ warranty })}
      />
      <TextField
        multiline
        label={t('garageProfile:other_services')}
        placeholder={t('garageProfile:enter_other_services')}
        {...typedInto(form, 'otherServices')}
      />
      <TextField
        multiline
        label={t('garageProfile:ensure_better_service')}
        placeholder={t('garageProfile:enter_feedback')}
        {...typedInto(form, 'needs')}
      />
    </>
  );
}
