/*
 * Checks what edits of a job card leave in the draft of request 7, and what a card from the back
 * end does to them. Each test acts through the module's functions and then looks at the shared
 * store. The reset before each test matters because that store outlives a single test.
 */
import { beforeEach, expect, test } from 'vitest';
import type { JobCardPartItem, JobCardTaskItem } from '#/records/jobCards';
import * as jobCards from './jobCards';

const price = { supplierPrice: 400, torvanaPrice: 50, garagePrice: 50 };
const part = { ...price, partsPriceId: 31, price: 500, productName: 'Air filter', warranty: 6 } as Parameters<
  typeof jobCards.addProductToJobCard
>[1];
const task = { serviceUUId: 1, serviceName: 'Door hinge' } as JobCardTaskItem;
/**
 * The part comes without a quantity and the slot as JSON text; the draft is expected to hold a
 * quantity of 1 and the bare id 2.
 */
const card = {
  ServiceRequestId: 7,
  Id: 70,
  DetailJson: { partsPriceList: [{ partsPriceId: 32 } as JobCardPartItem] },
  DeliveryTimeSlot: '{"id":2}',
} as jobCards.ReadJobCard;
const draft = () => jobCards.useJobCards.getState().drafts[7];

beforeEach(jobCards.resetJobCard);

test('the first item makes the draft, and the last removed one leaves it empty', () => {
  // Taking something off a card that has no draft must not create one.
  jobCards.removeCustomTaskFromJobCard(7, 1);
  expect(draft()).toBeUndefined();
  jobCards.addCustomTaskToJobCard(7, task);
  expect(draft()).toEqual({ taskList: { 1: task } });
  jobCards.removeCustomTaskFromJobCard(7, 1);
  expect(draft()).toEqual({ taskList: {} });
});

test('a part counts once unless told otherwise, and keeps what a new price does not touch', () => {
  jobCards.addProductToJobCard(7, part);
  expect(draft()?.partsPriceList?.[31]).toMatchObject({ name: 'Air filter', customerPrice: 500, quantity: 1 });
  jobCards.changeProductQuantity(3, 7, 31);
  jobCards.changeProductPrice({ customerPrice: 600, supplierPrice: 450 }, 7, 31);
  expect(draft()?.partsPriceList?.[31]).toMatchObject({ customerPrice: 600, warranty: 6, quantity: 3 });
  // Without a number the quantity goes back to 1, not to the 3 set before.
  jobCards.changeProductQuantity(undefined, 7, 31);
  expect(draft()?.partsPriceList?.[31]?.quantity).toBe(1);
});

test("the back end's card takes the place of what was not saved", () => {
  jobCards.addCustomTaskToJobCard(7, task);
  jobCards.syncJobCard(card);
  expect(draft()).toMatchObject({ cardId: 70, deliveryTimeSlot: 2, partsPriceList: { 32: { quantity: 1 } } });
  expect([draft()?.taskList, draft()?.serviceList]).toEqual([{}, {}]);
  // Text that isn't JSON must give null, not leave the 2 of the card before.
  jobCards.syncJobCard({ ...card, DeliveryTimeSlot: 'morning' });
  expect(draft()?.deliveryTimeSlot).toBeNull();
});

test('nothing is left for the next user', () => {
  jobCards.syncJobCard(card);
  jobCards.toggleJobCardPrompt(12);
  expect(jobCards.useJobCards.getState()).toMatchObject({ promptVisibility: false, lastPrompt: 12 });
  jobCards.resetJobCard();
  expect(jobCards.useJobCards.getState()).toEqual({ drafts: {}, promptVisibility: true, lastPrompt: null });
});
