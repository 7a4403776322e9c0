/*
 * Pins what a service costs, how that price is written, what comes back of it, what a driver earns
 * by it and how it splits into instalments. Most cases lay a few fields over one service of 1,000
 * taka, pass it to `orderPrice` with the parts chosen and the terms of the order, and compare some
 * fields of the result. The records at the top are spread into several groups, so changing a
 * number there moves totals in more than one of them.
 */
import { describe, expect, test } from 'vitest';
import type { UserInfoRecord } from './accounts';
import { driverPoints, emiTerms, instalment, orderPrice, priceText, type OrderPrice, type PriceParts } from './prices';
import { serviceIds, type ServiceRecord } from './services';

type Terms = Parameters<typeof orderPrice>[2];

/** A service of 1,000 taka. */
const service = (fields: Partial<ServiceRecord> = {}) =>
  ({ Id: 302, OriginalPrice: 1000, DiscountedPrice: fields.OriginalPrice ?? 1000, ...fields }) as ServiceRecord;

// The old price shows only where it is above the reduced one: 900 against 1200 is written as plain
// 900. A reduced price of 0 leaves no text at all.
test.each([
  [1500, 1200, true, { price: 1200, before: 1500, mayRise: false }],
  [1200, 1200, false, { price: 1200, mayRise: true }],
  [900, 1200, true, { price: 900, mayRise: false }],
  [900, 0, true, null],
])('%i and %i taka are written as %j', (OriginalPrice, DiscountedPrice, FixedPrice, text) => {
  const one = service({ OriginalPrice, DiscountedPrice, FixedPrice });
  expect(priceText(one, orderPrice(one))).toEqual(text);
});

test('a service that the garages price has no price text', () => {
  const one = service({ ParentLevel: 150 });
  expect(priceText(one, orderPrice(one))).toBeNull();
});

/**
 * The last entry names just the fields that a case is about; `toMatchObject` lets the others be
 * anything, so a case says nothing of what it leaves out.
 */
type Case = [what: string, Partial<ServiceRecord>, PriceParts, Terms, Partial<OrderPrice>];
const costs = (cases: Case[]) =>
  test.each(cases)('%s', (_what, fields, parts, terms, cost) =>
    expect(orderPrice(service(fields), parts, terms)).toMatchObject(cost),
  );

const road = { Id: serviceIds.roadSideHelp, OriginalPrice: 500 };
/**
 * The fee counts once the terms say `isDelivered`, or the record says that the service only comes
 * home.
 */
const delivered = { isHomeDelivery: true, HomeDeliveryFee: 200 };
/**
 * The extra is JSON text inside the record, and adds its 600 only with `isAddOnSelected`.
 */
const wheels = { HasAddOn: true, AddOnJson: '{"AddOns":[{"AddOnName":"Wheel Balancing","AddOnPrice":600}]}' };
/**
 * A percentage and the most taka that it may give back, as JSON text of a list.
 */
const gives = (Percentage: number, MaxCashbackAmountForPercent: number) => ({
  IsGeneralCashback: true,
  GeneralCashBackJson: JSON.stringify([{ IsPercent: true, Percentage, MaxCashbackAmountForPercent }]),
});

// A total of 0 has two meanings, which `isUnpriced` tells apart: a free order costs nothing, while
// a quoted one has yet to get its price. A wizard's `base` beats the record even at 0, so 1500
// with nothing chosen is unpriced. The garage's own 1350 goes before the 1200 for the vehicle
// type.
describe('a service costs', () =>
  costs([
    ['what its record says', {}, {}, {}, { total: 1000, pays: 1000 }],
    ['its reduced price', { OriginalPrice: 4500, DiscountedPrice: 3999 }, {}, {}, { before: 4500, total: 3999 }],
    ['more for a jeep', {}, {}, { priceByVehicleType: 1200 }, { total: 1200 }],
    [
      'the same for any vehicle that a wizard has asked for',
      {},
      { base: 1200 },
      { priceByVehicleType: 900 },
      { total: 1200 },
    ],
    [
      'what the own garage has set',
      { GarageSpecificServicePrice: 1350 },
      {},
      { priceByVehicleType: 1200 },
      { total: 1350 },
    ],
    ['the way, if it comes home', delivered, {}, { isDelivered: true }, { price: 1000, total: 1200 }],
    [
      'the way from the start, if it only comes home',
      { ...delivered, IsOnlyHomeDelivery: true },
      {},
      {},
      { total: 1200 },
    ],
    [
      'no way, where it never comes home',
      { ...delivered, isHomeDelivery: false, IsOnlyHomeDelivery: true },
      {},
      {},
      { total: 1000 },
    ],
    ['the extra', wheels, { isAddOnSelected: true }, {}, { total: 1600 }],
    [
      'nothing more for an unreadable extra',
      { ...wheels, AddOnJson: '{"AddOns"' },
      { isAddOnSelected: true },
      {},
      { total: 1000 },
    ],
    ['nothing', {}, {}, { isFreeOrder: true }, { total: 0, isUnpriced: false }],
    [
      'what garages will say',
      {},
      { base: 55_000, CashBackPercentage: 30 },
      { isQuoted: true },
      { total: 0, isUnpriced: true },
    ],
    ['what garages will say, by its group', { ParentLevel: 151 }, {}, {}, { total: 0, isUnpriced: true }],
    ['what the pump will show', { Id: serviceIds.refuel, OriginalPrice: 0 }, {}, {}, { total: 0, isUnpriced: true }],
    [
      'what is said later, as no part is chosen yet',
      { OriginalPrice: 1500 },
      { base: 0, extras: 0 },
      {},
      { total: 0, isUnpriced: true },
    ],
    ['less with a coupon', {}, {}, { couponDiscount: 150 }, { total: 1000, pays: 850 }],
  ]));

// Night and distance don't add up: at 21 o'clock with no distance known, 500 becomes 1000, not
// 2000. An offer of 10 % takes nothing off that, and no delivery fee is added. An unknown distance
// counts as far, while 20 kilometres still cost the plain price.
describe('help on the road costs', () =>
  costs([
    ['twice as much at nine in the evening', road, { roadside: { hour: 21, kilometres: 2 } }, {}, { total: 1000 }],
    ['twice as much before nine in the morning', road, { roadside: { hour: 8, kilometres: 2 } }, {}, { total: 1000 }],
    ['its price from nine on', road, { roadside: { hour: 9, kilometres: 12.4 } }, {}, { total: 500 }],
    ['its price before eight in the evening', road, { roadside: { hour: 19, kilometres: 20 } }, {}, { total: 500 }],
    ['twice as much far away', road, { roadside: { hour: 10, kilometres: 25 } }, {}, { total: 1000 }],
    ['twice as much at an unknown distance', road, { roadside: { hour: 10 } }, {}, { total: 1000 }],
    [
      'no more at a place that was typed',
      { ...road, ...delivered },
      { roadside: { hour: 9, kilometres: 2 } },
      { isDelivered: true },
      { total: 500 },
    ],
    ['the same with an offer', road, { roadside: { hour: 21 }, DiscountPercent: 10 }, {}, { total: 1000 }],
  ]));

// The garage's price takes the place of `base`, and the extras stay: 2200 + 4100 is 6300, whatever
// the 2500 was. With a `base` of 0 beside extras it isn't used, so the oil and filters stay at
// 3450. Offers and cashback are then reckoned from the garage's price.
describe('a garage’s own price is for the service alone:', () =>
  costs([
    ['wheel alignment', {}, {}, { garagePrice: 1050 }, { total: 1050 }],
    ['with its extra', wheels, { isAddOnSelected: true }, { garagePrice: 1050 }, { total: 1650 }],
    [
      'the interior, with a wash and a polish',
      {},
      { base: 2500, extras: 4100 },
      { garagePrice: 2200 },
      { total: 6300 },
    ],
    ['oil and filters, in which the work is', {}, { base: 0, extras: 3450 }, { garagePrice: 1600 }, { total: 3450 }],
    ['with an offer', {}, { DiscountPercent: 10 }, { garagePrice: 1050 }, { before: 1050, total: 945 }],
    ['with the price of an offer', {}, { DiscountedFixedPrice: 899.5 }, { garagePrice: 1050 }, { total: 899 }],
    [
      'for who waits',
      {},
      { CashBackPercentage: 30 },
      { garagePrice: 10_000 },
      { total: 10_000, cashback: 2307, pays: 7693 },
    ],
    ['with what comes back', gives(10, 500), {}, { garagePrice: 2600 }, { total: 2600, credit: 260 }],
  ]));

// A percentage is taken from the original price, and the reduced one wins if it is lower: 4500
// less 10 % is 4050, so 3999 stays. Fractions are cut, as 1799.1 to 1799. The extra is added
// afterwards at its full price: 900 + 600 is 1500.
describe('an offer', () =>
  costs([
    ['takes a percentage off', { OriginalPrice: 1999 }, { DiscountPercent: 10 }, {}, { before: 1999, total: 1799 }],
    [
      'has its own price',
      { OriginalPrice: 1999 },
      { DiscountPercent: 10, DiscountedFixedPrice: 1500 },
      {},
      { total: 1500 },
    ],
    [
      'is for all that a wizard asks',
      {},
      { base: 2500, extras: 600, DiscountPercent: 10 },
      {},
      { before: 3100, total: 2790 },
    ],
    ['is not for the extra', wheels, { isAddOnSelected: true, DiscountPercent: 10 }, {}, { total: 1500 }],
    [
      'gives nothing back',
      gives(10, 500),
      { CashBackPercentage: 50, DiscountPercent: 10 },
      {},
      { cashback: 0, credit: 0 },
    ],
    [
      'is not dearer than the reduced price',
      { OriginalPrice: 4500, DiscountedPrice: 3999 },
      { DiscountPercent: 10 },
      {},
      { total: 3999 },
    ],
  ]));

// A typed price already holds the extra and the way, so neither is added again. Before cashback is
// reckoned both are taken out: 10,800 - 600 - 200 leaves 10,000, of which 2307 comes off, and the
// customer pays 8493.
describe('the price that staff have typed', () =>
  costs([
    [
      'is all in all',
      { ...delivered, ...wheels },
      { isAddOnSelected: true },
      { typedPrice: 3000, isDelivered: true, garagePrice: 900 },
      { total: 3000 },
    ],
    [
      'is shared with who waits',
      {},
      { base: 18_000, CashBackPercentage: 30 },
      { typedPrice: 10_000 },
      { cashback: 2307, pays: 7693 },
    ],
    [
      'is shared but for the extra and the way',
      { ...delivered, ...wheels },
      { isAddOnSelected: true, CashBackPercentage: 30 },
      { typedPrice: 10_800, isDelivered: true },
      { total: 10_800, cashback: 2307, pays: 8493 },
    ],
    ['brings its own cashback', gives(10, 5000), { base: 2200 }, { typedPrice: 3000 }, { total: 3000, credit: 300 }],
  ]));

// The percentage is of what is left to pay, not of the price: 1000 × 50 / 150 is 333, cut to whole
// taka. The 600 and 200 are paid in full on top.
test('cashback is chosen for the service, not for the way or the extra', () => {
  const parts = { isAddOnSelected: true, CashBackPercentage: 50 };
  const cost = { total: 1800, cashback: 333, pays: 1467 };
  expect(orderPrice(service({ ...delivered, ...wheels }), parts, { isDelivered: true })).toMatchObject(cost);
});

// Null differs from an unpriced result: here neither a group of garages nor refuelling explains
// the missing price.
test('an order without a price is neither free nor to be quoted', () =>
  expect(orderPrice(service({ OriginalPrice: 0 }), {}, { isDelivered: true })).toBeNull());

// The share is cut to whole points before or after the cap alike: 123.4 gives 123, and 0.9 gives
// none. A customer earns nothing, even with a percentage set.
test.each([
  ['driver', 50, 1234, 50],
  ['driver', 500, 1234, 123],
  ['fa', 500, 9, 0],
  ['customer', 500, 1234, 0],
])('a %s who gets 10%%, and at most %d, earns by %d taka %d points', (Role, DriverCommissionCap, price, points) => {
  const user = { Role, DriverCommissionPercent: 10, DriverCommissionCap } as UserInfoRecord;
  expect(driverPoints(price, user)).toBe(points);
});

// The price is cut before the share is taken: 30 % of 103 is 30.9, so 30, where 103.5 would have
// given 31.
test('points are for whole taka', () => {
  const driver = { Role: 'driver', DriverCommissionPercent: 30, DriverCommissionCap: 500 } as UserInfoRecord;
  expect(driverPoints(103.5, driver)).toBe(30);
});

// The order of `emiTerms` matters here, as the amounts are compared by position, from the lowest
// instalment to the highest. Without a term, 5000 gives 165, about half of the first amount for
// 10000.
test('instalments', () => {
  expect(emiTerms.map((term) => instalment(10000, term))).toEqual([331, 481, 619, 904, 1183, 1741, 3433]);
  expect(instalment(5000)).toBe(165);
});
