/*
 * Draws one control for each yearly service, by the shape of its `times`: a single number makes a
 * switch, a list makes a select. Either way the count goes into a copy of `times` under the
 * service's id, and the parent owns the result.
 */
import { OptionToggleCard } from '#/components/choices/OptionToggleCard';
import { SelectField } from '#/components/choices/SelectField';
import { BengaliDigits, taka } from '#/i18n/numbers';
import { useTexts, type TextPair } from '#/i18n/texts';
import type { CalendarPrice } from '#/records/subscriptions';
import { none } from '../engine/PartFields';
import type { YearlyService } from './plans';

interface Props {
  services: YearlyService[];
  /** What one occurrence costs, as far as that is known. */
  prices: CalendarPrice[];
  isDelivered: boolean;
  times: Record<number, number>;
  onChange: (times: Record<number, number>) => void;
}

/** How often a year each service is done. */
export function YearlyServices({ services, prices, isDelivered, times, onChange }: Props) {
  const { t } = useTexts();
  return services.map(({ id, title, times: offered }) => {
    // A service without a known price counts as 0, which hides the amount on its switch.
    const { singleUnitPrice = 0, homeDeliveryFee = 0 } = prices.find(({ serviceId }) => serviceId === id) ?? {};
    const fee = isDelivered ? homeDeliveryFee : 0;
    // Turning a service off stores 0 and leaves its key in place.
    const set = (count: number) => onChange({ ...times, [id]: count });
    if (typeof offered === 'number') {
      // The fee is due at each visit: 500 with a fee of 100, twice a year, gives (500 + 100) * 2 =
      // 1200.
      const cost = singleUnitPrice && ` - ${taka((singleUnitPrice + fee) * offered, '৳ ')}`;
      return (
        <OptionToggleCard
          key={id}
          label={t(title) + (cost || '')}
          description={t(
            offered === 2 ? { en: 'Twice a year', bn: 'বছরে দুই বার' } : { en: 'Once a year', bn: 'বছরে একবার' },
          )}
          checked={!!times[id]}
          onChange={(isOn) => set(isOn ? offered : 0)}
        />
      );
    }
    return (
      <SelectField
        key={id}
        title={t(title)}
        data={offered.map((value) => ({ value, label: t(timesText(value)) }))}
        price={singleUnitPrice}
        extraCharge={fee}
        selected={times[id] ?? 0}
        onChange={set}
      />
    );
  });
}

/** How often a year, in words. */
export const timesText = (times: number): TextPair =>
  times ? { en: `Yearly ${times} times`, bn: `বছরে ${BengaliDigits(times)} বার` } : none;
