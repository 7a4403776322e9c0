import { BengaliDigits } from '#/i18n/numbers';
import { textIn } from '#/i18n/texts';
import type { VehicleRecord } from '#/records/vehicles';

/** How soon a service is due. */
export function daysUntilText(days: number, isBn: boolean) {
  if (days <= 1) return isBn ? 'আজ' : 'Today';
  return isBn ? `${BengaliDigits(days)} দিনের ভেতর` : `in ${days} days`;
}

const MENTIONED_WITHIN = 90;

/** The service that a vehicle needs next, when that is soon enough to mention. */
export function dueText({ DaysAfter, ...service }: Partial<Omit<VehicleRecord, 'Id'>>, isBn: boolean) {
  const name = textIn(
    { en: service.TopServiceRequestEnglishName ?? '', bn: service.TopServiceRequestName ?? '' },
    isBn,
  );
  if (typeof DaysAfter !== 'number' || DaysAfter > MENTIONED_WITHIN || !name) return null;
  return `${name} (${daysUntilText(DaysAfter, isBn)})`;
}
