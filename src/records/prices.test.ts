import { expect, test } from 'vitest';
import type { UserInfoRecord } from './accounts';
import { driverPoints, emiTerms, instalment, orderPrice, priceText, quote, servicePrice } from './prices';
import type { ServiceRecord } from './services';

/** A service of 1,000 taka. */
const service = (fields: Partial<ServiceRecord> = {}) =>
  ({ Id: 90, OriginalPrice: 1000, DiscountedPrice: fields.OriginalPrice ?? 1000, ...fields }) as ServiceRecord;

test.each([
  [1500, 1200, true, { price: 1200, before: 1500, isOpen: false }],
  [1200, 1200, false, { price: 1200, isOpen: true }],
  [900, 1200, true, { price: 900, isOpen: false }],
  [900, 0, true, null],
])('%i and %i taka are written as %j', (original, discounted, fixed, text) =>
  expect(priceText(service({ OriginalPrice: original, DiscountedPrice: discounted, FixedPrice: fixed }))).toEqual(text),
);

test('a service that the garages price has no price text', () =>
  expect(priceText(service({ ParentLevel: 150 }))).toBeNull());

const road = service({ Id: 7, OriginalPrice: 500 });
test.each([
  ['at nine in the evening', road, { roadside: { hour: 21, kilometres: 2 } }, 1000],
  ['before nine in the morning', road, { roadside: { hour: 8, kilometres: 2 } }, 1000],
  ['from nine on', road, { roadside: { hour: 9, kilometres: 12.4 } }, 500],
  ['before eight in the evening', road, { roadside: { hour: 19, kilometres: 20 } }, 500],
  ['far away', road, { roadside: { hour: 10, kilometres: 25 } }, 1000],
  ['at an unknown distance', road, { roadside: { hour: 10 } }, 1000],
  ['with a percentage off', service({ OriginalPrice: 1999 }), { DiscountPercent: 10 }, 1799],
  ['at an offered price', service({ OriginalPrice: 1999 }), { DiscountPercent: 10, DiscountedFixedPrice: 1500 }, 1500],
  ['in the own garage', service({ OriginalPrice: 1500, GarageSpecificServicePrice: 1200 }), {}, 1200],
  ['reduced', service({ OriginalPrice: 2000, DiscountedPrice: 1800 }), {}, 1800],
])('a service %s', (_when, one, circumstances, price) => expect(servicePrice(one, circumstances)).toBe(price));

const addOn = { HasAddOn: true, AddOnJson: '{"AddOns":[{"AddOnName":"Wax","AddOnPrice":300}]}' };
test.each([
  ['cashback', {}, { cashbackPercent: 50 }, [667, 333]],
  ['the option without cashback', {}, { cashbackPercent: 0 }, [1000, 0]],
  ['an offer in place of cashback', {}, { cashbackPercent: 50, DiscountPercent: 10 }, [900, 0]],
  ['an extra', { ...addOn, OriginalPrice: 2000 }, { withAddOn: true }, [2300, 0]],
  ['an unreadable extra', { ...addOn, AddOnJson: '{"AddOns"' }, { withAddOn: true }, [1000, 0]],
  ['a price that the garages name', { ParentLevel: 151 }, {}, [0, 0]],
])('a service with %s is handed on', (_what, fields, choices, handedOn) => {
  const { preSetteledCustomerPrice, CashBackAmount } = quote(service(fields), choices, {});
  expect([preSetteledCustomerPrice, CashBackAmount]).toEqual(handedOn);
});

const reduced = service({ OriginalPrice: 2000, DiscountedPrice: 1800, HomeDeliveryFee: 100 });
const washed = service({ DiscountedPrice: 800, HomeDeliveryFee: 150 });
test.each([
  ['at a garage', { service: reduced }, 1800, 1800],
  ['at home', { service: reduced, isDelivered: true }, 1900, 1900],
  ['at a garage with a price of its own', { service: washed, garagePrice: 900 }, 900, 900],
  ['at home, by such a garage', { service: washed, garagePrice: 900, isDelivered: true }, 950, 950],
  ['with an extra, by such a garage', { garagePrice: 900, addOnPrice: 300 }, 1200, 1200],
  ['with cashback', { preSetteledCustomerPrice: 667, CashBackAmount: 333 }, 1000, 667],
  ['with a coupon', { service: service({ OriginalPrice: 1500 }), couponDiscount: 150 }, 1500, 1350],
  ['priced by its wizard', { service: reduced, preSetteledCustomerPrice: 4500, isDelivered: true }, 4600, 4600],
  ['for a jeep', { preSetteledCustomerPrice: 1000, priceByVehicleType: 1300 }, 1300, 1300],
  [
    'for a jeep, with an extra',
    { preSetteledCustomerPrice: 1300, addOnPrice: 300, priceByVehicleType: 1200 },
    1500,
    1500,
  ],
  [
    'for a jeep on the road at night',
    { service: road, preSetteledCustomerPrice: 500, priceByVehicleType: 300 },
    500,
    500,
  ],
  ['for a jeep, on offer', { preSetteledCustomerPrice: 900, priceByVehicleType: 1300 }, 900, 900],
  ['free of charge', { isFreeOrder: true }, 0, 0],
  ['yet to be priced', { orderWillBeQuot: true, preSetteledCustomerPrice: 1000 }, 0, 0],
  ['at the price of the staff', { priceFromSP: 3000, garagePrice: 900 }, 3000, 3000],
])('an order %s', (_what, terms, total, pays) =>
  expect(orderPrice({ service: service(), isDelivered: false, ...terms })).toMatchObject({ total, pays }),
);

test('an order without a price is neither free nor to be quoted', () =>
  expect(orderPrice({ service: service({ OriginalPrice: 0 }), isDelivered: true })).toBeNull());

test.each([
  ['driver', 50, 1234, 50],
  ['driver', 500, 1234, 123],
  ['fa', 500, 9, 0],
  ['customer', 500, 1234, 0],
])('a %s who gets 10%%, and at most %d, earns by %d taka %d points', (Role, DriverCommissionCap, price, points) => {
  const user = { Role, DriverCommissionPercent: 10, DriverCommissionCap } as UserInfoRecord;
  expect(driverPoints(price, user)).toBe(points);
});

test('instalments', () => {
  expect(emiTerms.map((term) => instalment(10000, term))).toEqual([331, 481, 619, 904, 1183, 1741, 3433]);
  expect(instalment(5000)).toBe(165);
});
