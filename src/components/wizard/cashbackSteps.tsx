/*
 * Turns a service's cashback options into up to two form steps, one for how long the customer
 * waits and one for the agreement, together with the price and the order fields that follow from
 * them. The answers live in one form state; percent, days, date and amounts are derived from it on
 * each render, so the steps and the order can't disagree. Picking a percentage clears the date and
 * the consent, which belonged to the earlier choice. The helper components only show the derived
 * amounts and terms.
 */
import { View } from 'react-native';
import { useIsServing } from '#/api/customers';
import { CheckedText } from '#/components/basics/CheckedText';
import { COLOR_BORDER } from '#/components/basics/colors';
import { Heading } from '#/components/basics/Heading';
import { CONTENT_SPACING, sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { OptionToggleCard } from '#/components/choices/OptionToggleCard';
import { SelectField } from '#/components/choices/SelectField';
import { DateField } from '#/components/fields/DateField';
import { TextField } from '#/components/fields/TextField';
import { daysFrom, parseDate, shortDate } from '#/i18n/dates';
import { BengaliDigits, taka } from '#/i18n/numbers';
import { useTexts } from '#/i18n/texts';
import { afterCashback, cashbackOptions } from '#/records/cashback';
import { validateEmail } from '#/records/email';
import type { ServiceRecord } from '#/records/services';
import { useDayLeft, useToday } from '#/state/clock';
import { useForm } from '#/state/form';
import { useAuth } from '#/state/session';
import { CashbackAgreement } from './CashbackAgreement';
import type { FormStep } from './StepForm';

/**
 * What the customer has entered, kept apart from what is derived from it: an entry may no longer
 * match an option or the wait, so the order is built from the derived values.
 */
interface CashbackAnswers {
  /** Nothing comes off the price before the customer has said how long he waits. */
  percent: number | null;
  /**
   * Cleared with each new percentage, since the earliest day depends on the wait that comes with
   * it.
   */
  DeliveryDate: string | null;
  /**
   * Holds for the current percentage only: another one sets it back to false.
   */
  Accepted: boolean;
  /** Null until it is typed: at first it is the user's own. */
  Email: string | null;
}

/**
 * Asked when 0 percent is chosen: a day is still needed, but there are no terms to agree to.
 */
const dayOnly = { en: 'Choose the service date', bn: 'সার্ভিস ডেট সিলেক্ট করুন' };
/**
 * Asked above 0 percent, where the consent is required along with the day.
 */
const dayAndConsent = {
  en: 'Choose the service date and confirm that you agree',
  bn: 'সার্ভিস ডেট সিলেক্ট করে সম্মতি দিন',
};

/**
 * A percent of null means that no choice was made yet, unlike 0, which is a choice and brings up
 * the date field.
 */
const nothing: CashbackAnswers = { percent: null, DeliveryDate: null, Accepted: false, Email: null };

/**
 * For services that cost less the longer the customer waits: the steps on which he chooses how long and agrees to it,
 * and what the order form is told of that. A service without that choice has no such steps.
 */
export function useCashbackSteps(service: ServiceRecord | undefined, totalPrice: number) {
  const { t } = useTexts();
  const today = useToday();
  const isServing = useIsServing();
  // While somebody else is being served this is false, so that the address of the person at the
  // phone isn't filled in for the customer.
  const ownEmail = useAuth(({ userInfo }) => !isServing && userInfo?.Email);
  const { answers, answer } = useForm(nothing);
  const { Accepted } = answers;
  // An emptied field is '' and not null, so ?? keeps it empty; with || the user's own address
  // would come back while he deletes it.
  const Email = answers.Email ?? (ownEmail || '');

  const options = service ? cashbackOptions(service) : [];
  // Undefined before a choice, and also when the service no longer offers the chosen percentage.
  const option = options.find(({ value }) => value === answers.percent);
  // Before a choice option?.value is undefined, which differs from 0, so the agreement step
  // already counts among the steps; choosing 0 removes it, choosing 5 keeps it.
  const mayWait = options.length > 0 && option?.value !== 0;
  // Without an option both fall back to 0, so the price and the order can be worked out before
  // anything is chosen.
  const { value: percent, deliveryPeriod: days } = option ?? { value: 0, deliveryPeriod: 0 };
  // The stored date is checked against the wait here; the fields, the terms and the order take
  // this result, not the raw answer.
  const DeliveryDate = useDayLeft(answers.DeliveryDate, days);
  const { pays, cashback } = afterCashback(totalPrice, percent);

  const title = t('service:cashback');
  // Serves as the field's label and as its key in `required`, so both have to come from this one
  // text. With a percentage and 10 days the English one ends in "(After 10 days)"; at 0 percent
  // nothing is added.
  const dateLabel =
    t({ en: 'Please select service date', bn: 'সার্ভিস ডেট সিলেক্ট করুন' }) +
    (percent ? t({ en: ` (After ${days} days)`, bn: ` (${BengaliDigits(days)} দিন পর)` }) : '');
  const consent = t({ en: 'I am ensuring that I am fine with this', bn: 'আমি নিশ্চিত করছি যে আমি এতে রাজি আছি' });

  // False stands for a step that doesn't apply. `required` grows with the choice: first the
  // percentage alone, then the date too, and above 0 percent the consent as well.
  const steps: Record<'cashback' | 'agreement', FormStep | false> = {
    cashback: options.length > 0 && {
      required: {
        [title]: option?.value,
        ...(option && { [dateLabel]: DeliveryDate }),
        ...(percent > 0 && { [consent]: Accepted }),
      },
      asks: option && t(percent > 0 ? dayAndConsent : dayOnly),
      body: (
        <>
          <Heading>{t({ en: 'Cashback option', bn: 'ক্যাশব্যাক অপশন' })}</Heading>
          <Text style={[sharedStyles.textHeading, sharedStyles.textBrand, sharedStyles.centeredText]}>
            {percent > 0 ? taka(cashback, '৳+') : '৳+'}
          </Text>
          <SelectField
            title={title}
            data={options.map(({ value, label }) => ({ value, label: t(label) }))}
            selected={option?.value}
            onChange={(chosen) => answer({ percent: chosen, DeliveryDate: null, Accepted: false })}
            required
          />
          <Shares total={totalPrice} pays={pays} cashback={cashback} />
          {option && (
            <DateField
              required
              label={dateLabel}
              value={DeliveryDate}
              min={daysFrom(today, days)}
              onChange={(date) => answer({ DeliveryDate: date })}
            />
          )}
          {percent > 0 && (
            <>
              <WaitingTerms days={days} date={DeliveryDate} />
              <OptionToggleCard
                required
                label={consent}
                checked={Accepted}
                onChange={(accepted) => answer({ Accepted: accepted })}
              />
            </>
          )}
        </>
      ),
    },
    agreement: mayWait && {
      required: { [t('conditions:email')]: Email },
      hold: !validateEmail(Email) && t({ en: 'This email address is not valid', bn: 'ইমেইল এড্রেসটি সঠিক নয়' }),
      body: (
        <>
          <CashbackAgreement service={service} pays={pays} percent={percent} date={DeliveryDate} />
          <TextField
            required
            label={t('conditions:email')}
            value={Email}
            onChangeText={(email) => answer({ Email: email.trim() })}
            keyboardType="email-address"
            autoCapitalize="none"
            autoComplete="email"
          />
        </>
      ),
    },
  };
  // Without options, or before a choice, the order carries 0 percent and 0 days. The email is
  // included even when the agreement step is left out.
  return {
    steps,
    percent,
    pays,
    order: {
      CashBackPercentage: percent,
      DeliveryDate,
      DeliveryPeriod: days,
      Email,
    },
  };
}

/** Who pays how much of the price. */
function Shares({ total, pays, cashback }: { total: number; pays: number; cashback: number }) {
  const { t } = useTexts();
  // A plain function and not a component, called in place for each row.
  const line = (label: string, amount: number, isOurs?: boolean) => {
    // Undefined or false for the other rows, which React Native skips in a style array.
    const style = isOurs && [sharedStyles.defaultBoldText, sharedStyles.textBrand];
    return (
      <View style={sharedStyles.flexRowSpaced}>
        <Text style={style}>{label}</Text>
        <Text style={[sharedStyles.defaultSemiBoldText, style]}>{taka(amount)}</Text>
      </View>
    );
  };
  return (
    <View style={{ gap: CONTENT_SPACING / 2 }}>
      {line(t({ en: 'You pay:', bn: 'আপনি পেমেন্ট করবেনঃ' }), pays)}
      {line(t({ en: 'Torvana pays:', bn: 'তোরভানা দিচ্ছেঃ' }), cashback, true)}
      <View style={{ height: 1, backgroundColor: COLOR_BORDER }} />
      {line(t({ en: 'Total payment:', bn: 'মোট পেমেন্টঃ' }), total)}
    </View>
  );
}

function WaitingTerms({ days, date }: { days: number; date: string | null }) {
  const { t, isBn } = useTexts();
  const today = useToday();
  // Until a date is picked, the earliest possible day stands in: with a wait of 10 days, today
  // plus 10.
  const day = shortDate(parseDate(date) ?? daysFrom(today, days), isBn);
  return (
    <View style={{ gap: CONTENT_SPACING / 2 }}>
      <CheckedText>
        {t({
          en: 'Cashback benefit is available only if you pay by app',
          bn: 'ক্যাশব্যাক শুধু অ্যাপ এর মাধ্যমে পেমেন্ট এ প্রযোজ্য',
        })}
      </CheckedText>
      <CheckedText>
        {t({
          en: `If you pay today, your service will be delivered on ${day}`,
          bn: `আজ পেমেন্ট করলে ${day} এ সার্ভিস ডেলিভারি হবে`,
        })}
      </CheckedText>
      <CheckedText>
        {t({
          en: `If you pay later, your service will delivered after ${days} days`,
          bn: `পরে পেমেন্ট করলে, তার ${BengaliDigits(days)} দিন পর সার্ভিস ডেলিভারি হবে`,
        })}
      </CheckedText>
    </View>
  );
}
