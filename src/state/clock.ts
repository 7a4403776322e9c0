import { useSyncExternalStore } from 'react';
import { dayText, today } from '#/i18n/dates';
import type { TimeSlot } from '#/records/orders';
import { dayAhead, slotAhead } from '#/records/timeSlots';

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

/** A chosen day, or its part, that has passed meanwhile is no choice any more. */
export const useDayLeft = (chosen: string | null, days?: number) => useNow(() => dayAhead(chosen, days) ?? '') || null;
export const useSlotLeft = (day: string | null, chosen: TimeSlot | null) =>
  useNow(() => slotAhead(day, chosen) ?? 0) || null;

export const timeIsOver = {
  en: 'The chosen time is over. Please choose another one.',
  bn: 'সিলেক্ট করা সময় পার হয়ে গেছে। অন্য সময় সিলেক্ট করুন।',
};

/** A chosen day for the wire; today as long as none is chosen, and once it is over. */
export function useDayAhead(chosen: string | null) {
  const today = useToday();
  return useDayLeft(chosen) ?? dayText(today);
}
