/*
 * Checks how a draft and a saved card come together in one view. The draft functions write to
 * request 7 in the shared store, and `card` lays that draft over whichever detail a test passes,
 * so one draft can be tried against several states of the saved card. Rows meet by `rowId`: a task
 * by its `taskId` or else its number, a part by its price id and seller.
 */
import { beforeEach, expect, test } from 'vitest';
import type { JobCardDetail, JobCardPartItem, JobCardServiceItem, JobCardTaskItem } from '#/records/jobCards';
import * as jobCards from './jobCardDrafts';
import { resetJobCard, toggleJobCardPrompt, useJobCards } from './jobCards';

const [me, colleague] = ['01711000003', '+8801711000004'];
const price = { customerPrice: 500, supplierPrice: 400, torvanaPrice: 50, garagePrice: 50 };
const part = { ...price, partsPriceId: 31, name: 'Air filter', warranty: 6, quantity: 1, addedOnCardBy: me };
const filter = part as JobCardPartItem;
const task = { serviceUUId: 1, serviceName: 'Door hinge', customerPrice: 900 } as JobCardTaskItem;
const wash = { serviceId: 2, serviceName: 'Car wash' } as JobCardServiceItem;
const saved = { serviceList: [wash], taskList: [task], partsPriceList: [{ ...filter, quantity: undefined }] };
const card = (detail: JobCardDetail = saved) => jobCards.withDraft(detail, useJobCards.getState().drafts[7]);

beforeEach(resetJobCard);

test('a card shows what was saved, with what is not saved yet', () => {
  expect(card()).toMatchObject({ serviceList: [wash], partsPriceList: [{ quantity: 1 }] });
  // Number 0 counts as none: the row sorts last and gets one more than the highest saved number,
  // here 1 + 1 = 2.
  jobCards.addToJobCard(7, { ...task, taskId: 'new', serviceUUId: 0, serviceName: 'Lock' });
  jobCards.removeFromJobCard(7, wash);
  jobCards.changePart(7, filter, { quantity: 4 });
  expect(card()).toMatchObject({
    serviceList: [],
    taskList: [task, { serviceName: 'Lock', serviceUUId: 2 }],
    partsPriceList: [{ ...part, quantity: 4 }],
  });
});

test('two people who change one task have changed that one; what was taken off meanwhile stays off', () => {
  jobCards.changeTask(7, task, { customerPrice: 1000, commission: 12 });
  const renamed = { ...task, serviceName: 'Both hinges' };
  // The draft holds only price and commission, so the colleague's new name survives; 12% of 1000
  // gives 120, and 880 stays with the garage.
  expect(card({ taskList: [renamed] }).taskList).toEqual([
    { ...renamed, customerPrice: 1000, supplierPrice: 0, torvanaPrice: 120, garagePrice: 880 },
  ]);
  // Whoever only renames it leaves the price to others, and everybody his share of it.
  resetJobCard();
  jobCards.changeTask(7, task, { serviceName: 'Hinge', commission: 10 });
  const dearer = { ...task, customerPrice: 2000 };
  // No price is in the draft, so the 10% is taken of the colleague's 2000: 200 off, 1800 left.
  expect(card({ taskList: [dearer] }).taskList).toMatchObject([{ serviceName: 'Hinge', garagePrice: 1800 }]);
  // The change carries no `serviceUUId`, so it can't make a row that the saved card lacks.
  expect(card({ taskList: [] }).taskList).toEqual([]);
});

test('a new task stays itself, whichever number it gets beside those of others', () => {
  const mine = { ...task, taskId: 'mine', serviceUUId: 0 };
  const his = { ...task, taskId: 'his', serviceUUId: 2 };
  jobCards.addToJobCard(7, mine);
  const written = card({ taskList: [task, his] });
  expect(written.taskList).toEqual([task, his, { ...mine, serviceUUId: 3 }]);
  // Its answer was lost: it is on the card already.
  expect(card(written).taskList).toHaveLength(3);
  jobCards.removeFromJobCard(7, mine);
  expect(card(written).taskList).toEqual([task, his]);
});

test('a part that a colleague sells, too, stands beside his; one’s own begins anew', () => {
  const his = { ...filter, addedOnCardBy: colleague, quantity: 4 };
  const pieces = (detail: JobCardDetail) => card(detail).partsPriceList.map(({ quantity }) => quantity);
  jobCards.addToJobCard(7, filter);
  expect(pieces({ partsPriceList: [his] })).toEqual([4, 1]);
  // The +88 form of the same phone gives the same row id, so the added row takes the place of the
  // saved one, with its own quantity of 1, instead of standing as a third.
  expect(pieces({ partsPriceList: [his, { ...filter, addedOnCardBy: `+88${me}`, quantity: 3 }] })).toEqual([4, 1]);
  jobCards.changePart(7, filter, { customerPrice: 600 });
  jobCards.changePart(7, filter, { quantity: 3 });
  expect(card({}).partsPriceList).toMatchObject([{ ...part, customerPrice: 600, quantity: 3 }]);
  jobCards.removeFromJobCard(7, filter);
  // A removed row is null in the draft, and a later change leaves it so.
  jobCards.changePart(7, filter, { quantity: 5 });
  expect(pieces({ partsPriceList: [his] })).toEqual([4]);
});

test('once saved, nothing is left of the draft but what came since, and nothing for the next user', () => {
  const draft = () => useJobCards.getState().drafts[7];
  jobCards.removeFromJobCard(7, task);
  const before = draft();
  jobCards.changeTerms(7, { months: 6 });
  // `changeTerms` has made a new draft object, so it is no longer the one held in `before`, and
  // the removal stays.
  jobCards.dropJobCardDraft(7, before);
  expect(card().taskList).toEqual([]);
  jobCards.dropJobCardDraft(7, draft());
  expect(card().taskList).toEqual([task]);
  jobCards.removeFromJobCard(7, task);
  toggleJobCardPrompt(12);
  resetJobCard();
  expect(useJobCards.getState()).toEqual({ drafts: {}, promptVisibility: true, lastPrompt: null });
});
