/*
 * Checks how a step on an order moves its job card and the other way round, and whose price, day
 * and slot hold. Cards are told apart by the number of their state: those that count as agreed to
 * replace the order's own terms, the others leave them alone. The last test follows the split of a
 * total into what is paid and what comes back.
 */
import { expect, test } from 'vitest';
import { cardAfter, isAgreed, orderFollows, sharesOf, termsShown, type Terms } from './orderAndCard';
import { orderSteps } from './orders';

/**
 * `assigned` moves no card, so its row below expects every state unchanged.
 */
const { started, done, cancelled, claimed, refused, granted, assigned } = orderSteps;

// States 15 and 16, a claim in process or accepted, are agreed to but bring the order no step.
test('what somebody says on the card needn’t be said of the order', () =>
  expect(orderFollows).toEqual({ 8: started, 18: started, 9: done, 11: done, 14: claimed, 17: refused }));

/** Where each step on the order leaves a card. */
test.each<[step: string, id: number, isPaid: boolean, Record<number, number>]>([
  ['taken', assigned, true, { 1: 1, 2: 2, 5: 5, 8: 8 }],
  ['begun', started, false, { 1: 1, 2: 2, 6: 6, 5: 8, 8: 8, 18: 18, 21: 21 }],
  ['done', done, false, { 1: 19, 2: 19, 6: 19, 21: 19, 5: 9, 8: 9, 18: 9, 9: 9, 19: 19 }],
  ['done and paid', done, true, { 2: 19, 5: 11, 8: 11, 18: 11, 9: 11, 11: 11 }],
  ['cancelled', cancelled, false, { 1: 19, 2: 19, 3: 19, 5: 19, 8: 19, 22: 19 }],
  ['claimed', claimed, true, { 11: 14, 19: 19 }],
  ['refused again', refused, true, { 14: 17, 15: 17, 16: 17, 19: 19 }],
  ['granted', granted, true, { 14: 16, 15: 16, 16: 16, 19: 19 }],
])('when an order is %s, its card follows', (_step, id, isPaid, cards) =>
  expect(Object.keys(cards).map((state) => cardAfter(Number(state), id, isPaid))).toEqual(Object.values(cards)),
);

/**
 * Price and cashback make 18,000 together; only a card with another total has its cashback
 * reckoned anew from the percentage.
 */
const own: Terms = { price: 13_847, cashback: 4153, percent: 30, day: '2027-01-02T06:00:00.000Z', slot: 1 };
const card = (JobStatus: number, customerPrice: number, DeliveryDate = '9999-12-31T00:00:00') => ({
  JobStatus,
  DetailJson: JSON.stringify({ serviceList: [{ customerPrice }] }),
  DeliveryDate,
  DeliveryTimeSlot: null,
});

test('an order costs what its customer has agreed to, and its own price again without that', () => {
  const states = Array.from({ length: 23 }, (_, index) => index + 1);
  expect(states.filter((JobStatus) => isAgreed({ JobStatus }))).toEqual([5, 8, 9, 11, 14, 15, 16, 17, 18]);
  expect(termsShown(own, undefined)).toEqual(own);
  for (const state of [2, 6, 19]) expect(termsShown(own, card(state, 20_000))).toEqual(own);
  const day = '2027-01-04T06:00:00.000Z';
  // 20,000 / 1.3 is 15,384.6, rounded up to 15,385, and the rest is cashback. The card names no
  // slot, so the order's own stays.
  expect(termsShown(own, card(5, 20_000, day))).toMatchObject({ price: 15_385, cashback: 4615, day, slot: 1 });
  // `undefined` brings in the default day of the year 9999, so this tries that and a text that is
  // no date.
  for (const none of [undefined, 'soon'])
    expect(termsShown(own, card(5, 20_000, none))).toMatchObject({ day: own.day });
});

test('a quotation costs what its garage has named, as long as it stands by that', () => {
  const asked = { price: 0, cashback: 0, day: null, slot: null };
  const priceAt = (state: number) => termsShown(asked, card(state, 5000), true).price;
  // Only with the quotation flag do states 2 to 4 count; 5 would without it.
  expect([1, 2, 3, 4, 5, 6, 19, 22].map(priceAt)).toEqual([0, 5000, 5000, 5000, 5000, 0, 0, 0]);
});

test('cashback for waiting stays as agreed while the total does, and comes off once', () => {
  // With the way to the customer, of which nothing is paid back.
  const shares = { price: 14_047, cashback: 4153, percent: 30 };
  // Reckoned anew, 18,200 / 1.3 would be 14,000 and 4200; the equal total keeps the agreed split.
  expect(sharesOf(18_200, shares)).toEqual({ price: 14_047, cashback: 4153 });
  expect(sharesOf(10_000, shares)).toEqual({ price: 7693, cashback: 2307 });
  expect(sharesOf(10_000, { price: 900, cashback: 0 })).toEqual({ price: 10_000, cashback: 0 });
});
