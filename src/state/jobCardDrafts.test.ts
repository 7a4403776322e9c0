import { beforeEach, expect, test } from 'vitest';
import type { JobCardDetail, JobCardServiceItem, JobCardTaskItem } from '#/records/jobCards';
import * as jobCards from './jobCardDrafts';
import { resetJobCard, toggleJobCardPrompt, useJobCards } from './jobCards';

const price = { supplierPrice: 400, torvanaPrice: 50, garagePrice: 50 };
const part = { ...price, partsPriceId: 31, price: 500, productName: 'Air filter', warranty: 6 } as Parameters<
  typeof jobCards.addProductToJobCard
>[1];
const task = { serviceUUId: 1, serviceName: 'Door hinge' } as JobCardTaskItem;
const wash = { serviceId: 2, serviceName: 'Car wash' } as JobCardServiceItem;
const saved = { serviceList: [wash], partsPriceList: [{ partsPriceId: 32, customerPrice: 90 }] } as JobCardDetail;
const card = (detail = saved) => jobCards.withDraft(detail, useJobCards.getState().drafts[7]);

beforeEach(resetJobCard);

test('a card shows what was saved, with what is not saved yet', () => {
  expect(card()).toMatchObject({ serviceList: [wash], taskList: [], partsPriceList: [{ quantity: 1 }] });
  jobCards.addCustomTaskToJobCard(7, task);
  jobCards.removeServiceFromJobCard(7, 2);
  jobCards.changeProductQuantity(4, 7, 32);
  expect(card()).toMatchObject({
    serviceList: [],
    taskList: [task],
    partsPriceList: [{ partsPriceId: 32, customerPrice: 90, quantity: 4 }],
  });
});

test('what others have saved meanwhile is on the card, too', () => {
  jobCards.changeProductQuantity(4, 7, 32);
  const polish = { ...wash, serviceId: 3 };
  expect(card({ serviceList: [wash, polish] })).toMatchObject({ serviceList: [wash, polish], partsPriceList: [] });
});

test('a part counts once unless told otherwise, and keeps what a new price does not touch', () => {
  jobCards.addProductToJobCard(7, part);
  const added = () => card().partsPriceList.find(({ partsPriceId }) => partsPriceId === 31);
  expect(added()).toMatchObject({ name: 'Air filter', customerPrice: 500, quantity: 1 });
  jobCards.changeProductQuantity(3, 7, 31);
  jobCards.changeProductPrice({ customerPrice: 600, supplierPrice: 450 }, 7, 31);
  expect(added()).toMatchObject({ customerPrice: 600, warranty: 6, quantity: 3 });
  jobCards.removeProductFromJobCard(7, 31);
  jobCards.changeProductQuantity(5, 7, 31);
  expect(added()).toBeUndefined();
});

test('once saved, nothing is left of the draft but what came since, and nothing for the next user', () => {
  const draft = () => useJobCards.getState().drafts[7];
  jobCards.addCustomTaskToJobCard(7, task);
  const saved = draft();
  jobCards.addProductToJobCard(7, part);
  jobCards.dropJobCardDraft(7, saved);
  expect(card().taskList).toEqual([task]);
  jobCards.dropJobCardDraft(7, draft());
  expect(card().taskList).toEqual([]);
  jobCards.addCustomTaskToJobCard(7, task);
  toggleJobCardPrompt(12);
  resetJobCard();
  expect(useJobCards.getState()).toEqual({ drafts: {}, promptVisibility: true, lastPrompt: null });
});

test('a task that a colleague has saved under the same number stays beside the own one', () => {
  const mine = { ...task, workerUserId: 3 };
  const his = { ...task, serviceName: 'Clutch', workerUserId: 11 };
  const detail = { ...saved, taskList: [his] };
  jobCards.addCustomTaskToJobCard(7, mine);
  jobCards.renumberTasks(7, detail);
  expect(card(detail).taskList).toEqual([his, { ...mine, serviceUUId: 2 }]);
  // What is saved by now, or changed of what he saved, is still the same task.
  const both = card(detail);
  jobCards.addCustomTaskToJobCard(7, { ...his, serviceName: 'Clutch plate' }, 'Clutch');
  jobCards.renumberTasks(7, both);
  const names = (detail: JobCardDetail) => card(detail).taskList.map(({ serviceName }) => serviceName);
  expect(names(both)).toEqual(['Clutch plate', 'Door hinge']);
  // He has taken it off himself, and given its number to something else.
  const changed = { ...both, taskList: [{ ...his, serviceName: 'Gearbox' }, both.taskList[1]!] };
  jobCards.renumberTasks(7, changed);
  expect(names(changed)).toEqual(['Gearbox', 'Door hinge', 'Clutch plate']);
});

test('a new task doesn’t take the number of one that is still saved, or both would come back', () => {
  const detail = { taskList: [{ ...task, workerUserId: 11 }] } as JobCardDetail;
  const next = () => jobCards.nextTask(detail, useJobCards.getState().drafts[7]);
  jobCards.removeCustomTaskFromJobCard(7, 1);
  expect(next()).toBe(2);
  jobCards.addCustomTaskToJobCard(7, { ...task, serviceUUId: next(), workerUserId: 3 });
  jobCards.renumberTasks(7, detail);
  expect(card(detail).taskList).toEqual([{ ...task, serviceUUId: 2, workerUserId: 3 }]);
  expect(next()).toBe(3);
});
