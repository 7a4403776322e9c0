/*
 * Checks how `calls.ts` decides on the next page of a list, on its place, on the words for a
 * refusal and on reading anew. The first three are plain functions that get hand-made pages or
 * errors. Only the last goes through `ask` and the query client, with `handleFetch` replaced, so
 * no call leaves the test.
 */
import { expect, test, vi } from 'vitest';
import { textOf } from '#/i18n/texts';
import { CallFailed, failureText, isAtStart, pageAfter, readNow } from './calls';
import { ApiEndpoints } from './endpoints';
import { handleFetch } from './request';

vi.mock('./request', () => ({ handleFetch: vi.fn() }));

/**
 * The same empty object ten times over: only the number of rows counts here.
 */
const ten = Array(10).fill({});

// Without a size, a page counts as full from one row on, so only an empty one ends the list by its
// length. In the case with counts 3 and 0, the 0 is passed over for the 3 of the first page: two
// pages of three are read, so page 3 follows. Taken at its word, the 0 would end the list.
test.each([
  ['goes on after a page with rows', [{ rows: ten }], undefined, 2],
  ['ends with an empty page', [{ rows: ten }, { rows: [] }], undefined, undefined],
  ['ends with a page that is not full', [{ rows: ten }, { rows: [{}] }], 10, undefined],
  ['goes on after a full page', [{ rows: ten }, { rows: ten }], 10, 3],
  ['ends with as many pages as there are', [{ rows: ten, count: 1 }], undefined, undefined],
  [
    'goes on when only its first page says how many there are',
    [
      { rows: ten, count: 3 },
      { rows: ten, count: 0 },
    ],
    undefined,
    3,
  ],
  ['ends with as many rows as there are', [{ rows: ten }, { rows: ten, total: 20 }], undefined, undefined],
  ['goes on when rows are missing', [{ rows: ten, count: 3, total: 21 }], undefined, 2],
])('a list %s', (_how, read, size, next) => expect(pageAfter(read, size)).toBe(next));

// The first page is left out of account: ten rows and then none is still the start, ten and ten
// isn't.
test.each([
  ['shorter than the screen is at its start, though its end was looked for', [{ rows: ten }, { rows: [] }], true],
  ['that was scrolled is not', [{ rows: ten }, { rows: ten }], false],
])('a list %s', (_how, pages, isStart) => expect(isAtStart({ state: { data: { pages } } })).toBe(isStart));

// With null the error's message is empty, and the general text steps in. The `true` matters: an
// error that is no refusal gets the text for a lost connection, whatever its note says.
test.each([
  ['in its own words', 'Busy', 'Busy'],
  ['without a reason', null, textOf('ui:refused')],
])('a refusal %s is told to the user', (_how, note, text) =>
  expect(failureText(new CallFailed(note, true))).toBe(text),
);

test('what is read now isn’t the answer to an earlier question', async () => {
  let Name = 'before';
  // `Name` is read when the call is made, so each answer keeps the name of its own moment.
  vi.mocked(handleFetch).mockImplementation(async () => ({ Data: { Success: true, Name } }));
  // Not awaited here: the second reading has to begin while this one is still under way.
  const earlier = readNow(ApiEndpoints.GET_USER_PROFILE, {});
  Name = 'now';
  // Under a shared query key the client would hand out the reading already under way, and this
  // would be "before". The running number in the key of `readNow` keeps the two apart.
  expect(await readNow(ApiEndpoints.GET_USER_PROFILE, {})).toMatchObject({ Name });
  expect(await earlier).toMatchObject({ Name: 'before' });
});
