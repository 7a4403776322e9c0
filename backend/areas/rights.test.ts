import { afterAll, beforeAll, expect, test } from 'vitest';
import { approvals, type Approval } from '#/records/staff';
import { startCalled } from '../caller';
import { answers } from '.';

type Name = keyof typeof answers;

const [customer, technician, owner, supplier] = ['01711000008', '01911330077', '01711000004', '01819440261'];
const names = Object.keys(answers) as Name[];
const real = { ...answers };

const backend = await startCalled();
afterAll(() => backend.close());

/** Only who may call is looked at here, not what the call does. */
beforeAll(() => void Object.assign(answers, Object.fromEntries(names.map((name) => [name, () => ({})]))));
afterAll(() => void Object.assign(answers, real));

async function openTo(phone: string | undefined, approval?: Approval) {
  if (approval) backend.world.approvals[phone!] = approval;
  const replies = await Promise.all(names.map((name) => backend.call(name, {} as never, phone)));
  return names.filter((_name, index) => (replies[index] as { Success?: boolean } | undefined)?.Success !== false);
}
const without = (some: Name[], others: Name[]) => some.filter((name) => !others.includes(name)).sort();

test('whoever was dismissed, or waits to be approved, has the rights of a customer in every call', async () => {
  const usual = await openTo(customer);
  for (const phone of [technician, supplier])
    for (const approval of [approvals.pending, approvals.cancelled]) {
      expect(await openTo(phone, approval)).toEqual(usual);
    }
  expect(without(await openTo(undefined), usual)).toEqual([]);
});

test('who works for a garage may do its work; its prices, people and figures are for who manages it', async () => {
  backend.world.users[technician]!.ServiceProviderAdditionalInformation!.CanManageGarage = false;
  const plain = await openTo(technician, approvals.active);
  expect(without(plain, await openTo(customer))).toEqual([
    'CREATE_HEALTH_PROFILE',
    'CREATE_JOB_CARD',
    'CREATE_PARTS_BIDDING',
    'CREATE_PARTS_BIDDING_BATCH',
    'DELETE_SP_PARTS',
    'EDIT_PRODUCT',
    'GET_GARAGE_WISE_SERVICE_PRICE',
    'GET_MANY_PARTS_REQUISITION_FOR_BIDDING',
    'GET_MANY_PARTS_REQUISTION_BATCH_FOR_BIDDING',
    'GET_MANY_TRAFFIC_ACTIVITY',
    'GET_PRODUCTS',
    'GET_SERVICED_VEHICLES',
    'GET_SERVICE_PROVIDER_CHECK_IN_OUT_STATUS',
    'GET_SP_SALES_REPORT',
    'GET_TECHNICIAN',
    'GET_UNDETECTED_VEHICLE',
    'SAVE_PRODUCT',
    'SAVE_SERVICE_PROVIDER_CHECK_IN_OUT',
    'SAVE_TRAFFIC_ACTIVITY',
    'UPDATE_HEALTH_PROFILE',
    'UPDATE_JOB_CARD',
  ]);
  expect(without(await openTo(owner), plain)).toEqual([
    'GET_MANY_GARAGE_EMPLOYEE',
    'GET_ONE_GARAGE_EMPLOYEE',
    'GET_PERF_HISTORY',
    'SAVE_GARAGE_INFO_WASH',
    'SAVE_SERVICE_PRICE',
    'UPDATE_GARAGE_PROFILE',
    'UPDATE_ONE_PENDING_GARAGE_EMPLOYEE',
  ]);
});

test('a supplier’s people see each other and bid; what he deals in and who belongs to him is for who manages him', async () => {
  const plain = await openTo(supplier, approvals.active);
  expect(without(plain, await openTo(customer))).toEqual([
    'CREATE_PARTS_BIDDING',
    'CREATE_PARTS_BIDDING_BATCH',
    'GET_MANY_PARTS_REQUISITION_FOR_BIDDING',
    'GET_MANY_PARTS_REQUISTION_BATCH_FOR_BIDDING',
    'GET_MANY_PARTS_SUPPLIER',
    'GET_MANY_SUPPLIER_WISE_PARTS_TYPE',
    'GET_MANY_SUPPLIER_WISE_VEHICLE_TYPE',
    'GET_ONE_PARTS_SUPPLIER',
  ]);
  expect(without(await openTo('01711000006'), plain)).toEqual([
    'SAVE_SUPPLIER_WISE_PARTS_TYPE',
    'SAVE_SUPPLIER_WISE_VEHICLE_TYPE',
    'UPDATE_ONE_PENDING_PARTS_SUPPLIER',
  ]);
});
