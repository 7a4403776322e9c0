import { plainTaka } from '#/i18n/numbers';
import type { TextPair } from '#/i18n/texts';
import { parseStored } from './json';
import type { OrderListItem } from './orders';
import type { ServiceRecord } from './services';
import type { StaticConfig } from './staticConfig';

/** How much of a price returns to the customer as credit: a fixed amount, or a percentage up to a limit. */
interface GeneralCashbackRule {
  IsPercent?: boolean;
  Percentage?: number | string;
  MaxCashbackAmountForPercent?: number | null;
  FixedCashbackAmount?: number;
  /** With which part of his wallet the customer may pay. */
  CanBePaidWithCashBack?: boolean;
  CanBePaidWithRecharge?: boolean;
}

/** The records of a list that the back end writes by hand. What is no list is an empty one. */
const recordsIn = <Item extends object>(list: Item[] | null | undefined) =>
  Array.isArray(list) ? list.filter((item) => item && typeof item === 'object') : [];

/** The same of a list that came as JSON text. */
const listIn = <Item extends object>(json: string | null | undefined) => recordsIn(parseStored<Item[]>(json));

/** The rule of a service that gives general cashback; without one, nothing in it is set. */
export const generalCashbackRule = (json: string | null | undefined) => listIn<GeneralCashbackRule>(json)[0] ?? {};

/** What the rule gives, in short: "5%" or "৳150"; empty when the service has none. */
export function generalCashbackText({ IsGeneralCashback, GeneralCashBackJson }: ServiceRecord) {
  const { IsPercent, Percentage, MaxCashbackAmountForPercent, FixedCashbackAmount } =
    generalCashbackRule(GeneralCashBackJson);
  const text = IsPercent
    ? MaxCashbackAmountForPercent && Percentage && `${Percentage}%`
    : FixedCashbackAmount && plainTaka(FixedCashbackAmount);
  return (IsGeneralCashback && text) || '';
}

/**
 * What of a price returns as credit, to the last fraction. A percentage from the static settings takes the place of the
 * service's own rule, and knows no limit.
 */
export function getGcb(
  discountedPrice: number,
  price: number,
  GeneralCashBackJson: string | null | undefined,
  settingsPercent?: number | null,
) {
  const base = Math.min(discountedPrice, price);
  if (settingsPercent) return (settingsPercent * base) / 100;
  const rule = generalCashbackRule(GeneralCashBackJson);
  if (!rule.IsPercent) return rule.FixedCashbackAmount || 0;
  return Math.min((Number(rule.Percentage) * base) / 100 || 0, rule.MaxCashbackAmountForPercent ?? 0);
}

/** The percentage that the settings fix for a service, whatever its own rule says. */
const fixedCashback = (id: number, { CashBackJsonInOtherServicesForSteadix: fixed }: StaticConfig) =>
  recordsIn(fixed).find(({ ServiceId }) => ServiceId === id)?.CashBackPercent;

/** Whether cashback on an order returns as credit. */
export const isCreditedBack = (
  { ServiceId, IsGeneralCashback }: Pick<OrderListItem, 'ServiceId' | 'IsGeneralCashback'>,
  settings: StaticConfig,
) => IsGeneralCashback || !!fixedCashback(ServiceId, settings);

/** The general cashback that a price of the service brings, 0 when it gives none. */
export function generalCashback(
  service: Pick<ServiceRecord, 'Id' | 'IsGeneralCashback' | 'GeneralCashBackJson'>,
  price: number,
  settings: StaticConfig,
) {
  const fixed = fixedCashback(service.Id, settings);
  if (!service.IsGeneralCashback && !fixed) return 0;
  return getGcb(price, price, service.GeneralCashBackJson, fixed);
}

/** The less time the customer gives, the less comes off the price. */
interface CashbackWaitEntry {
  CashBackPercent: number | string;
  /** In days. */
  DeliveryPeriod: number | string;
}

interface CashbackOption {
  /** In percent. */
  value: number;
  label: TextPair;
  /** In how many days the service is delivered at the earliest. */
  deliveryPeriod: number;
}

/** The cashback that the customer may choose from, the preselected one first. */
export function cashbackOptions({
  HasCashBack,
  CashBackPercentAndWaitingDaysJson,
}: Pick<ServiceRecord, 'HasCashBack' | 'CashBackPercentAndWaitingDaysJson'>): CashbackOption[] {
  if (!HasCashBack) return [];
  const entries = listIn<CashbackWaitEntry>(CashBackPercentAndWaitingDaysJson);
  const options = entries.map(({ CashBackPercent, DeliveryPeriod }) => ({
    value: Number(CashBackPercent),
    label: { en: `${CashBackPercent}% Cashback`, bn: `${CashBackPercent}% ক্যাশব্যাক` },
    deliveryPeriod: Number(DeliveryPeriod) || 0,
  }));
  return [...new Map(options.filter(({ value }) => value >= 0).map((option) => [option.value, option])).values()];
}

/** What a customer pays who chose a percentage of cashback, and what Torvana pays in his place. */
export function afterCashback(total: number, percent: number) {
  if (!total || !percent) return { pays: total, cashback: 0 };
  const pays = Math.floor((100 / (100 + percent)) * total) + 1;
  return { pays, cashback: total - pays };
}
