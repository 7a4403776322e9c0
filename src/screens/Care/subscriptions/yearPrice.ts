import { serviceIds } from '#/records/services';
import type { CalendarServiceSelection } from '#/records/subscriptions';

/** What is paid at once for a whole year, after a discount in percent. */
export const paidOnline = (total: number, percent: number) => Math.floor(total - (percent / 100) * total);

/** Each service paid by itself, after a discount in percent. */
export const paidLater = (entry: CalendarServiceSelection, percent: number): CalendarServiceSelection => {
  const DiscountAmount = (percent / 100) * entry.price;
  return {
    ...entry,
    price: entry.price - DiscountAmount,
    ServicePrice: entry.price,
    DiscountPercent: percent,
    DiscountAmount,
  };
};

/** The engine's service first, then the others: how often, and for how much if that is asked. */
export const selectionsOf = (engine: number | string, services: number[], times: Record<number, number>) => [
  { serviceId: serviceIds.engineServicing, selected: engine },
  ...services.map((serviceId) => ({ serviceId, selected: times[serviceId] ?? 0 })),
];
