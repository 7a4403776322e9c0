import { afterAll, expect, test } from 'vitest';
import { startCalled } from '../../caller';

const backend = await startCalled();
const { call, world } = backend;
afterAll(() => backend.close());

const phone = '01711000001';
const signIn = async (code = world.codes[phone]!.code) =>
  (await call('COMPLETE_SIGN_IN', { phone, code })).Success !== false;

test('a code ends with five wrong tries, and after five minutes', async () => {
  await call('SEND_VERIFICATION_CODE', { phone });
  for (let turn = 0; turn < 4; turn++) expect(await signIn('no')).toBe(false);
  expect(await signIn()).toBe(true);

  await call('SEND_VERIFICATION_CODE', { phone });
  for (let turn = 0; turn < 5; turn++) expect(await signIn('no')).toBe(false);
  expect(await signIn()).toBe(false);

  await call('SEND_VERIFICATION_CODE', { phone });
  world.codes[phone]!.sentAt -= 5 * 60_000;
  expect(await signIn()).toBe(false);
});

test('new codes don’t let anybody go on guessing', async () => {
  const send = async () => (await call('SEND_VERIFICATION_CODE', { phone: other })).Success;
  const other = '01711000002';
  for (let codes = 0; codes < 5; codes++) {
    expect(await send()).toBe(true);
    for (let turn = 0; turn < 6; turn++) await call('COMPLETE_SIGN_IN', { phone: other, code: 'no' });
  }
  expect(await send()).toBe(false);
  world.codes[other]!.sentAt -= 60 * 60_000;
  expect(await send()).toBe(true);
});

test('a technician who uses the app is called as he calls himself, whatever a customer has entered', async () => {
  const [Mobile, another] = ['01711000003', '01711000008'] as const;
  const entered = { Mobile, Name: 'Nobody', WorkshopName: 'Nowhere', Address: 'Nowhere', ProviderType: 'Car' } as const;
  await call('CREATE_SERVICE_PROVIDER', entered, phone);
  const { Name, Workshop: WorkshopName } = world.users[Mobile]!;
  const { ServiceProviderListResult: found } = await call('GET_MANY_SERVICE_PROVIDER', { Mobile }, another);
  expect(found).toMatchObject([{ Name, WorkshopName }]);
  expect((await call('GET_USER_PROFILE', {}, phone)).MySPInfo).toMatchObject({ Name });
});
