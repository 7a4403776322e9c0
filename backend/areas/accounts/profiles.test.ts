import { afterAll, expect, test } from 'vitest';
import type { FullProfileUpdatePayload } from '#/records/accounts';
import { startCalled } from '../../caller';
import { grantRole } from './profiles';

const backend = await startCalled();
const { call, world } = backend;
afterAll(() => backend.close());

const ask = (phone: string, wanted: Partial<FullProfileUpdatePayload>) => {
  const profile = { name: 'Masud', email: '', isGarageOwner: false, IsPartsSupplierOwner: false, garageCode: null };
  return call(
    'UPDATE_USER_PROFILE_V3',
    { ...profile, SupplierCode: null, ...wanted } as FullProfileUpdatePayload,
    phone,
  );
};
const [founder, employee, technician] = ['01711000008', '01819220045', '01552408817'] as const;

test('who founds a parts business has a code, by which others join him however they type it', async () => {
  await ask(founder, { role: 'ps', IsPartsSupplierOwner: true });
  grantRole(world, world.users[founder]!, { Role: 'ps' });
  const { PartsSupplierCode } = world.users[founder]!;
  expect(PartsSupplierCode).toMatch(/^S-\d+$/);
  expect(world.notifications[founder]).toHaveLength(1);

  const typed = PartsSupplierCode!.toLowerCase().replace(/\d/g, (digit) => '০১২৩৪৫৬৭৮৯'[Number(digit)]!);
  expect(await ask(employee, { role: 'ps', SupplierCode: 'S-1' })).toMatchObject({ Success: false });
  expect(await ask(employee, { role: 'ps', SupplierCode: typed })).toMatchObject({ Success: true });
  grantRole(world, world.users[employee]!, { Role: 'ps' });
  expect((await call('GET_MANY_PARTS_SUPPLIER', {}, founder)).list).toHaveLength(2);

  // A code that the office names counts more than what was asked for.
  await ask(employee, { role: 'ps', IsPartsSupplierOwner: true, SupplierCode: PartsSupplierCode });
  grantRole(world, world.users[employee]!, { Role: 'ps', PartsSupplierCode: 'S-2001' });
  expect(world.users[employee]).toMatchObject({ PartsSupplierCode: 'S-2001', IsPartsSupplierOwner: true });
});

test('a technician who has given no code reads where to enter one, in place of his work and his garage', async () => {
  await ask(technician, { role: 'sp' });
  grantRole(world, world.users[technician]!, { Role: 'sp' });
  const answers = [
    await call('GET_SP_SALES_REPORT', { pageIndex: 0, pageSize: 20 }, technician),
    await call('GET_GARAGE_PROFILE', { Id: null }, technician),
  ];
  for (const answer of answers) expect(answer).toMatchObject({ Note: expect.stringContaining('enter its code') });
  expect(await call('GET_GARAGE_PROFILE', { Id: 2087 }, technician)).toMatchObject({ Success: true });
});

test('who joins a garage by its code works there once it has approved him', async () => {
  await ask(technician, { role: 'sp', garageCode: 't-২০৮৭' });
  grantRole(world, world.users[technician]!, { Role: 'sp' });
  const { Id } = world.users[technician]!;
  const sales = () => call('GET_SP_SALES_REPORT', { pageIndex: 0, pageSize: 20 }, technician);
  expect(await sales()).toMatchObject({ Success: false });
  const told = (phone: string) => world.notifications[phone]?.[0]?.Title;
  expect([told(technician), told('01711000004')]).toEqual([
    'You still have to be let in',
    'Masud wants to work with you',
  ]);
  const approval = { Id, isApproved: true, CanManageGarage: false, EmployeeType: 3 } as const;
  await call('UPDATE_ONE_PENDING_GARAGE_EMPLOYEE', approval, '01711000004');
  expect(await sales()).toMatchObject({ Success: true });
  expect(told(technician)).toBe('Your request has been approved');

  // The office is enough where nobody could approve him.
  await ask(technician, { role: 'sp', garageCode: 'T-3114' });
  grantRole(world, world.users[technician]!, { Role: 'sp' });
  expect(await sales()).toMatchObject({ Success: true });
});

test('whoever was a customer for a while finds his garage or his business again', async () => {
  const [owner, supplier] = ['01711000004', '01711000006'] as const;
  const asked = {
    [owner]: { role: 'sp', isGarageOwner: true },
    [supplier]: { role: 'ps', IsPartsSupplierOwner: true },
  };
  const own = () => [world.users[owner]!.garageCode, world.users[supplier]!.PartsSupplierCode];
  const before = own();
  for (const phone of [owner, supplier]) {
    await ask(phone, { role: 'customer' });
    await ask(phone, asked[phone] as Partial<FullProfileUpdatePayload>);
    const { role: Role, ...more } = asked[phone] as FullProfileUpdatePayload;
    grantRole(world, world.users[phone]!, { Role, ...more });
  }
  expect(own()).toEqual(before);
  // So does whom the office lets back without being asked.
  for (const phone of [owner, supplier]) {
    await ask(phone, { role: 'customer' });
    const { role: Role, ...more } = asked[phone] as FullProfileUpdatePayload;
    grantRole(world, world.users[phone]!, { Role, ...more });
  }
  expect(own()).toEqual(before);
});

test('an open request that is saved again with empty fields keeps what it said', async () => {
  const phone = '01552408817';
  const wanted = { role: 'sp', isGarageOwner: true } as const;
  await ask(phone, { ...wanted, workshop: 'Masud Autos' });
  await ask(phone, { ...wanted, workshop: '' });
  expect(world.roleRequests[phone]).toMatchObject({ workshop: 'Masud Autos' });
});

test('a new garage is found at once, and stands where its owner first checks in, wherever he lives', async () => {
  const home = { Latitude: 23.75, Longitude: 90.43 };
  await call('SAVE_ADDRESS', { AddressTitleId: 1, FullAddress: 'Khilgaon', ...home, IsDefault: true }, technician);
  // What another garage has said of him doesn't count in his own.
  world.approvals[technician] = 3;
  await ask(technician, { role: 'sp', isGarageOwner: true, workshop: 'Masud Motors' });
  grantRole(world, world.users[technician]!, { Role: 'sp', isGarageOwner: true });
  const found = async () => {
    const near = { serviceId: 311, latitude: 23.87, longitude: 90.4, range: null, isDigitalGarage: false };
    const { list = [] } = await call('GET_GARAGES', near, '01711000001');
    return list!.map(({ label, Distance }) => [label, Distance]);
  };
  expect((await found()).at(-1)).toEqual(['Masud Motors', 0]);
  const checkIn = (Lattitude: number, Longitude: number) =>
    call('SAVE_SERVICE_PROVIDER_CHECK_IN_OUT', { Lattitude, Longitude, IsCheckIn: true }, technician);
  expect(await checkIn(23.86, 90.4)).toMatchObject({ IsCheckedIn: true });
  expect(await checkIn(home.Latitude, home.Longitude)).toMatchObject({ Success: false });
  expect(await found()).toContainEqual(['Masud Motors', 1.1]);
});

test('a profile that was read before a role was granted takes none away', async () => {
  const phone = '01711000001';
  const { Version } = await call('GET_USER_PROFILE', {}, phone);
  grantRole(world, world.users[phone]!, { Role: 'sp', garageCode: 'G-2087' });
  expect(await ask(phone, { role: 'customer', Version })).toMatchObject({ Success: false, Status: 'Outdated' });
  expect(world.users[phone]).toMatchObject({ Role: 'sp' });
});

test('of two who ask for the same garage the first has it, and keeps it', async () => {
  const [first, second] = ['01552408817', '01819220045'] as const;
  const garage = world.garages.find(({ owner }) => !owner)!;
  const wanted = { role: 'sp', isGarageOwner: true, garageCode: `T-${garage.Id}`, workshop: 'Masud Autos' } as const;
  for (const phone of [first, second]) await ask(phone, wanted);
  for (const phone of [first, second]) grantRole(world, world.users[phone]!, { Role: 'sp', isGarageOwner: true });
  expect(world.garages.find(({ Id }) => Id === garage.Id)).toMatchObject({ owner: first });
  expect(world.users[second]!.garageCode).not.toBe(wanted.garageCode);
});
