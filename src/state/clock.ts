import { useSyncExternalStore } from 'react';
import { dayText, parseDate, today } from '#/i18n/dates';

const readers = new Set<() => void>();
let timer: ReturnType<typeof setInterval> | undefined;

/** One clock for the whole app, which stands still while nobody reads it. */
function onTick(read: () => void) {
  readers.add(read);
  timer ??= setInterval(() => readers.forEach((read) => read()), 1000);
  return () => {
    readers.delete(read);
    if (readers.size) return;
    clearInterval(timer);
    timer = undefined;
  };
}

/**
 * What follows from the time while drawing: an age, a countdown, an hour. It is drawn again when that changes; whatever
 * else asks for the time there, the compiler keeps as it was at first.
 */
export const useNow = <Reading extends string | number | boolean>(read: () => Reading) =>
  useSyncExternalStore(onTick, read, read);

/** The day that it is in Bangladesh, also when midnight passes. */
export const useToday = () => new Date(useNow(() => +today()));

/** A chosen day for the wire; today as long as none is chosen, and once it is over. */
export const useDayAhead = (chosen: string | null) =>
  useNow(() => {
    const day = parseDate(chosen);
    return dayText(day && day > today() ? day : today());
  });
