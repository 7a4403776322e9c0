import { environmentManager, InfiniteQueryObserver, onlineManager } from '@tanstack/react-query';
import { beforeAll, expect, test, vi } from 'vitest';
import { storage } from '#/device/storage';
import type { UserInfoRecord } from '#/records/accounts';
import { useAuth } from '#/state/session';
import { ApiEndpoints } from './endpoints';
import { noteChange, persistently, queries, renewed, restoreQueries } from './queries';

const stored: Record<string, string> = {};
vi.mock('#/device/storage', () => ({
  storage: {
    startingWith: async () => ({ ...stored }),
    set: async (key: string, text: string) => (stored[key] = text),
    remove: async (key: string) => delete stored[key],
  },
}));

const kept = (name: string) => ({
  queryKey: [name],
  queryHash: `["${name}"]`,
  meta: { kept: true },
  state: { data: name, dataUpdatedAt: 1, status: 'success' },
});

beforeAll(() => {
  vi.useFakeTimers();
  // A server forgets nothing.
  environmentManager.setIsServer(() => false);
});

const answers = () =>
  Object.fromEntries(Object.entries(stored).map(([key, text]) => [key, JSON.parse(text).queries[0].state.data]));

test('kept answers outlive a new release and a start that shows none of them; only what has changed is written', async () => {
  stored['persist:root'] = JSON.stringify({ queries: [kept('vehicles'), kept('drivers')] });
  await restoreQueries();
  await vi.advanceTimersByTimeAsync(60 * 60 * 1000);
  expect(answers()).toEqual({ 'persist:["vehicles"]': 'vehicles', 'persist:["drivers"]': 'drivers' });

  const set = vi.spyOn(storage, 'set');
  queries.setQueryData(['vehicles'], 'vehicles');
  queries.setQueryData(['drivers'], 'new');
  await vi.advanceTimersByTimeAsync(2000);
  expect(set).toHaveBeenCalledTimes(1);
  expect(answers()).toEqual({ 'persist:["vehicles"]': 'vehicles', 'persist:["drivers"]': 'new' });
});

test.each([
  ['without an answer is tried again a few times', { refused: false }, 4],
  ['that is refused is not', { refused: true }, 1],
  ['that has taken long is not', { refused: false, tookLong: true }, 1],
])('a reading %s', async (_what, error, tries) => {
  const queryFn = vi.fn(() => Promise.reject(Object.assign(new Error(), error)));
  const read = queries.fetchQuery({ queryKey: ['orders', error], queryFn }).catch(() => {});
  await vi.runAllTimersAsync();
  await read;
  expect(queryFn).toHaveBeenCalledTimes(tries);
});

test.each([
  ['is sent again when its answer was lost', { refused: false }, 'his', 2],
  ['that is refused is not', { refused: true }, 'his', 1],
  ['is laid over what somebody else has saved meanwhile', { refused: true, reason: 'Outdated' }, 'his', 2],
  ['is not sent again for whoever has signed in meanwhile', { refused: false }, 'hers', 1],
])('a change that may be made twice %s', async (_what, error, phone, times) => {
  const signIn = (Phone: string) => useAuth.setState({ userInfo: { Phone } as UserInfoRecord });
  signIn('his');
  const send = vi.fn(() => Promise.reject(Object.assign(new Error(), error)));
  const end = persistently(send)(undefined).catch(() => {});
  signIn(phone);
  await vi.runAllTimersAsync();
  await end;
  expect(send).toHaveBeenCalledTimes(times);
});

test('an answer that a wrong clock has dated in the future is read anew', async () => {
  const queryKey = ['addresses'];
  queries.setQueryData(queryKey, 'old', { updatedAt: Date.now() + 1_000_000 });
  expect(await queries.fetchQuery({ queryKey, queryFn: () => 'new' })).toBe('new');
});

test('after a change a list in sight is read as far as before, and what opens next waits for the new answer', async () => {
  const page = vi.fn(async ({ pageParam }: { pageParam: number }) => pageParam);
  const list = new InfiniteQueryObserver(queries, {
    queryKey: [ApiEndpoints.GET_PRODUCTS.url, 'pages'],
    queryFn: page,
    initialPageParam: 1,
    getNextPageParam: (last: number) => last + 1,
    // So a list begins when its screen opens.
    ...{ pages: 1 },
  });
  const close = list.subscribe(() => {});
  await vi.runAllTimersAsync();
  await list.fetchNextPage();
  const details = [ApiEndpoints.GET_PRODUCT_DETAILS.url];
  const vehicles = [ApiEndpoints.GET_VEHICLES.url];
  queries.setQueryData(details, 'old');
  queries.setQueryData(vehicles, 'others');
  page.mockClear();

  noteChange('part');
  await renewed();
  expect(page.mock.calls.map(([{ pageParam }]) => pageParam)).toEqual([1, 2]);
  expect(queries.getQueryData(details)).toBeUndefined();
  expect(queries.getQueryData(vehicles)).toBe('others');
  close();
});

test('a change also makes old what follows from it, such as the stars of a garage from a review', () => {
  const garage = [ApiEndpoints.GET_GARAGE_PROFILE.url];
  const services = [ApiEndpoints.HOME_GET_SERVICES.url];
  [garage, services].forEach((key) => queries.setQueryData(key, 'old'));
  noteChange('review');
  expect([garage, services].map((key) => queries.getQueryData(key))).toEqual([undefined, 'old']);
});

test('a change that fails without a network leaves what can be read without one', () => {
  const details = [ApiEndpoints.GET_PRODUCT_DETAILS.url];
  queries.setQueryData(details, 'old');
  onlineManager.setOnline(false);
  noteChange('part');
  onlineManager.setOnline(true);
  expect(queries.getQueryData(details)).toBe('old');
});
