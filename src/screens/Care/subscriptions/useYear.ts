/*
 * Gathers the answers about a year of care, prices them and builds the request that is sent. The
 * plan gives the starting answers, the amounts and the steps; the engine's parts come from
 * `usePart` and `useFlushing`, and `usePrices` puts a price on every part under its own name.
 * `sum` adds such names up, both for the screen and for the rows in `request`. A total of null
 * means "not known yet" and is kept apart from 0 throughout.
 */
import { useIsServing } from '#/api/customers';
import { priceFrom, usePrices, type PricePart, type PriceState } from '#/api/prices';
import { useService } from '#/api/services';
import type { ServiceCalendarParams } from '#/navigation/params/care';
import type { ServiceCalendarRequest } from '#/records/subscriptions';
import { useForm } from '#/state/form';
import { useServed } from '#/state/served';
import { useSettings } from '#/state/session';
import { useFlushing, usePart } from '../engine/usePart';
import { PAY_NOW, type YearAnswers, type YearPlan } from './plans';
import { paidLater, paidOnline, selectionsOf } from './yearPrice';

/** The answers about a year of care, what they cost, and how they are sent. */
export function useYear(plan: YearPlan, serviceId: number, params: ServiceCalendarParams) {
  const { vehicleId = null, vehicleType = null } = params;
  const served = useServed();
  const isServing = useIsServing();
  const details = useService(serviceId);
  const laterPercent = useSettings().SubscriptionDiscountPercentageForLaterPayment ?? 0;
  const percent = details.service?.DiscountPercentForOnlinePayment ?? 0;
  const fixed = details.service?.FixedDiscountAmountForOnlinePayment ?? 0;

  const { answers, answer } = useForm(plan.start);
  const { oilChanges, flushing, plugChanges, times, delivery, payment } = answers;
  // Another year is another way to the customer.
  const change = (given: Partial<YearAnswers>) => answer({ ...given, ...(plan.delivered && { delivery: null }) });

  const { amounts, usual, oilTitle: modelTitle, flushingName } = plan;
  const oil = usePart('oil', answers.oil, { fit: { vehicleId }, amounts: amounts.oil, modelTitle });
  const flushingOil = useFlushing(flushing, oilChanges, flushingName);
  const airFilter = usePart('airFilter', answers.airFilter, { fit: 'any' });
  const oilFilter = usePart('oilFilter', answers.oilFilter, { fit: 'any' });
  const plugs = usePart('plugs', answers.plugs, { fit: 'any', amounts: amounts.plugs, usual: usual.plugs });

  // Without a chosen plug there are no plug changes, whatever number was answered, so plugs are
  // then free and are sent as 0.
  const plugTimes = (plugs.choice && plugChanges) || 0;

  // What nobody has seen yet isn't in the price.
  const { answers: seen, answer: see } = useForm<Record<string, true>>({});
  // Gives back a callback for the step. Nothing here takes a mark away again, so a step once seen
  // stays in the price.
  const show = (step: string) => () => see({ [step]: true });
  // Each service is named by its id as text, the name that `request` later passes to `sum`. One
  // that is answered with 0 times, or not at all, is free as well.
  const yearly = Object.entries(plan.steps).flatMap(([step, { services }]) =>
    services.map(({ id }): [string, PricePart] => [
      String(id),
      seen[step] && times[id] ? priceFrom('yearly', { serviceId: id, options: times[id], vehicleType }) : 'free',
    ]),
  );
  const parts = usePrices<string>({
    oil: oil.price(oilChanges),
    flushing: flushingOil.price,
    airFilter: airFilter.price(oilChanges),
    oilFilter: oilFilter.price(oilChanges),
    plugs: plugTimes ? plugs.price(plugTimes) : 'free',
    ...Object.fromEntries(yearly),
    delivery:
      delivery && (plan.delivered || seen.delivery)
        ? priceFrom('yearlyWay', {
            isHomeDelivery: delivery,
            userResponse: JSON.stringify(plan.delivered ? selectionsOf(oilChanges, plan.delivered, times) : []),
          })
        : 'free',
  });
  /** What several parts cost together; null until all of it is known. */
  const sum = (...names: string[]) =>
    names.reduce<number | null>((total, name) => {
      // One unknown amount makes the whole sum unknown: 500, null and 200 give null, not 700. A
      // name that has no price counts as unknown too.
      const amount = parts.each[name] ?? null;
      return total === null || amount === null ? null : total + amount;
    }, 0);
  // Before it is known what comes off, nobody can tell what a year costs.
  const unread: PriceState = details.isFetching ? 'asking' : 'failed';
  // Without the service's details the total is withheld even if all the parts are priced, and a
  // retry reads the details instead of the parts.
  const price = details.data ? parts : { ...parts, is: unread, total: null, retry: () => void details.refetch() };
  const isKnown = price.total !== null;
  const total = price.total ?? 0;
  const online = percent ? paidOnline(total, percent) : 0;
  // Taking the difference keeps the two figures in step after rounding down: 1999 less 5% is paid
  // as 1899, so 100 comes off, not 99.95. Without a percentage the fixed amount applies.
  const off = online ? total - online : fixed;
  const isPaidNow = payment === PAY_NOW;

  function request(): Omit<ServiceCalendarRequest, 'appType'> {
    const engine = sum('oil', 'flushing', 'airFilter', 'oilFilter', 'plugs');
    // Oil and plug changes travel as one text, such as "4,1". The engine's row has to stay first:
    // index 0 gets the sum of the five engine parts, every other row the price under its own
    // service id. A price that is still unknown is sent as 0.
    const selections = selectionsOf([oilChanges, plugTimes].join(), plan.sent, times).map((entry, index) => ({
      ...entry,
      price: (index ? sum(String(entry.serviceId)) : engine) ?? 0,
    }));
    // Paid now, the total is the discounted one, or the full one if there is no percentage. Paid
    // later, the total and the percentage are 0, and the discount is written into each row of
    // `userResponse` instead.
    return {
      serviceId,
      vehicleId,
      serviceDeliveryType: delivery ?? 'garage',
      discountPercantage: isPaidNow ? percent : 0,
      CashBackPercentage: null,
      CashBackAmount: null,
      totalPrice: isPaidNow ? online || total : 0,
      additionalServiceInformationForSparkPlug: numbered(plugs.answers),
      additionalServiceInformation: numbered({
        ...oil.answers,
        ...flushingOil.answers,
        ...airFilter.answers,
        ...oilFilter.answers,
      }),
      userResponse: JSON.stringify(isPaidNow ? selections : selections.map((entry) => paidLater(entry, laterPercent))),
      ...(plan.delivered && { DeliveryDate: 0 }),
      HasRepairWarranty: isPaidNow,
      customerPhone: (isServing && served) || null,
    };
  }

  return {
    answers,
    answer,
    change,
    parts: { oil, airFilter, oilFilter, plugs },
    show,
    price,
    sum,
    isPaidNow,
    online,
    offers: {
      percent,
      off: isKnown || !percent ? off : null,
      repairs: isKnown ? online : null,
      laterPercent,
      ways: sum('delivery'),
    },
    request,
  };
}

/** What wasn't chosen is sent as a 0. */
const numbered = (answers: Record<string, string | number | null | undefined>) =>
  Object.fromEntries(Object.entries(answers).map(([name, value]) => [name, value || 0]));
