/*
 * Makes two reports for the caller's garage: its sales with their commission, and the work done
 * with who did it and how long it took. Both begin with ordersWithin, which picks the garage's
 * orders of a period, and both get their money from saleOf. That takes the amounts from the job
 * card where it is agreed and priced, and otherwise splits the order's price as a whole. Pages are
 * counted from 0 and cut out last, after all filtering.
 */
import type { GarageSalesRecord, JobCardBilling, JobCardBillingItem } from '#/records/garageReports';
import { cardTotals, commissionsOf, splitPrice, sumOf, wholeSplit } from '#/records/jobCardMoney';
import type { JobCardPriceSplit } from '#/records/jobCards';
import { parseStored } from '#/records/json';
import { isAgreed } from '#/records/orderAndCard';
import { orderSteps } from '#/records/orders';
import { withDraft } from '#/state/jobCardDrafts';
import { allow, type Answers, type Caller } from '../../answers';
import { period } from '../../period';
import type { Order } from '../../worlds/orders';
import { ownGarage } from '../garages';
import { isBegunByGarage } from '../orders/access';
import { hasPrice, priceOf } from '../orders/payments';
import { doneOn, isCancelled, isDone, isQuotation } from '../orders/steps';
import { cardOf, termsOf } from '../orders/terms';
import { known } from '../services';

export const garageReports = {
  GET_SP_SALES_REPORT({ pageIndex, pageSize, status, ...asked }, caller) {
    const days = period(asked.startDate, asked.endDate);
    // Orders without a price above 0 are no sales. With a status asked for, the latest step
    // decides, so each order needs at least one step.
    const sales = ordersWithin(days, caller)
      .filter((order) => priceOf(order, caller.world) > 0)
      .filter(({ steps }) => !status || saleState(steps.at(-1)!.StatusId) === status)
      .map((order) => saleOf(order, caller));
    // The count and the commission cover all sales found, not just the page: with 45 sales and a
    // pageSize of 20, page 2 lists 5 but still totals 45.
    return {
      list: sales.slice(pageIndex * pageSize, (pageIndex + 1) * pageSize),
      pageCount: Math.ceil(sales.length / pageSize),
      totalSales: sales.length,
      totalgarageCommission: sales.reduce((sum, { GarageCommission }) => sum + GarageCommission, 0),
      StartDate: days.startDate,
      EndDate: days.endDate,
    };
  },

  GET_PERF_HISTORY({ PageNumber, PageSize, StartDate, EndDate }, caller) {
    const { world } = caller;
    // Work that has no known worker is left out, as the report is about who did what.
    const work = ordersWithin(period(StartDate, EndDate), caller).filter((order) => isDone(order) && !!workerOf(order));
    return {
      list: work.slice(PageNumber * PageSize, (PageNumber + 1) * PageSize).map((order) => {
        // Worked out for the rows of this page only, since each may mean reading a whole job card.
        const { Name: ServiceName, EnglishName: ServiceEnglishName, GarageCommission } = saleOf(order, caller);
        return {
          Id: order.RequestId,
          Name: world.users[workerOf(order)!]?.Name ?? workerOf(order)!,
          ServiceName,
          ServiceEnglishName,
          ElapsedTimeInHours: hoursOf(order),
          CommissionAmount: GarageCommission,
          Rating: order.feedback?.review,
          RequestTime: order.orderDate,
        };
      }),
      pageCount: Math.ceil(work.length / PageSize),
    };
  },
} satisfies Answers;

/**
 * Only a doneBy that was never set falls back to the technician. One that was set to null stays
 * null, and the order then counts as having no worker.
 */
const workerOf = ({ doneBy, technician }: Order) => (doneBy === undefined ? technician : doneBy);

/** From the start of the work to its end, to a tenth. */
function hoursOf(order: Order) {
  const start = order.steps.find(({ StatusId }) => StatusId === orderSteps.started);
  const [from, to] = [start?.When, doneOn(order)].map((when) => Date.parse(when ?? ''));
  // 360,000 milliseconds are a tenth of an hour, so 90 minutes give 15 and then 1.5. If the start
  // or the end is missing, the parsed date is NaN, and the answer becomes 0.
  return Math.round((to! - from!) / 360_000) / 10 || 0;
}

/** What isn't finished counts on the day when it was ordered. */
const soldOn = (order: Order) => doneOn(order) ?? order.orderDate;

/** The caller's garage's orders, the newest first. */
function ordersWithin({ isWithin }: ReturnType<typeof period>, caller: Caller) {
  const garage = ownGarage(caller);
  allow(!!garage);
  // Newest first holds as long as orders are added at the end of the world's list, for this turns
  // the list round and doesn't sort by date. The stored list itself isn't touched.
  return caller.world.orders
    .filter(
      (order) =>
        order.garage === garage.Id &&
        isWithin(soldOn(order)) &&
        !isCancelled(order) &&
        !isQuotation(order, caller.world),
    )
    .toReversed();
}

/** 3 created, 4 ongoing, 7 done. */
const saleState = (step: number) => (step < orderSteps.departed ? 3 : step < orderSteps.done ? 4 : 7);

/**
 * Gives the same three names and two amounts either way; JobCardForBilling is there only when the
 * amounts come from the card.
 */
function saleOf(order: Order, caller: Caller): GarageSalesRecord {
  const { ServiceName: Name, EnglishName } = known(order.ServiceId);
  const sale = { Id: order.RequestId, Name, EnglishName };
  const card = cardOf(order, caller.world);
  // Work that nobody has priced costs what the garage took for it, whatever its card says.
  if (!card || !isAgreed(card) || !hasPrice(order, caller.world)) {
    // The cashback is added to the price before the split, so the customer's price and the
    // garage's share are both reckoned from the sum of the two.
    const { cashback } = termsOf(order, caller.world);
    const { service } = commissionsOf(caller.user, card, isBegunByGarage(order, caller.world));
    const { customerPrice, garagePrice } = wholeSplit(splitPrice(priceOf(order, caller.world) + cashback, service));
    return { ...sale, CustomerPrice: customerPrice, GarageCommission: garagePrice };
  }
  // A card without stored details becomes an empty object, and withDraft supplies the lists that
  // billOf goes through.
  const items = withDraft(parseStored(card.DetailJson) ?? {});
  const { customerPrice, garagePrice } = cardTotals(items).all;
  return { ...sale, CustomerPrice: customerPrice, GarageCommission: garagePrice, JobCardForBilling: billOf(items) };
}

/**
 * Services, parts and tasks stay in separate lists, and only services carry an English name.
 */
const billOf = ({ serviceList, partsPriceList, taskList }: ReturnType<typeof withDraft>): JobCardBilling => ({
  ServicesForBilling: serviceList.map((one) => ({
    ServiceName: one.serviceName,
    EnglishName: one.englishName,
    ...pricesOf(one),
  })),
  PartsForBilling: partsPriceList.map((one) => ({ Name: one.name, ...pricesOf(one) })),
  TasksForBilling: taskList.map((one) => ({ ServiceName: one.serviceName, ...pricesOf(one) })),
});

/** All pieces of a part together, as they count in the card's total. */
function pricesOf(item: JobCardPriceSplit & { quantity?: number }): JobCardBillingItem {
  // Summing a list of one lets sumOf deal with the quantity, so that no second way of multiplying
  // is needed here.
  const { customerPrice, supplierPrice, torvanaPrice, garagePrice } = sumOf([item]);
  return {
    CustomerPrice: customerPrice,
    SupplierPrice: supplierPrice,
    TorvanaPrice: torvanaPrice,
    GaragePrice: garagePrice,
  };
}
