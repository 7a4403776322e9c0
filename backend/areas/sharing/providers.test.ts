/*
 * Checks the two questions that decide whom a search reaches: `fits`, whether an offered week
 * covers the hour at which a wanted slot begins, and `isSuch`, whether a vehicle is of the wanted
 * kind. Both get bare records with a few fields, so no world is needed.
 */
import { expect, test } from 'vitest';
import { isSuch } from '#/records/hiredVehicles';
import type { SearchedDay, ShareDay } from '#/records/sharing';
import { vehicleTypes } from '#/records/vehicles';
import type { Share } from '../../worlds/sharing';
import { fits } from './providers';

const [saturday, sunday] = [6, 0];
const offered = (fromTime: string, toTime: string) =>
  ({ dayTime: [{ id: saturday, isActive: true, slots: [{ isActive: true, fromTime, toTime }] }] }) as unknown as Share;
/**
 * An end that is not after its beginning reaches into the next day: this evening still covers
 * Sunday 01:00, found through day 0 + 6 = 6, but not 02:00, as the end itself is excluded.
 */
const evening = offered('18:00:00', '02:00:00');
const allDay = offered('00:00:00', '00:00:00');

test.each<[string, Share, number, string | null, boolean]>([
  ['in the evening', evening, saturday, '18:00:00', true],
  ['past midnight', evening, sunday, '01:00:00', true],
  ['when it is over', evening, sunday, '02:00:00', false],
  ['in the night before', evening, saturday, '01:00:00', false],
  ['at any time', evening, saturday, null, true],
  ['at any time of the next day', evening, sunday, null, false],
  ['all day', allDay, saturday, '23:30:00', true],
  ['after all day', allDay, sunday, '00:00:00', false],
])('who is there on a Saturday is asked %s: %#', (_when, share, id, fromTime, isAsked) =>
  expect(fits(share, [{ id, slots: [{ fromTime }] }] as unknown as (ShareDay | SearchedDay)[])).toBe(isAsked),
);

const { car, suv, bike, other } = vehicleTypes;
test.each([
  ['bus', [other]],
  ['jeep', [suv, other]],
  ['', [car, suv, bike, other]],
])('for a %s the owners of vehicles of the kinds %j are asked', (AttributeValue, asked) => {
  const search = { attributes: [{ AttributeName: 'Vehicle_type', AttributeValue }] };
  expect([car, suv, bike, other].filter((type) => isSuch(type, search))).toEqual(asked);
});
