import dayjs from 'dayjs';
import { monthsFrom, nowText, paperDay, parseDate } from '#/i18n/dates';
import type { UserInfoRecord } from './accounts';
import type { JobCardDetail, JobCardPriceSplit, JobCardResult } from './jobCards';
import { parseStored } from './json';
import { worksForGarage } from './roles';

/** Who gets what of a job card's prices, and how long it is warranted. */

/** Torvana's share of what a garage earns, in percent. */
interface CommissionInfo {
  service: number;
  task: number;
  part: number;
}

type Shares = Pick<
  JobCardResult,
  | 'ServicePriceCommission'
  | 'TaskPriceCommission'
  | 'PartsPriceCommission'
  | 'SPInitiatedCommissionPercent'
  | 'SPInitiatedPartsPriceCommission'
>;

/** The garage's people go by their own terms, everybody else by those that the card was written under. */
export function commissionsOf(
  user: UserInfoRecord | null,
  card: Shares | null | undefined,
  isSPInitiated: boolean,
): CommissionInfo {
  const own: Shares | null | undefined = worksForGarage(user) ? user?.ServiceProviderAdditionalInformation : null;
  const terms = own ?? card;
  return {
    service: (isSPInitiated ? terms?.SPInitiatedCommissionPercent : terms?.ServicePriceCommission) ?? 0,
    task: terms?.TaskPriceCommission ?? 0,
    part: (isSPInitiated ? terms?.SPInitiatedPartsPriceCommission : terms?.PartsPriceCommission) ?? 0,
  };
}

/** How a price is shared when the supplier has got his. */
export function splitPrice(price: number, commission: number, supplierPrice = 0): JobCardPriceSplit {
  const customerPrice = Math.trunc(price);
  const earned = (supplierPrice ? customerPrice : price) - supplierPrice;
  const torvanaPrice = (commission * earned) / 100;
  return { customerPrice, supplierPrice, torvanaPrice, garagePrice: earned - torvanaPrice };
}

/** What is on a card, but for who gets what of it: that the back end works out itself. */
export const withoutShares = (DetailJson: string | undefined) =>
  JSON.stringify(parseStored(DetailJson), (key, value) =>
    key === 'torvanaPrice' || key === 'garagePrice' ? undefined : value,
  );

const mapSplit = (change: (field: keyof JobCardPriceSplit) => number): JobCardPriceSplit => ({
  customerPrice: change('customerPrice'),
  supplierPrice: change('supplierPrice'),
  torvanaPrice: change('torvanaPrice'),
  garagePrice: change('garagePrice'),
});

/** In whole taka, as an edited part is kept. */
export const wholeSplit = (split: JobCardPriceSplit) => mapSplit((field) => Math.trunc(split[field]));

/** Each item counts in whole taka, so that the sum can be below that of what its fractions say. */
export const sumOf = (items: (JobCardPriceSplit & { quantity?: number })[]) =>
  mapSplit((field) => items.reduce((sum, item) => sum + Math.trunc(item[field] * (item.quantity ?? 1)), 0));

/** What the card comes to. */
export function cardTotals({ serviceList, taskList, partsPriceList }: JobCardDetail) {
  const services = sumOf([...(serviceList ?? []), ...(taskList ?? [])]);
  const parts = sumOf(partsPriceList ?? []);
  return { services, parts, all: mapSplit((field) => services[field] + parts[field]) };
}

/** The garage's usual warranty is good until it is known. */
export const USUAL_MONTHS = 3;

/** Its last day counts whole. */
export const isWarrantyOver = (from: Date, months: number, today: Date) =>
  dayjs(monthsFrom(from, months)).isBefore(today, 'day');

/** How items of a card carry the day on which they came: "5 Mar, 2026". Some have a date text of the wire instead. */
const ITEM_DAY = 'D MMM, YYYY';
export const itemDay = (text = nowText()) => (/^\d{4}-/.test(text) ? paperDay(text, ITEM_DAY) : text);

/** Engines of phones read dates of the wire only. */
function dayOf(text: string) {
  const [, day, month, year] = /^(\d+) (\w+), (\d+)$/.exec(text) ?? [];
  return month ? new Date(Number(year), months.indexOf(month), Number(day)) : parseDate(text);
}
const months = ['Jan', 'Feb', 'Mar', 'Apr', 'May', 'Jun', 'Jul', 'Aug', 'Sep', 'Oct', 'Nov', 'Dec'];

/** The last day of a part's own warranty; nothing when it isn't known since when the part is on the card. */
export function itemWarrantyEnd(text = '', months: number) {
  const day = dayOf(text);
  return day && dayjs(monthsFrom(day, months)).format(ITEM_DAY);
}
