import type { Page } from '@playwright/test';
import { resourceIds, type OfferedKind } from '#/records/resources';
import type { ShareDay } from '#/records/sharing';
import { offeredWeek, OWN_TIMES } from '#/records/week';
import { next, press, startOn, type Backend } from './app';

const { days, pressSlot, setTimes } = offeredWeek;
const allDay = { fromTime: '00:00:00', toTime: '23:59:59' };

/** Somebody who can be found at any hour. */
export function offers(provider: string, { world }: Backend, ResourceType: OfferedKind = resourceIds.DRIVER) {
  world.shares.push({
    provider,
    ResourceId: null,
    ResourceType,
    ResourceProfileId: ++world.lastId,
    dayTime: days.reduce((week, { id }) => setTimes(pressSlot(week, id, OWN_TIMES), id, allDay), [] as ShareDay[]),
    FullAddress: 'রোড ৭, ধানমন্ডি, ঢাকা',
    Lattitude: 23.7465,
    Longitude: 90.376,
    HourlyRate: 120,
    ResourceCommission: 100,
    ResourceImage: null,
    IsAvailable: true,
  });
}

/** Looks for somebody, or something, for each Monday morning. */
export async function searchWeekly(page: Page, name: 'DriverSearch' | 'ParkingSpaceSearch') {
  await startOn(page, { name, params: { isActive: true } });
  await press(page, 'Proceed');
  await page.getByRole('radio', { name: 'I need regularly' }).click();
  await page.getByRole('checkbox', { name: 'Monday' }).click();
  await page.getByRole('checkbox', { name: /^Morning/ }).click();
  await next(page);
  await press(page, 'Find now');
}

/** Looks for somebody, or something, right now. */
export async function search(
  page: Page,
  name: 'DriverSearch' | 'ParkingSpaceSearch' | 'VehicleSearch' = 'DriverSearch',
) {
  await startOn(page, { name, params: { isActive: true } });
  await press(page, 'Proceed');
  if (name === 'VehicleSearch') await next(page);
  await page.getByRole('radio', { name: 'Just once' }).click();
  await next(page);
  await press(page, 'Find now');
}
