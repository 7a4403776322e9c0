/*
 * Asks for the day of the service, then for a time slot, and for some services when to be
 * reminded. What was agreed before, today's date and the answers so far decide which of the fields
 * appear. Each choice goes straight out through answer, and nothing is stored here.
 */
import { SelectField } from '#/components/choices/SelectField';
import { TimeSlotField } from '#/components/choices/TimeSlotField';
import { DateField } from '#/components/fields/DateField';
import { daysFrom } from '#/i18n/dates';
import { BengaliDigits } from '#/i18n/numbers';
import { useTexts } from '#/i18n/texts';
import type { OrderScreenParams } from '#/navigation/params/services';
import { serviceIds, traitsOf, type ServiceRecord } from '#/records/services';
import { useDayLeft, useToday } from '#/state/clock';
import type { Form } from '#/state/form';
import type { OrderAnswers } from './orderRequest';

/**
 * Days, used both as the stored nextService and in the label: 90 reads 'After 90 Days'.
 */
const intervals = [15, 30, 60, 90, 180];
/**
 * Compared with ParentLevel, not with a service's own Id. Services under it come again, except
 * basicTroubleShootingAc, which does so only if its traits say it.
 */
const AC = 105;

/** What wears out again is worth a reminder. */
const comesAgain = ({ Id, ParentLevel }: ServiceRecord) =>
  traitsOf(Id).comesAgain || (ParentLevel === AC && Id !== serviceIds.basicTroubleShootingAc);

type Props = Form<OrderAnswers> & {
  service: ServiceRecord;
  /** What the customer agreed to before, for a lower price. */
  agreed: Pick<OrderScreenParams, 'DeliveryDate' | 'DeliveryPeriod'>;
};

/** When the service is wanted, and when again. The time of the day is asked once there is a day. */
export function ScheduleFields({ service, agreed, answers, answer }: Props) {
  const { t } = useTexts();
  const today = useToday();
  // An agreed date rules out the time slot for good, even when the date itself is asked again.
  const isDated = !!agreed.DeliveryDate;
  // Called with null when nothing was agreed, because a hook has to run on every render.
  const isDayKept = !!useDayLeft(agreed.DeliveryDate ?? null);
  // The earliest day is counted from today: a DeliveryPeriod of 3 gives daysFrom(today, 3), and
  // none counts as 0.
  return (
    <>
      {!isDayKept && (
        <DateField
          label={t({ en: 'Desired Date Time', bn: 'সার্ভিসের সময়' })}
          placeholder={t({ en: 'Tap to select date', bn: 'তারিখ সিলেক্ট করুন' })}
          value={answers.date}
          min={daysFrom(today, agreed.DeliveryPeriod ?? 0)}
          onChange={(date) => answer({ date })}
        />
      )}
      {!isDated && !!answers.date && (
        <TimeSlotField day={answers.date} value={answers.slot} onChange={(slot) => answer({ slot })} />
      )}
      {comesAgain(service) && (
        <SelectField
          title={t('order_service:nextService')}
          label={t('orders:select')}
          data={intervals.map((days) => ({
            value: days,
            label: t({ en: `After ${days} Days`, bn: `${BengaliDigits(days)} দিন পর` }),
          }))}
          selected={answers.nextService}
          onChange={(nextService) => answer({ nextService })}
        />
      )}
    </>
  );
}
