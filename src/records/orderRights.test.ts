/*
 * Checks who may do what with an order, which step comes first for its reader, and for whom a job
 * card waits. Each case builds an order as one user would get it and asks for that same user's
 * rights. Somebody's part comes from comparing phones and from the flag that he serves the order;
 * his role decides alone only where the order names neither. The garage owner shares the
 * customer's phone, so he holds both parts at once.
 */
import { describe, expect, test } from 'vitest';
import type { UserInfoRecord } from './accounts';
import { awaitsReader, nextStep, rightsTo, type KnownOrder, type OrderRight } from './orderRights';
import type { OrderListItem, OrderProcessHistory } from './orders';

/**
 * Orders carry it bare and users with +88, so they match only once `nationalPhone` has brought
 * both to one form.
 */
const owner = '01711000001';
const users = {
  customer: { Phone: `+88${owner}`, Role: 'customer' },
  neighbour: { Phone: '+8801819220045', Role: 'customer' },
  driver: { Phone: '+8801711000002', Role: 'driver', CarOwnerPhoneForDriver: `+88${owner}` },
  technician: { Phone: '+8801711000003', Role: 'sp', UserType: 3 },
  attendant: { Phone: '+8801711000005', Role: 'fa' },
  office: { Phone: '+8801711000007', Role: 'customer', isContactCenterAdmin: true },
  /** He has a garage, and brings his own car to it. */
  'garage owner': { Phone: `+88${owner}`, Role: 'sp', UserType: 3 },
} satisfies Record<string, Partial<UserInfoRecord>>;
type Who = keyof typeof users;
const userOf = (who: Who) => users[who] as UserInfoRecord;

/**
 * A status given here reaches both the record and the row; `order` and `row` change just one of
 * them.
 */
interface Change extends Partial<Pick<OrderListItem, 'StatusId' | 'Paid'>> {
  order?: Partial<OrderProcessHistory>;
  row?: Partial<OrderListItem>;
}

/** An order as the back end describes it to its reader. */
function known(who: Who, { StatusId = 'Ongoing', Paid = false, order, row }: Change = {}): KnownOrder {
  // For the others this is false, not absent, so their role isn't asked whether they serve the
  // order.
  const IsServedByReader = userOf(who).UserType === 3;
  return {
    order: { orderStatus: StatusId, customerPhone: owner, IsServedByReader, ...order } as OrderProcessHistory,
    row: { StatusId, Paid, CustomerFee: 500, CustomerPhone: owner, IsServedByReader, ...row } as OrderListItem,
  };
}

const done: Change = { StatusId: 'Completed' };
const cancelled: Change = { StatusId: 'Cancelled' };
const asked: Change = { order: { IsQuotationChild: true } };
/**
 * Set on both sides, as the record is asked before the row.
 */
const elsewhere: Change = { order: { IsServedByReader: false }, row: { IsServedByReader: false } };
const list = [{ StatusId: 7 }] as OrderProcessHistory['list'];
/**
 * A case that gives its own `order` replaces this one whole: it must name the list again, and
 * loses `CanClaimWarranty`, which leaves the claim to rest on the feedback.
 */
const finished: Change = { ...done, Paid: true, order: { list, CanClaimWarranty: true } };

// Each row names everybody who has the right, so one reader too many fails as well. Without a
// change the order is ongoing and unpaid. The rule for paying doesn't look at the status itself:
// that a cancelled order can't be paid has to come from the helpers it calls.
test.each<[OrderRight, Who[], Change?]>([
  ['pay', ['customer', 'garage owner']],
  ['pay', ['customer', 'garage owner'], done],
  ['pay', [], { Paid: true }],
  ['pay', [], cancelled],
  ['pay', [], { row: { WorkShopNameForQuotation: 'Mirpur Motors', IsAgreed: false } }],
  ['pay', ['customer', 'garage owner'], { row: { WorkShopNameForQuotation: 'Mirpur Motors', IsAgreed: true } }],
  ['compare', ['customer', 'office', 'garage owner']],
  ['review', ['customer', 'garage owner'], done],
  ['review', []],
  ['claim', ['customer', 'garage owner'], finished],
  ['claim', [], { ...finished, Paid: false }],
  ['claim', ['customer', 'garage owner'], { ...finished, order: { list, isFeedbackGiven: true } }],
  ['claim', [], { ...finished, order: { list, isFeedbackGiven: true, HasJobCard: true } }],
  ['makeCard', ['technician', 'garage owner'], asked],
  ['makeCard', [], { order: { IsQuotationChild: true, IsPassedOver: true } }],
  ['makeCard', [], { StatusId: 'Warranty Claimed' }],
  ['step', ['technician', 'garage owner']],
  ['step', [], elsewhere],
  ['step', [], asked],
  ['receive', ['technician', 'garage owner'], done],
  ['receive', [], asked],
  ['receive', [], cancelled],
  ['assign', [], cancelled],
  ['refuel', ['driver'], { order: { isvezizididreq: true } }],
])('to %s is for %j with %j', (right, who, change) => {
  const all = Object.keys(users) as Who[];
  // The names come out in the order of `users`, and the rows must list them so.
  expect(all.filter((one) => rightsTo(known(one, change), userOf(one))(right))).toEqual(who);
});

/** The back end says that he works on it, though he isn't of a garage. */
const served: Change = { order: { IsServedByReader: true }, row: { IsServedByReader: true } };
test('who acts for a technician without the app takes its steps and money, and leaves cards and colleagues to garages', () => {
  const may = rightsTo(known('office', served), userOf('office'));
  expect((['step', 'receive', 'makeCard', 'assign'] as const).filter(may)).toEqual(['step', 'receive']);
  // He serves the order, but the contact centre isn't the one to be called, so he gets "call"
  // where a technician gets "none".
  expect(nextStep(known('office', { ...served, ...done, order: served.order }), userOf('office'))).toBe('call');
});

const refuelling: Change = { order: { isvezizididreq: true } };
// The first right in the order of `steps` wins: with pictures of the meter the customer could be
// told to remind, too, but checking comes before it. Where the driver's phone is his own, there is
// nobody to remind.
test.each<[Who, Change, ReturnType<typeof nextStep>]>([
  ['driver', refuelling, 'refuel'],
  ['driver', { ...refuelling, ...done }, 'call'],
  ['customer', { ...done, order: { isvezizididreq: true, imageUrl: 'meter' } }, 'checkMeter'],
  ['customer', refuelling, 'remind'],
  ['customer', { order: { isvezizididreq: true, driverPhone: `+88${owner}` } }, 'call'],
  ['customer', done, 'review'],
  ['customer', { ...done, order: { isFeedbackGiven: true } }, 'call'],
  ['customer', {}, 'call'],
  ['technician', {}, 'step'],
  ['technician', done, 'none'],
  ['office', done, 'call'],
  ['garage owner', done, 'review'],
])('first, the %s with %j can %s', (who, change, step) => {
  expect(nextStep(known(who, change), userOf(who))).toBe(step);
});

describe('where the back end names neither customer nor garage', () => {
  // With no phone to compare, everyone with the customer's role may pay except the contact centre,
  // and the garage owner loses his part as a customer.
  const old = { order: { orderStatus: 'Ongoing' }, row: { CustomerFee: 500 } } as KnownOrder;
  test.each<[OrderRight, Who[]]>([
    ['pay', ['customer', 'neighbour']],
    ['step', ['technician', 'garage owner']],
  ])('to %s is for %j by their role', (right, who) => {
    const all = Object.keys(users) as Who[];
    expect(all.filter((one) => rightsTo(old, userOf(one))(right))).toEqual(who);
  });
});

test('a job card waits for the side whose turn it is', () => {
  const row = { JobCardActionRequiredFromCustomer: true };
  // Only the row is handed on, since a record would be read in its place and hide the flag.
  const waitsFor = (who: Who) => awaitsReader({ row: known(who, { row }).row }, userOf(who));
  // The technician works on the order, so the customer's turn isn't his; the garage owner works on
  // it as well, but it is his own.
  expect((['customer', 'technician', 'garage owner'] as const).map(waitsFor)).toEqual([true, false, true]);
});
