import { beforeEach, expect, test, vi } from 'vitest';
import type { UserInfoRecord } from '#/records/accounts';
import { getSession, setUserInfo } from '#/state/session';
import { readUser } from './refreshSession';
import { handleFetch } from './request';

vi.mock('./request', () => ({ handleFetch: vi.fn() }));

const user = { Phone: '+8801711000001' } as UserInfoRecord;
/** Brings the answers, in the order of the questions. */
let answer: ((Name: string) => void)[];

beforeEach(async () => {
  answer = [];
  vi.mocked(handleFetch).mockImplementation(
    () => new Promise((resolve) => answer.push((Name) => resolve({ Data: { ...{ ...user, Name }, Success: true } }))),
  );
  await setUserInfo({ ...user, Name: 'known' });
});

test.each([
  ['first', [0, 1]],
  ['last', [1, 0]],
])('the answer that was asked for later holds, also when the earlier one comes %s', async (_when, order) => {
  const readings = [readUser(), readUser()];
  await vi.waitFor(() => expect(answer).toHaveLength(2), 5000);
  for (const one of order) {
    answer[one]!(['earlier', 'later'][one]!);
    await readings[one];
  }
  expect(getSession().userInfo).toMatchObject({ Name: 'later' });
});

test('an answer doesn’t undo what was saved since it was asked for', async () => {
  const reading = readUser();
  await vi.waitFor(() => expect(answer).toHaveLength(1), 5000);
  await setUserInfo({ ...user, Name: 'saved' });
  answer[0]!('earlier');
  await reading;
  expect(getSession().userInfo).toMatchObject({ Name: 'saved' });
});
