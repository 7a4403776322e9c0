import { afterEach, expect, test, vi } from 'vitest';
import { dayText, parseDate } from './dates';

afterEach(() => {
  vi.unstubAllEnvs();
});

test.each(['Asia/Dhaka', 'UTC', 'America/Los_Angeles'])('a day picked in %s stays that day on the wire', (zone) => {
  vi.stubEnv('TZ', zone);
  const text = dayText(new Date(2026, 4, 2));
  expect(text).toMatch(/^2026-05-02T/);
  expect(parseDate(text)?.getDate()).toBe(2);
});
