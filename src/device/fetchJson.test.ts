/*
 * Checks when the date header of an answer may correct the app's clock.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { now } from '#/i18n/dates';
import { fetchJson } from './fetchJson';

const HOUR = 3_600_000;

afterEach(() => void vi.useRealTimers());

test.each([
  ['what was answered before a phone slept for hours doesn’t tell how late it is by then', 2, 0],
  ['an answer tells what time it is to a phone that is hours behind', 0, 2],
])('%s', async (_, slept, behind) => {
  // Only Date is faked: fetchJson awaits a real setTimeout before it sends.
  vi.useFakeTimers({ toFake: ['Date'], now: Date.parse('2027-12-31T17:00:00Z') });
  vi.stubGlobal('fetch', async () => {
    const date = new Date(Date.now() + behind * HOUR).toUTCString();
    // The clock jumps after the header is stamped: 2 hours exceed the 30-second limit, so the
    // header is ignored.
    vi.setSystemTime(Date.now() + slept * HOUR);
    return Response.json({}, { headers: { date } });
  });
  await fetchJson('https://torvana.app', { body: {} });
  expect(now() - Date.now()).toBe(behind * HOUR);
});
