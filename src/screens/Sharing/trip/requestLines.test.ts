/*
 * Compares the lines made from partial requests with the text a provider should read, where a day
 * without slots gives no line at all and so an empty text.
 */
import { expect, test } from 'vitest';
import type { ResourceRequestPayload } from '#/records/sharing';
import { requestLines } from './requestLines';

/**
 * 18:30 UTC on 5 January 2027, a Tuesday, is already the 6th in zones from UTC+5:30 eastwards. The
 * expected "Wednesday" thus also checks that the day is taken in local time.
 */
const once = { dayTime: [{ slots: [{ fromTime: '15:30:00', fromDate: '2027-01-05T18:30:00Z' }] }] };

test.each<[Partial<ResourceRequestPayload>, string]>([
  [{ ...once, Duration: 4, DurationIn: 'hour' }, 'Wednesday at 3:30 pm for 4 hours'],
  [{ ...once, Duration: 1, DurationIn: 'week' }, 'Wednesday at 3:30 pm for 1 week'],
  [once, 'Wednesday at 3:30 pm'],
  [{ dayTime: [{ slots: [{ fromTime: '15:30:00', fromDate: null }] }] }, '3:30 pm'],
  [
    { IsRecurring: true, dayTime: [{ en: 'Sunday', slots: [{ fromTime: '09:00:00', toTime: '13:00:00' }] }] },
    'Sunday 9:00 am - 1:00 pm',
  ],
  [{ IsRecurring: true, dayTime: [{ en: 'Sunday', slots: [{ fromTime: null, toTime: null }] }] }, 'Sunday'],
  [{ dayTime: [{ en: 'Sunday' }] }, ''],
])('of %o a provider reads %s', (request, line) =>
  expect(requestLines(request as ResourceRequestPayload).join()).toBe(line),
);
