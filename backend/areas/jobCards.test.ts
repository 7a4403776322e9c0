import { afterAll, expect, test } from 'vitest';
import { splitPrice } from '#/records/jobCardMoney';
import type { JobCardSaveRequest } from '#/records/jobCards';
import { startCalled } from '../caller';
import { addOrder } from './orders/placing';

const customer = '01711000001';
const technician = '01711000003';
const admin = '01711000007';

const { call, world, close } = await startCalled();
afterAll(close);

const order = world.orders.find(
  ({ garage, customer: phone, ServiceId }) => garage === 2087 && phone === customer && ServiceId !== 222,
)!;
const work = { serviceId: 0, serviceUUId: 1, serviceName: 'Brakes', englishName: 'Brakes', isServiceItem: true };
const sheet = (price: number, sent: Partial<JobCardSaveRequest> = {}): JobCardSaveRequest => ({
  id: null,
  ServiceRequestId: order.RequestId,
  JobStatus: null,
  TotalPrice: price,
  DetailJson: JSON.stringify({ taskList: [{ ...work, ...splitPrice(price, 10), warranty: 3 }] }),
  ServiceProviderId: 2087,
  vehicleType: 1,
  DeliveryDate: '5/31/2099',
  deliveryTimeSlot: 1,
  SPWarrantyInMonths: 4,
  ...sent,
});
const read = async (phone = technician) =>
  (await call('GET_ONE_JOB_CARD', { ServiceRequestId: order.RequestId }, phone)).JobCardResult;

test('a card goes back and forth until the customer agrees; only then it is the order’s price', async () => {
  const fee = order.fee;
  expect(await call('CREATE_JOB_CARD', sheet(2000), technician)).toMatchObject({ Success: true });
  expect(await call('CREATE_JOB_CARD', sheet(2000), technician)).toMatchObject({ Success: false });
  const { Id } = (await read())!;
  expect(await read()).toMatchObject({ JobStatus: 1, SPWarrantyInMonths: 4 });
  const move = (JobStatus: number, phone: string) => call('UPDATE_JOB_CARD_STATUS', { Id, JobStatus }, phone);

  expect(await move(5, technician)).toMatchObject({ Success: false });
  await move(2, technician);
  expect(world.notifications[customer]![0]).toMatchObject({ TypeId: 8, JobCardId: Id });
  expect(await call('UPDATE_JOB_CARD', sheet(9000, { id: Id, JobStatus: 1 }), technician)).toMatchObject({
    Success: false,
  });
  await move(3, customer);
  const { JobCardListResult } = await call('GET_MANY_TORVANA_REVIEW_JOBCARD', {}, admin);
  expect(JobCardListResult).toEqual([{ Id, ServiceRequestId: order.RequestId, TotalPrice: 2000 }]);
  await move(4, admin);
  await move(6, customer);
  const told = world.notifications[technician]!.length;
  await call('UPDATE_JOB_CARD', sheet(1800, { id: Id, JobStatus: 6 }), technician);
  expect(order.fee).toBe(fee);
  // Only a step is news.
  expect(world.notifications[technician]).toHaveLength(told);
  await move(2, technician);
  await move(5, customer);
  expect(order.fee).toBe(1800);
  expect(await read(customer)).toMatchObject({ JobStatus: 5, DeliveryTimeSlot: '{"id":1}' });
});

test('work that the card calls done and paid is so for its order, until the customer claims his warranty', async () => {
  const { RequestId } = addOrder(customer, { ServiceId: 311, garage: 2087, fee: 400, addedBy: '01711000002' }, world);
  // That a driver has ordered it doesn't make it the garage's own order, of which it would keep more.
  const { list } = await call('GET_SP_SALES_REPORT', { pageIndex: 0, pageSize: 1 }, technician);
  expect(list).toMatchObject([{ Id: RequestId, CustomerPrice: 400, GarageCommission: 360 }]);
  const part = world.stock.find(({ ServiceProviderId, StockCount }) => ServiceProviderId === 2087 && StockCount === 4)!;
  const { Id: entry, PartsPriceId } = part;
  const bought = { partsPriceId: PartsPriceId, quantity: 3, ...splitPrice(500, 5, 400) };
  const DetailJson = JSON.stringify({ partsPriceList: [bought] });
  const left = async () =>
    (await call('GET_PRODUCT_DETAILS', { Id: entry, PartsPriceId, ServiceProviderId: 2087 }, technician))
      .SPPartsPriceResult!.StockAvailable;
  await call('CREATE_JOB_CARD', sheet(1500, { ServiceRequestId: RequestId, DetailJson }), technician);
  expect(await left()).toBe(4);
  const { Id } = world.jobCards.at(-1)!;
  const move = (JobStatus: number, phone = technician) => call('UPDATE_JOB_CARD_STATUS', { Id, JobStatus }, phone);
  const row = async () =>
    (await call('GET_MY_ORDERS', { pageNumber: 1, requestid: RequestId }, customer)).OrderList![0]!;
  await move(2);
  await move(5, customer);
  expect(await left()).toBe(1);
  await move(8);
  expect(await row()).toMatchObject({ StatusId: 'Ongoing', Paid: false });
  await move(11);
  expect(await row()).toMatchObject({ StatusId: 'Completed', Paid: true });
  expect(world.orders.at(-1)).toMatchObject({ technician, payments: [{ gateway: 'cash', amount: 1500 }] });
  expect(world.notifications[customer]![0]).toMatchObject({ RequestId, Description: expect.stringContaining('৳1500') });
  await move(14, customer);
  expect(await row()).toMatchObject({ StatusId: 'Warranty Claimed' });
});

test('a quotation may begin with a look at the vehicle, and becomes the price once the customer has it', async () => {
  const quoted = world.orders.find(({ answersAs }) => answersAs === 'inspection')!;
  const { RequestId } = quoted;
  quoted.answersAs = 'quotation';
  const quotation = { ServiceRequestId: RequestId, JobStatus: 21 };
  const listed = async (IsVehicleInspection: boolean) => {
    const asked = { pageNumber: 1, parentId: quoted.ParentId!, IsQuotationChild: true, IsVehicleInspection };
    return (await call('GET_MY_ORDERS', asked, customer)).OrderList!.map((row) => row.RequestId).includes(RequestId);
  };
  await call('CREATE_JOB_CARD', sheet(0, quotation), technician);
  expect([await listed(true), await listed(false)]).toEqual([true, false]);
  const { Id } = (await call('GET_ONE_JOB_CARD', { ServiceRequestId: RequestId }, customer)).JobCardResult!;
  await call('UPDATE_JOB_CARD_STATUS', { Id, JobStatus: 22 }, customer);
  await call('UPDATE_JOB_CARD', sheet(3000, { ...quotation, id: Id, JobStatus: 2 }), technician);
  expect(quoted.fee).toBe(3000);
  expect([await listed(true), await listed(false)]).toEqual([false, true]);
});

test('once its warranty has ended nobody changes a card, unless the garage gives it a longer one', async () => {
  const card = world.jobCards.find(({ JobStatus }) => JobStatus === 2)!;
  const months = (SPWarrantyInMonths: number) =>
    call('UPDATE_JOB_CARD', sheet(500, { id: card.Id, JobStatus: 6, SPWarrantyInMonths }), technician);
  Object.assign(card, { JobStatus: 6, CreatedDate: '2020-01-31T10:00:00', ServiceProviderId: 2087 });
  expect(await months(6)).toMatchObject({ Success: false });
  expect(await months(1200)).toMatchObject({ Success: true });
});

test('it is nobody else’s business', async () => {
  expect(await read('01819220045')).toBeNull();
  expect(await read('01711000002')).toMatchObject({ JobStatus: 5 });
});
