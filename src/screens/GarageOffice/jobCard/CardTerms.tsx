/*
 * Shows two terms of a job card and lets those who may change them do so: how long the work is
 * warranted, and on what day and at what time it is to be done. Both parts read the terms from the
 * card they are given and write them with changeTerms under its reqId. They keep no copy of the
 * terms, apart from the months being typed in the dialog. Who may edit is decided by the card,
 * through canWarrant for the months and canEdit for the day.
 */
import { useState, type ReactNode } from 'react';
import { View } from 'react-native';
import { PositiveButton } from '#/components/basics/Button';
import { CheckedText } from '#/components/basics/CheckedText';
import { Chevron } from '#/components/basics/Chevron';
import { Heading } from '#/components/basics/Heading';
import { CONTENT_SPACING, sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { Touchable } from '#/components/basics/Touchable';
import { TimeSlotField, timesOfDay } from '#/components/choices/TimeSlotField';
import { DateField } from '#/components/fields/DateField';
import { NumberField } from '#/components/fields/NumberField';
import { TitledModal } from '#/components/page/TitledModal';
import { dayText, longDate, monthsFrom, paperDay, parseDate } from '#/i18n/dates';
import { typedNumber } from '#/i18n/numbers';
import { useTexts } from '#/i18n/texts';
import { timeIsOver, useToday } from '#/state/clock';
import { changeTerms } from '#/state/jobCardDrafts';
import type { JobCard } from './useJobCard';

/**
 * Serves both as the title of the dialog and as the hidden label of its field, so the two can't
 * drift apart.
 */
const monthsLabel = { en: 'Warranty period(Months)', bn: 'ওয়ারেন্টির মেয়াদ(মাস)' };

/** How long the work is warranted. */
export function CardWarranty({ card }: { card: JobCard }) {
  const { t } = useTexts();
  // What the dialog holds depends on canWarrant: a field for the months, or the conditions to
  // read. Whether it opens at all depends on card.card; without that the row is disabled and has
  // no chevron, but still tells the period and its end.
  const { reqId, terms, canWarrant, begun } = card;
  const [isOpen, setOpen] = useState(false);
  const close = () => setOpen(false);
  // Worked out from the start and the months at every render instead of being stored, so it
  // follows a change of the months. The row and the conditions both get this one date and can't
  // disagree.
  const end = monthsFrom(begun, terms.months);
  return (
    <>
      <Touchable
        aria-haspopup="dialog"
        disabled={!card.card}
        onPress={() => setOpen(true)}
        style={[sharedStyles.row, sharedStyles.card]}
      >
        <Text style={[sharedStyles.mediumSemiBoldText, sharedStyles.flex]}>
          {t({ en: `Warranty Period (${terms.months} Months)`, bn: `ওয়ারেন্টির মেয়াদ (${terms.months} মাস)` })}
        </Text>
        <Text>{paperDay(dayText(end), 'D MMM, YYYY')}</Text>
        {!!card.card && <Chevron />}
      </Touchable>
      <TitledModal
        title={t(canWarrant ? monthsLabel : 'garage:warranty_details')}
        visibility={isOpen}
        onRequestClose={close}
      >
        {canWarrant ? (
          <Months months={terms.months} onChange={(months) => changeTerms(reqId, { months })} onDone={close} />
        ) : (
          <WarrantyTerms months={terms.months} end={end} />
        )}
      </TitledModal>
    </>
  );
}

/** When the work is to be done. */
export function CardDay({ card }: { card: JobCard }) {
  const { t } = useTexts();
  // The earliest day that can be picked. A day chosen before may have passed since then; it stays
  // in the field, and isDayOver puts an error beside it.
  const today = useToday();
  const { reqId, terms, canEdit } = card;
  // Both labels are used by the fields and by the plain facts further down, so they read the same
  // whether or not the card can be edited.
  const dayLabel = t({ en: 'Service date', bn: 'সার্ভিস ডেট' });
  const slotLabel = t({ en: 'Delivery time', bn: 'ডেলিভারি সময়' });
  // Undefined when no slot was agreed, or when the stored value is none of the known ones. The
  // plain view then leaves its line out.
  const slot = timesOfDay.find(({ value }) => value === terms.slot);
  if (canEdit)
    return (
      <>
        <DateField
          label={dayLabel}
          placeholder="Tap to select date"
          value={terms.day}
          min={today}
          format={(day) => longDate(day)}
          error={card.isDayOver ? t(timeIsOver) : null}
          onChange={(day) => changeTerms(reqId, { day })}
        />
        <TimeSlotField
          label={slotLabel}
          last={{ en: 'Night', bn: 'রাত' }}
          // What was agreed stays so when it is over.
          day={null}
          value={terms.slot}
          onChange={(slot) => changeTerms(reqId, { slot })}
        />
      </>
    );
  // Reached only by those who can't edit. One of the two facts is enough to show the block;
  // without either there isn't even an empty box that would add a gap to the page.
  if (!terms.day && !slot) return null;
  // A day that is set has to be one that parseDate can read, as its result is used without a
  // check.
  return (
    <View style={{ gap: CONTENT_SPACING / 2 }}>
      {terms.day && <Fact label={dayLabel}>{longDate(parseDate(terms.day)!)}</Fact>}
      {slot && <Fact label={slotLabel}>{slot.time}</Fact>}
    </View>
  );
}

const Fact = ({ label, children }: { label: string; children: ReactNode }) => (
  <View style={sharedStyles.flexRowSpaced}>
    <Text style={sharedStyles.mediumBoldText}>{label}</Text>
    <Text style={sharedStyles.mediumText}>{children}</Text>
  </View>
);

interface MonthsProps {
  months: number;
  /**
   * Gets a whole number above zero, once, when the button is pressed, and not at each keystroke.
   */
  onChange: (months: number) => void;
  onDone: () => void;
}

/**
 * Holds the months as a draft of its own. Nothing reaches the card until the button is pressed, so
 * closing the dialog in another way leaves the term as it was.
 */
function Months({ months, onChange, onDone }: MonthsProps) {
  const { t } = useTexts();
  // Text and not a number, so that the field can be empty while someone types. It starts from the
  // present months and doesn't follow them later.
  const [typed, setTyped] = useState(String(months));
  // The button asks for !(wanted > 0) and not for wanted <= 0, because comparing with NaN is false
  // either way: only the first form also disables it for text that gives no number. With three
  // characters at most, the highest term is 999 months.
  const wanted = typedNumber(typed, true);
  return (
    <View style={[sharedStyles.padding, { gap: CONTENT_SPACING }]}>
      <NumberField whole hideLabel label={t(monthsLabel)} value={typed} maxLength={3} onChangeText={setTyped} />
      <View style={sharedStyles.flexRow}>
        <PositiveButton
          text={t('jobCard:update')}
          disabled={!(wanted > 0)}
          onPress={() => {
            // The term is changed before the dialog closes. Both happen in the same press, so the
            // row behind already has the new months when it comes into view.
            onChange(wanted);
            onDone();
          }}
        />
      </View>
    </View>
  );
}

/** What the customer can rely on. */
function WarrantyTerms({ months, end }: { months: number; end: Date }) {
  // The language itself is needed besides t, because the bold words end the sentence in English
  // but stand in the middle of it in Bengali, where the rest has to follow them.
  const { t, isBn } = useTexts();
  // The same date as in the row, with the month written in full because there is room for it here.
  const day = paperDay(dayText(end), 'D MMMM YYYY');
  const bold = (text: string) => <Text style={sharedStyles.defaultBoldText}>{text}</Text>;
  return (
    <View style={[sharedStyles.padding, { gap: CONTENT_SPACING }]}>
      <Heading style={sharedStyles.mediumBoldText}>{t({ en: 'Warranty period', bn: 'ওয়ারেন্টির মেয়াদ' })}:</Heading>
      <Text>{t({ en: `${months} Months (Till ${day})`, bn: `${months} মাস (${day} পর্যন্ত)` })}</Text>
      <Heading style={sharedStyles.mediumBoldText}>{t('conditions:title')}:</Heading>
      <CheckedText>
        {t({
          en: 'Warranty is applicable for all parts and services in this job card',
          bn: 'ওয়ারেন্টি প্রযোজ্য হবে এই জব কার্ড এর সমস্ত পার্টস এবং সার্ভিসের জন্য।',
        })}
      </CheckedText>
      <CheckedText>
        {t({ en: 'Warranty can be claimed after the job is completed and', bn: 'কাজ শেষ করে' })}{' '}
        {bold(t({ en: 'payment is done.', bn: 'পেমেন্ট হবার পরেই' }))}
        {isBn && ' শুধুমাত্র ওয়ারেন্টি ক্লেইম করার অপশন পাওয়া যাবে।'}
      </CheckedText>
      <CheckedText>
        {t({
          en: 'Warranty is applicable only to the parts and services used in this Job card',
          bn: 'এই জব কার্ড এ যেসব পার্টস ব্যবহার করা হয়েছে এবং সার্ভিস দেয়া হয়েছে, শুধু সেগুলোর জন্য ওয়ারেন্টি প্রযোজ্য হবে।',
        })}
      </CheckedText>
      <CheckedText>
        {t({
          en: 'If there is any other problems in the car, warranty will not be applicable for those',
          bn: 'গাড়িতে অন্য কোন সমস্যা থাকলে সেগুলোর জন্য ওয়ারেন্টি প্রযোজ্য হবেনা।',
        })}
      </CheckedText>
      <CheckedText>
        {t({
          en: 'Warranty claim will be confirmed only after a primary investigation',
          bn: 'ওয়ারেন্টি ক্লেইম করার পর প্রাথমিক ইনভেস্টিগেশন করার পর ওয়ারেন্টির ক্লেইম কনফার্ম করা হবে।',
        })}
      </CheckedText>
    </View>
  );
}
