import { StyleSheet, View } from 'react-native';
import { CONTENT_SPACING, sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { Touchable } from '#/components/basics/Touchable';
import { SelectField } from '#/components/choices/SelectField';
import { DateField } from '#/components/fields/DateField';
import { FieldFrame } from '#/components/fields/FieldFrame';
import { BengaliDigits } from '#/i18n/numbers';
import { useTexts } from '#/i18n/texts';
import { serviceIds, type ServiceRecord } from '#/records/services';
import type { Form } from '#/state/form';
import type { OrderAnswers } from './orderRequest';

const slots = [
  { id: 1, label: { en: 'Morning', bn: 'সকাল' }, time: '08AM-12PM' },
  { id: 2, label: { en: 'Noon', bn: 'দুপুর' }, time: '12PM-05PM' },
  { id: 3, label: { en: 'Evening', bn: 'বিকাল' }, time: '05PM-12AM' },
] as const;

const intervals = [15, 30, 60, 90, 180];
const AC = 105;

/** What wears out again is worth a reminder. */
const comesAgain = ({ Id, ParentLevel }: ServiceRecord) =>
  [serviceIds.engineServicing, serviceIds.interiorCleaning, serviceIds.polish, serviceIds.healthCheck].some(
    (id) => id === Id,
  ) ||
  (ParentLevel === AC && Id !== serviceIds.basicTroubleShootingAc);

/** When the service is wanted, and when again. The time of the day is asked once there is a day. */
export function ScheduleFields({ service, answers, answer }: Form<OrderAnswers> & { service: ServiceRecord }) {
  const { t } = useTexts();
  return (
    <>
      {!service.HasCashBack && (
        <DateField
          label={t({ en: 'Desired Date Time', bn: 'সার্ভিসের সময়' })}
          value={answers.date}
          min={today()}
          onChange={(date) => answer({ date })}
        />
      )}
      {!service.HasCashBack && !!answers.date && (
        <FieldFrame label={t({ en: 'Desired Time', bn: 'সম্ভাব্য সময়' })}>
          <View role="radiogroup" style={styles.slots}>
            {slots.map(({ id, label, time }) => (
              <Touchable
                key={id}
                role="radio"
                aria-checked={answers.slot === id}
                onPress={() => answer({ slot: id })}
                style={[sharedStyles.card, styles.slot, answers.slot === id && sharedStyles.chosen]}
              >
                <Text style={sharedStyles.mediumSemiBoldText}>{t(label)}</Text>
                <Text style={[sharedStyles.smallText, sharedStyles.subText]}>{time}</Text>
              </Touchable>
            ))}
          </View>
        </FieldFrame>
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

function today() {
  const day = new Date();
  day.setHours(0, 0, 0, 0);
  return day;
}

const styles = StyleSheet.create({
  slots: { flexDirection: 'row', gap: CONTENT_SPACING / 2 },
  slot: { flex: 1, alignItems: 'center', justifyContent: 'center', minHeight: 56, paddingVertical: 6 },
});
