/*
 * Pins down which calls each kind of user may make. For a given phone, openTo runs checkRight on
 * the name of every call and keeps those that don't throw, and without shows what one list has
 * beyond another. The tests compare customers, garage staff, suppliers' people and those who
 * manage them. A new or changed right therefore shows up as a difference in these lists. All tests
 * work on one world, and what they change in it remains for the next.
 */
import { expect, test } from 'vitest';
import { approvals, type Approval } from '#/records/staff';
import { newWorld } from '../world';
import { answers } from '.';
import { checkRight } from './rights';

type Name = keyof typeof answers;

const [customer, technician, owner, supplier] = ['01711000008', '01911330077', '01711000004', '01819440261'];
const names = Object.keys(answers) as Name[];
const world = newWorld();

/** Only who may call is looked at here, not what the call does. */
function openTo(phone = '', approval?: Approval) {
  // The approval stays in the shared world after the call. A later call for the same phone without
  // one is judged by the approval set last.
  if (approval) world.approvals[phone] = approval;
  // The user may be missing in spite of the assertion, as when no phone is given.
  const caller = { world, phone, user: world.users[phone]!, origin: '' };
  return names.filter((name) => {
    // Whatever checkRight throws counts as closed, so an unexpected error would look like a
    // missing right.
    try {
      checkRight(name, caller);
      return true;
    } catch {
      return false;
    }
  });
}
/**
 * Names found only in the second list are not reported, so an empty result means that the first
 * list has nothing extra, not that the two are equal. The result is sorted, which is why the
 * expected lists below are alphabetical.
 */
const without = (some: Name[], others: Name[]) => some.filter((name) => !others.includes(name)).sort();

test('whoever was dismissed, or waits to be approved, has the rights of a customer in every call', () => {
  const usual = openTo(customer);
  for (const phone of [technician, supplier])
    for (const approval of [approvals.pending, approvals.cancelled]) {
      // The whole lists are compared, so neither a right too many nor one too few goes unnoticed.
      expect(openTo(phone, approval)).toEqual(usual);
    }
  // A caller without a phone may have fewer rights than a customer, but none that a customer
  // lacks.
  expect(without(openTo(undefined), usual)).toEqual([]);
});

test('who works for a garage may do its work; its prices, people and figures are for who manages it', () => {
  // The technician must not manage the garage here, or the calls reserved for managers would show
  // up in the plain list.
  world.users[technician]!.ServiceProviderAdditionalInformation!.CanManageGarage = false;
  const plain = openTo(technician, approvals.active);
  expect(without(plain, openTo(customer))).toEqual([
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
  // The owner is compared with the plain technician, not with a customer, so only what managing
  // adds is listed.
  expect(without(openTo(owner), plain)).toEqual([
    'GET_MANY_GARAGE_EMPLOYEE',
    'GET_ONE_GARAGE_EMPLOYEE',
    'GET_PERF_HISTORY',
    'SAVE_GARAGE_INFO_WASH',
    'SAVE_SERVICE_PRICE',
    'UPDATE_GARAGE_PROFILE',
    'UPDATE_ONE_PENDING_GARAGE_EMPLOYEE',
  ]);
});

test('a supplier’s people see each other and bid; what he deals in and who belongs to him is for who manages him', () => {
  // The first test left this supplier with a cancelled approval, so it has to be made active
  // again.
  const plain = openTo(supplier, approvals.active);
  expect(without(plain, openTo(customer))).toEqual([
    'CREATE_PARTS_BIDDING',
    'CREATE_PARTS_BIDDING_BATCH',
    'GET_MANY_PARTS_REQUISITION_FOR_BIDDING',
    'GET_MANY_PARTS_REQUISTION_BATCH_FOR_BIDDING',
    'GET_MANY_PARTS_SUPPLIER',
    'GET_MANY_SUPPLIER_WISE_PARTS_TYPE',
    'GET_MANY_SUPPLIER_WISE_VEHICLE_TYPE',
    'GET_ONE_PARTS_SUPPLIER',
  ]);
  // No approval is passed for this phone, so it is judged by what the new world holds for it.
  expect(without(openTo('01711000006'), plain)).toEqual([
    'SAVE_SUPPLIER_WISE_PARTS_TYPE',
    'SAVE_SUPPLIER_WISE_VEHICLE_TYPE',
    'UPDATE_ONE_PENDING_PARTS_SUPPLIER',
  ]);
});
