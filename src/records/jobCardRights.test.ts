/*
 * Checks who may move a job card on, whose answer it waits for and who may edit it, for a small
 * cast of users. The garage id and phone on the built card decide which side a user is on. A table
 * goes through the moves by state; the tests below it cover a missing card, whose turn it is, and
 * editing.
 */
import { expect, test } from 'vitest';
import type { UserInfoRecord } from './accounts';
import { awaits, mayEdit, movesOf, type CardStanding } from './jobCardRights';

const garage = { ServiceProviderAdditionalInformation: { ServiceProviderId: 2087 }, UserType: 3 };
const users = {
  engineer: { ...garage, Phone: '+8801711000003', Role: 'sp' },
  customer: { Phone: '+8801711000001', Role: 'customer' },
  /** Works in another garage, where he has his own car repaired. */
  colleague: { ...garage, Phone: '+8801711000001', Role: 'sp', ServiceProviderAdditionalInformation: null },
  driver: { Phone: '+8801711000002', Role: 'driver' },
  office: { Phone: '+8801711000007', Role: 'customer', isContactCenterAdmin: true },
  /** Works there and in the garage. */
  both: { ...garage, Phone: '+8801711000008', Role: 'sp', isContactCenterAdmin: true },
} as unknown as Record<string, UserInfoRecord>;

/**
 * The phone lacks the country code that the users' phones carry, so `customer` and `colleague`
 * match it through `nationalPhone`, not by plain comparison.
 */
const card = (JobStatus: number) => ({ JobStatus, RequestedByPhone: '01711000001', ServiceProviderId: 2087 });

// Order counts in the expected moves. The optional fourth entry is spread last, so it can replace
// the card itself.
test.each<[keyof typeof users, number, number[], Partial<CardStanding>?]>([
  ['engineer', 1, [1, 2]],
  ['engineer', 2, []],
  ['engineer', 2, [18, 19], { isLate: true }],
  // Nobody has ordered it.
  ['engineer', 2, [19], { isLate: true, isQuotation: true }],
  ['engineer', 20, []],
  ['customer', 20, []],
  ['engineer', 5, [8, 9, 11, 19]],
  ['engineer', 11, []],
  ['engineer', 14, [15, 16, 17]],
  ['engineer', 17, []],
  ['engineer', 23, [2]],
  ['engineer', 8, [], { isOver: true }],
  ['customer', 1, []],
  ['customer', 2, [3, 5, 6]],
  ['customer', 11, [14]],
  ['customer', 21, [22, 23]],
  ['colleague', 2, [3, 5, 6]],
  ['colleague', 5, []],
  ['driver', 2, []],
  // A card that doesn't say whose it is.
  ['driver', 2, [], { card: { ...card(2), RequestedByPhone: null } as never }],
  ['office', 2, []],
  ['office', 3, [4, 19]],
])('%s brings a card from %i to %j', (user, state, moves, more) =>
  expect(movesOf({ card: card(state), ...more }, users[user]!)).toEqual(moves),
);

test('a quotation begins with the wish to see the vehicle', () => {
  expect(movesOf({ card: null, isQuotation: true }, users.engineer!)).toEqual([21]);
  expect(movesOf({ card: null }, users.engineer!)).toEqual([]);
});

test('a card waits for one side at a time', () => {
  const waiting = (state: number) => Object.keys(users).filter((user) => awaits(card(state), users[user]!));
  // States 8 and 16 wait for nobody, though the garage may still move such a card on: turns and
  // moves are separate tables.
  expect([2, 3, 5, 8, 14, 16].map(waiting)).toEqual([
    ['customer', 'colleague'],
    ['office', 'both'],
    ['engineer', 'both'],
    [],
    ['engineer', 'both'],
    [],
  ]);
});

test('only the card’s garage changes what is on it, and only while nobody has agreed to it', () => {
  // Counting from 1 to 23 also covers 7, 12 and 13, which have no name in `cardStates`.
  const open = (user: keyof typeof users) =>
    Array.from({ length: 23 }, (_, index) => index + 1).filter((state) => mayEdit({ card: card(state) }, users[user]!));
  expect(open('engineer')).toEqual([1, 6, 7, 8, 12, 22, 23]);
  // `both` works for the garage, yet being in the contact centre rules out editing.
  expect([open('customer'), open('colleague'), open('office'), open('both')]).toEqual([[], [], [], []]);
});
