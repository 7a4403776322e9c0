/*
 * Pins down when two orders count as the same. One table merges small changes into a matching
 * draft and record for `isSameOrder`, the next compares what `decisionsOf` keeps of a draft before
 * and after a change, and the last compares a year's services regardless of order and repeats.
 */
import { expect, test } from 'vitest';
import { cardStates } from './jobCardRights';
import type { OrderDraft } from './newOrders';
import type { DeliveryType, OrderProcessHistory } from './orders';
import { decisionsOf, isSameOrder, isSameYear } from './sameOrder';

const home = 'House 1, Gulshan';
const sent = {
  service: 2,
  vehicleid: 101,
  requestedDateTime: '2026-05-04T12:00:00+06:00',
  deliveryLocationType: 2,
  deliveryLocation: home,
} as OrderDraft;
/**
 * It has no `orderKey`, so the fields are compared one by one. 06:00 UTC is the draft's 12:00 at
 * +06:00. The note stands second among the problems, so reading only the first would miss it.
 */
const found = {
  ServiceId: 2,
  VehicleId: 101,
  deliveryDate: '2026-05-04T06:00:00.000Z',
  deliveryAddressType: 2 as DeliveryType,
  orderDeliveryAddress: home,
  serviceProviderName: 'Clinic',
  additionalInformations: ['Scratched', 'Ring twice'].map((AttributeValue, index) => ({
    AttributeName: `Text_Problem${index + 1}`,
    AttributeValue,
    IsFixed: false,
  })),
};

// A value missing on either side decides nothing, so a draft without a day still matches. 'Bring
// water' equals no problem, is compared with the first, 'Scratched', and fails. Once the record
// has a key, that alone decides.
test.each<[string, Partial<OrderDraft>, Partial<OrderProcessHistory>, boolean]>([
  ['the same wash', {}, {}, true],
  ['another service', {}, { ServiceId: 3 }, false],
  ['a wash of the other car', {}, { VehicleId: 102 }, false],
  ['a wash on another day', {}, { deliveryDate: '2026-05-05T06:00:00.000Z' }, false],
  [
    'a wash that its garage has moved by a job card',
    {},
    { deliveryDate: '2026-05-05T06:00:00.000Z', JobCardState: cardStates.startedUnanswered },
    true,
  ],
  ['a day without a zone', { requestedDateTime: '2026-05-04 00:00:00' }, {}, true],
  ['an order without a day', { requestedDateTime: null }, {}, true],
  ['a wash at another address', { deliveryLocation: 'Office' }, {}, false],
  ['a wash in the garage', {}, { deliveryAddressType: 1 }, false],
  ['a wash with the same note', { note: 'Ring twice ' }, {}, true],
  ['a wash with another note', { note: 'Bring water' }, {}, false],
  ['a wash in another garage', {}, { serviceProviderName: 'Car Care' }, false],
  [
    'what bears its key, though its garage has changed the place',
    { orderKey: 'a' },
    { orderKey: 'a', deliveryAddressType: 1 },
    true,
  ],
  ['an equal one with another key', { orderKey: 'a' }, { orderKey: 'b' }, false],
])('%s', (_what, order, record, isSame) =>
  expect(isSameOrder({ ...sent, ...order }, { ...found, ...record }, 'Clinic')).toBe(isSame),
);

// In `priceFromSP` the number 900 is dropped, but the string '900' stays as a decision.
test.each<[string, Partial<OrderDraft>, boolean]>([
  ['nothing', {}, true],
  [
    'its price',
    { preSetteledCustomerPrice: 900, CashBackAmount: 20, priceFromSP: 900, told: { Total_Fee: 900 } },
    true,
  ],
  ['the time of day', { requestedDateTime: '2026-05-04T12:07:00+06:00' }, true],
  ['the words of its saved address', { userAddressId: 5, deliveryLocation: 'House 2' }, true],
  ['what is as good as nothing', { note: '', callOption: null, providerList: undefined }, true],
  ['the day', { requestedDateTime: '2026-05-05T12:00:00+06:00' }, false],
  ['the price that staff have typed', { priceFromSP: '900' }, false],
  ['whom to call', { callOption: 2 }, false],
  ['the day of the next service', { NextServiceAfterDays: 90 }, false],
  ['the other address', { userAddressId: 6 }, false],
])('a press that changes %s is for the same: %s', (_what, change, isSame) => {
  // With this id the address counts as a saved one, so its text is left out; without it, 'House 2'
  // would be a different decision.
  const order = { ...sent, userAddressId: 5 };
  const [one, other] = [order, { ...order, ...change }].map(decisionsOf);
  if (isSame) expect(other).toEqual(one);
  else expect(other).not.toEqual(one);
});

test.each([
  ['the same', [82, 2, 2, 2], true],
  ['what somebody else has chosen', [82, 3], false],
])('a year of service and washes, and %s', (_what, services, isSame) => {
  // Zero means not chosen: '4,0' still counts through its 4, while service 3 drops out. That
  // leaves 2 and 82, the same as 82, 2, 2, 2 without repeats.
  const year = [
    { serviceId: 82, selected: '4,0' },
    { serviceId: 2, selected: 3 },
    { serviceId: 3, selected: 0 },
  ];
  expect(
    isSameYear(
      year,
      services.map((serviceId) => ({ serviceId })),
    ),
  ).toBe(isSame);
});
