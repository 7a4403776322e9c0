/*
 * Pins down what `settle` reports for an action that must not happen twice, whether its call
 * succeeds, is declined or loses its answer. `run` does the action, `look` asks whether it
 * happened, and what `before` yields reaches `look` as its second argument. What stays unsettled
 * is kept in `useOpenDeeds` and in storage, so that a later press or a restarted app can look
 * first. Timers and clock are fake.
 */
import { onlineManager } from '@tanstack/react-query';
import { beforeEach, expect, test, vi } from 'vitest';
import { setClock } from '#/i18n/dates';
import { OPEN_DEEDS, openDeed, restoreOpenDeeds, useOpenDeeds } from '#/state/openDeeds';
import { CallFailed } from './calls';
import { settle, type Deed, type Outcome } from './useOnce';

/**
 * Stands for the device's disk: it keeps its content when a test empties `useOpenDeeds` to act out
 * a restart.
 */
const stored: Record<string, string> = {};
vi.mock('#/device/storage', () => ({
  storage: {
    get: async (key: string) => stored[key] ?? null,
    set: async (key: string, text: string) => void (stored[key] = text),
  },
}));

const lost = new CallFailed(undefined, false);
const fail = (error: Error) => Promise.reject(error);

/** What the back end holds, and what becomes of each call in turn. */
let orders: string[];
/**
 * Uses up the given answers one per call, then answers 'done'. With `lost` the order is recorded
 * although the caller gets an error; any other error records nothing.
 */
const order = (...answers: (Error | 'done')[]) =>
  vi.fn(async (body: string) => {
    const answer = answers.shift() ?? 'done';
    if (answer === 'done' || answer === lost) orders.push(body);
    return answer === 'done' ? body : fail(answer);
  });
const find = async (body: string) => orders.find((one) => one === body) ?? null;

type Order = Deed<string, string, unknown>;
type Way = Pick<Order, 'before' | 'run' | 'look'>;
const anOrder = { by: {}, purpose: { of: (body: string) => body, name: (body: string) => body } };

/**
 * `settle` is not awaited before the timers run: with fake timers, any wait inside it would
 * otherwise never end.
 */
async function press(way: Way, body = 'a wash') {
  const outcome = settle('order', { ...anOrder, ...way }, body);
  await vi.runAllTimersAsync();
  return outcome;
}

beforeEach(() => {
  vi.useFakeTimers();
  orders = [];
  // The `true` replaces the whole state; merging an empty object would leave the open deeds of the
  // test before.
  useOpenDeeds.setState({}, true);
  onlineManager.setOnline(true);
});

test.each<[string, Way, Outcome<string>]>([
  ['is answered', { run: order(), look: find }, { is: 'done', result: 'a wash' }],
  [
    'is declined',
    { run: order(new CallFailed('No', true, 'Busy')), look: find },
    { is: 'refused', note: 'No', reason: 'Busy' },
  ],
  [
    'fails before the call',
    { run: order(new Error('Permission denied')), look: find },
    { is: 'refused', note: 'Permission denied' },
  ],
  ['can not be told from earlier ones', { before: () => fail(lost), run: order(), look: find }, { is: 'failed' }],
  ['happened though the answer was lost', { run: order(lost), look: find }, { is: 'done', result: 'a wash' }],
  ['did not get through', { run: () => fail(lost), look: find }, { is: 'failed' }],
  ['nobody can tell', { run: () => fail(lost), look: () => fail(lost) }, { is: 'unknown' }],
])('what must not happen twice %s', async (_how, deed, outcome) => {
  // The last two rows differ in `look` alone: finding nothing means 'failed', while a look that
  // fails itself means 'unknown'.
  expect(await press(deed)).toEqual(outcome);
});

test('the back end may still be at work when its answer is lost', async () => {
  const run = () => {
    // The order appears a second after the answer was lost, so a single look right away would miss
    // it.
    setTimeout(() => orders.push('a wash'), 1000);
    return fail(lost);
  };
  expect(await press({ run, look: find })).toEqual({ is: 'done', result: 'a wash' });
});

test('without a network nothing has happened', async () => {
  onlineManager.setOnline(false);
  expect(await press({ run: () => fail(lost), look: () => fail(lost) })).toEqual({ is: 'failed' });
});

test('as long as nobody knows, another press only looks; what was open is called by its name', async () => {
  const run = order(lost);
  // Fails once, then really looks. The first press therefore ends as 'unknown', the second finds
  // 'a wash' and reports it without ordering, and the third is free to order 'two washes'.
  const look = vi.fn(find).mockRejectedValueOnce(lost);
  expect(await press({ run, look })).toEqual({ is: 'unknown' });
  expect(await press({ run, look }, 'two washes')).toEqual({ is: 'earlier', name: 'a wash' });
  expect(orders).toEqual(['a wash']);
  expect(await press({ run, look }, 'two washes')).toEqual({ is: 'done', result: 'two washes' });
});

test('an app that is killed in the middle finds what was sent, and only that', async () => {
  const never = () => new Promise<never>(() => {});
  const killed = (way: Partial<Way>) => {
    void settle('order', { ...anOrder, run: never, look: find, ...way }, 'a wash');
    return vi.runAllTimersAsync();
  };
  // Stopped while `before` is pending, nothing has been sent yet, so nothing is kept for the next
  // start.
  await killed({ before: never });
  expect(stored[OPEN_DEEDS]).toBe('{}');
  useOpenDeeds.setState({}, true);

  await killed({ before: async () => 7 });
  useOpenDeeds.setState({}, true);
  await restoreOpenDeeds();
  // As `run` never settles here, a 'done' can come only from `look`, which also gets the 7 that
  // was stored before the restart.
  const look = vi.fn(async () => 'a wash');
  expect(await press({ run: never, look })).toEqual({ is: 'done', result: 'a wash' });
  expect(look).toHaveBeenCalledWith('a wash', 7);
  expect(stored[OPEN_DEEDS]).toBe('{}');

  await killed({ before: async () => 7 });
  vi.setSystemTime(Date.now() + 25 * 60 * 60 * 1000);
  useOpenDeeds.setState({}, true);
  await restoreOpenDeeds();
  expect(openDeed('order')).toBeUndefined();
});

test('after a day it is forgotten, also while the app goes on', async () => {
  expect(await press({ run: order(lost), look: () => fail(lost) })).toEqual({ is: 'unknown' });
  vi.setSystemTime(Date.now() + 25 * 60 * 60 * 1000);
  // `find` would still see 'a wash', so a deed that was remembered would give 'earlier' here
  // instead of a new order.
  expect(await press({ run: order(), look: find }, 'two washes')).toEqual({ is: 'done', result: 'two washes' });
});

test.each([-3, 3])('it is not done again when a clock that is %i days off is set right', async (days) => {
  const time = Date.now();
  // Three days exceed the day after which a deed is forgotten. At -3 the phone is behind, and
  // setting it right makes a fresh deed look three days old.
  const wrong = time + days * 24 * 60 * 60 * 1000;
  const hear = (moment: number) => setClock(new Date(moment).toISOString());
  vi.setSystemTime(wrong);
  hear(time);
  expect(await press({ run: order(lost), look: () => fail(lost) })).toEqual({ is: 'unknown' });

  // An app that has just started takes the phone's word for it.
  hear(Date.now());
  useOpenDeeds.setState({}, true);
  await restoreOpenDeeds();
  vi.setSystemTime(time);
  hear(time);
  expect(await press({ run: order(), look: find })).toEqual({ is: 'done', result: 'a wash' });
  expect(orders).toEqual(['a wash']);
});

test('while it runs, no other press is taken', async () => {
  const run = order();
  // Both presses call `settle` before any timer advances, so the second meets the first still
  // running and gets undefined.
  const outcomes = await Promise.all([press({ run, look: find }), press({ run, look: find }, 'two washes')]);
  expect(outcomes).toEqual([{ is: 'done', result: 'a wash' }, undefined]);
  expect(orders).toEqual(['a wash']);
});
