import type { Page } from '@playwright/test';
import { serviceIds } from '#/records/services';
import { choosePicture, expect, next, PHOTO, press, startOn, type Backend } from './app';

export const pick = (page: Page, name: string) => page.getByRole('radio', { name }).click();

/** Takes the picture, and waits until it is saved. */
export async function photographMeter(page: Page, control: string) {
  await choosePicture(page, control, PHOTO, 'Open camera');
  await expect(page.getByRole('button', { name: 'Change picture' })).toBeVisible();
  await expect(page.getByRole('progressbar', { name: control })).toBeHidden();
}

/** An owner wants octane for his car, and is asked where. */
export async function chooseFuel(page: Page) {
  await startOn(page, { name: 'VerifiedFuel', params: { id: serviceIds.refuel } });
  await press(page, 'Proceed');
  await pick(page, 'Octane');
  await next(page);
  await pick(page, 'Toyota Allion');
  await next(page);
}

/** He orders it, from any station. */
export async function orderFuel(page: Page, amount: string) {
  await chooseFuel(page);
  await next(page);
  await page.getByLabel('Amount in BDT').fill(amount);
  await next(page);
}

/** His driver sends the pictures of the latest order. */
export async function prove(page: Page, { world }: Backend) {
  const { RequestId } = world.orders.at(-1)!;
  await startOn(page, { name: 'VerifiedFuelDriver', params: { id: serviceIds.refuel, orderid: RequestId } });
  await press(page, `Next: ${RequestId}`);
  await pick(page, 'সিটি ফিলিং স্টেশন');
  await photographMeter(page, 'Upload meter image');
  await press(page, 'Submit');
  return RequestId;
}
