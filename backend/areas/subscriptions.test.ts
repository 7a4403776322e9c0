import { afterAll, expect, test } from 'vitest';
import type { ServiceCalendarRequest } from '#/records/subscriptions';
import { startCalled } from '../caller';

const backend = await startCalled();
afterAll(() => backend.close());

const [owner, stranger, technician] = ['01711000001', '01819220045', '01711000003'];
const washes = (selected: number) => JSON.stringify([{ serviceId: 2, selected, price: 100 }]);
const year = (change: Partial<ServiceCalendarRequest> = {}): ServiceCalendarRequest => ({
  serviceId: 194,
  vehicleId: 101,
  appType: 'android',
  serviceDeliveryType: 'garage',
  discountPercantage: 0,
  CashBackPercentage: null,
  CashBackAmount: null,
  totalPrice: 100,
  additionalServiceInformationForSparkPlug: {},
  additionalServiceInformation: {},
  userResponse: washes(2),
  HasRepairWarranty: true,
  customerPhone: null,
  ...change,
});

test('a year is sold once for each vehicle, by those who may, and only they move its days', async () => {
  const { call, world } = backend;
  const before = world.orders.length;
  for (const [who, sent] of [
    [stranger, year()],
    [technician, year({ customerPhone: stranger })],
    [owner, year({ userResponse: washes(0) })],
    [owner, year({ userResponse: washes(1e9) })],
    [owner, year({ totalPrice: -5 })],
  ] as const)
    expect(await call('SAVE_SERVICE_CALENDER', sent, who)).toMatchObject({ Success: false });
  expect(world.orders).toHaveLength(before);

  expect(await call('SAVE_SERVICE_CALENDER', year({ customerPhone: owner }), technician)).toMatchObject({
    Success: true,
  });
  expect(await call('SAVE_SERVICE_CALENDER', year(), owner)).toMatchObject({ Success: false });

  // What is to be paid is not behind its parts.
  const { OrderList } = await call('GET_MY_ORDERS', { pageNumber: 1 }, owner);
  expect(OrderList![0]).toMatchObject({ ServiceId: 194, ParentId: null });

  const child = world.orders.at(-1)!;
  const planned = child.deliveryDate;
  const move = (day: string) => ({ serviceCalendarUpdateValues: JSON.stringify({ [child.RequestId]: day }) });
  for (const [who, day] of [
    [stranger, '03/05/2099'],
    [owner, '03/05/2001'],
    [owner, 'soon'],
  ] as const)
    expect(await call('UPDATE_SERVICE_CALENDER', move(day), who)).toMatchObject({ Success: false });
  expect(child.deliveryDate).toBe(planned);
  expect(await call('UPDATE_SERVICE_CALENDER', move('03/05/2099'), owner)).toMatchObject({ Success: true });
  expect(child.deliveryDate).toMatch(/^2099-03-05/);
});
