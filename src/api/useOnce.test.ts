import { onlineManager } from '@tanstack/react-query';
import { beforeEach, expect, test, vi } from 'vitest';
import { resetOpenDeeds } from '#/state/openDeeds';
import { CallFailed } from './calls';
import { settle, type Outcome } from './useOnce';

const lost = new CallFailed(undefined, false);
const fail = (error: Error) => Promise.reject(error);

/** What the back end holds, and what becomes of each call in turn. */
let orders: string[];
const order = (...answers: (Error | 'done')[]) =>
  vi.fn(async (body: string) => {
    const answer = answers.shift() ?? 'done';
    if (answer === 'done' || answer === lost) orders.push(body);
    return answer === 'done' ? body : fail(answer);
  });
const find = async (body: string) => orders.find((one) => one === body) ?? null;

async function press(deed: Parameters<typeof settle<string, string>>[1], body = 'a wash') {
  const outcome = settle('order', deed, body);
  await vi.runAllTimersAsync();
  return outcome;
}

beforeEach(() => {
  vi.useFakeTimers();
  orders = [];
  resetOpenDeeds();
  onlineManager.setOnline(true);
});

test.each<[string, Parameters<typeof settle<string, string>>[1], Outcome<string>]>([
  ['is answered', { run: order(), look: find }, { is: 'done', result: 'a wash' }],
  ['is declined', { run: order(new CallFailed('No', true, 'Busy')) }, { is: 'refused', note: 'No', reason: 'Busy' }],
  [
    'fails before the call',
    { run: order(new Error('Permission denied')), look: find },
    { is: 'refused', note: 'Permission denied' },
  ],
  ['happened though the answer was lost', { run: order(lost), look: find }, { is: 'done', result: 'a wash' }],
  ['did not get through', { run: () => fail(lost), look: find }, { is: 'failed' }],
  ['nobody can tell', { run: () => fail(lost), look: () => fail(lost) }, { is: 'unknown' }],
])('what must not happen twice %s', async (_how, deed, outcome) => {
  expect(await press(deed)).toEqual(outcome);
});

test('the back end may still be at work when its answer is lost', async () => {
  const run = () => {
    setTimeout(() => orders.push('a wash'), 1000);
    return fail(lost);
  };
  expect(await press({ run, look: find })).toEqual({ is: 'done', result: 'a wash' });
});

test('without a network nothing has happened', async () => {
  onlineManager.setOnline(false);
  expect(await press({ run: () => fail(lost), look: () => fail(lost) })).toEqual({ is: 'failed' });
});

test('as long as nobody knows, another press only looks, whatever it holds', async () => {
  const run = order(lost);
  const look = vi.fn(find).mockRejectedValueOnce(lost);
  expect(await press({ run, look })).toEqual({ is: 'unknown' });
  expect(await press({ run, look }, 'two washes')).toEqual({ is: 'done', result: 'a wash' });
  expect(orders).toEqual(['a wash']);
  expect(await press({ run, look }, 'two washes')).toEqual({ is: 'done', result: 'two washes' });
});

test('what goes on from where it stopped is run again, and can be declined then', async () => {
  const run = order(lost, new CallFailed('Too little money', true));
  expect(await press({ run })).toEqual({ is: 'unknown' });
  expect(await press({ run })).toMatchObject({ is: 'refused', note: 'Too little money' });
});

test('while it runs, a screen that was opened again shares its end', async () => {
  const run = order();
  const outcomes = await Promise.all([press({ run }), press({ run }, 'two washes')]);
  expect(outcomes).toEqual(Array(2).fill({ is: 'done', result: 'a wash' }));
  expect(run).toHaveBeenCalledTimes(1);
});
