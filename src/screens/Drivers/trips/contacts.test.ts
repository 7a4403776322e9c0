/*
 * Checks how phone contacts become guests, how a search orders them and which numbers go out as
 * invites. The same five contacts run through guestsIn once, and each test starts from that
 * result.
 */
import { expect, test } from 'vitest';
import { guestsIn, guestsToShow, invitesOf } from './contacts';

const contact = (id: string, displayName: string, ...phones: string[]) => ({ id, displayName, phones });
/**
 * Contact 3 has no phone and drops out. Contact 4 has a short number first, so his second one is
 * taken, which is the same as that of contact 5.
 */
const guests = guestsIn([
  contact('1', '', '01711-000 003'),
  contact('2', 'rahim (home)', '+880 1711-000004'),
  contact('3', 'Nobody'),
  contact('4', 'Karim', '16263', '(01711) 000 005'),
  contact('5', 'Karim again', '+8801711000005'),
]);

test('who has a number can be invited, by his name; those without one stand last', () => {
  expect(guests.map(({ id }) => id)).toEqual(['4', '5', '2', '1']);
});

test('numbers are sent without country code, zero and separators, and once each', () => {
  expect(invitesOf(guests)).toEqual(
    ['1711000005', '1711000004', '1711000003'].map((PhoneWithoutCountryCode) => ({
      PhoneWithoutCountryCode,
      CountryCode: '+880',
    })),
  );
});

// Guest 2 is chosen in each row, so he leads even where the search misses him. The last number
// belongs to nobody and adds a guest whose id is the bare number.
test.each([
  ['', ['2', '4', '5', '1']],
  ['KAR', ['2', '4', '5']],
  ['(', ['2']],
  ['01711000003', ['2', '1']],
  ['01911222333', ['2', '1911222333']],
])('a search for "%s" keeps the chosen one on top', (search, ids) => {
  const [chosen] = guests.filter(({ id }) => id === '2');
  expect(guestsToShow(guests, [chosen!], search).map(({ id }) => id)).toEqual(ids);
});
