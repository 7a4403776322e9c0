import { longDate, parseDate } from '#/i18n/dates';
import type { TextPair } from '#/i18n/texts';
import type { World } from '../../world';
import type { Order } from '../../worlds/orders';
import { washTime } from '../washes';
import { termsOf } from './terms';

const slots = {
  1: { en: '08AM-12PM', bn: 'সকাল ৮টা - দুপুর ১২টা' },
  2: { en: '12PM-05PM', bn: 'দুপুর ১২টা - বিকাল ৫টা' },
  3: { en: '05PM-12AM', bn: 'বিকাল ৫টা - রাত ১২টা' },
};

/** At which time of its day an order is done. */
export function timeOf(order: Order, world: World): TextPair | null {
  const { slot } = termsOf(order, world);
  return washTime(order, world) ?? (slot && slots[slot]);
}

/** What is said of an order's day when that is news; nothing as long as it has none. */
export function newDay(order: Order, world: World): TextPair | undefined {
  const day = parseDate(termsOf(order, world).day);
  const time = timeOf(order, world);
  return (
    day && {
      en: `New service date: ${[longDate(day), time?.en].filter(Boolean).join(', ')}`,
      bn: `নতুন সার্ভিস ডেট: ${[longDate(day, true), time?.bn].filter(Boolean).join(', ')}`,
    }
  );
}

/** The same, unless that was said `before`. */
export function changedDay(before: TextPair | undefined, order: Order, world: World) {
  const day = newDay(order, world);
  return day?.en === before?.en ? undefined : day;
}
