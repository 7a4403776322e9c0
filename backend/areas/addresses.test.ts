/*
 * Two scenarios run against one started backend for the same customer and check how the address in
 * his profile and his list of saved addresses feed each other. The world is shared, so what one
 * test saves is still there in the next.
 */
import { afterAll, expect, test } from 'vitest';
import { startCalled } from '../caller';

const { call, world, close } = await startCalled();
afterAll(close);

const user = '01711000008';
const save = (AddressTitleId: number, FullAddress: string) =>
  call('SAVE_ADDRESS', { AddressTitleId, FullAddress, IsDefault: false }, user);

test('the home address of a profile stays, and the usual one, when a second is saved', async () => {
  Object.assign(world.users[user]!, { Address: 'Mirpur' });
  await save(2, 'Banani');
  const { UserAddresses } = await call('GET_ADDRESS_LIST', {}, user);
  expect(UserAddresses).toMatchObject([
    { FullAddress: 'Mirpur', AddressTitleInEnglish: 'Home', IsDefault: true },
    { FullAddress: 'Banani', IsDefault: false },
  ]);
});

test('a profile without an address has the first that is saved', async () => {
  Object.assign(world.users[user]!, { Address: null });
  // Empties what the test before has saved, or the length below would not be 1.
  world.addresses = {};
  await save(1, 'Uttara');
  expect(await call('GET_USER_PROFILE', {}, user)).toMatchObject({ Address: 'Uttara' });
  expect((await call('GET_ADDRESS_LIST', {}, user)).UserAddresses).toHaveLength(1);
});
