import { beforeEach, expect, test, vi } from 'vitest';
import type { UserInfoRecord } from '#/records/accounts';
import { getSession, setAuthToken, setUserInfo, useAuth } from '#/state/session';
import { ApiEndpoints } from './endpoints';
import { handleFetch } from './request';

const user = { Phone: '+8801711000001', CountryCode: '+880' } as UserInfoRecord;
const refusal = { Data: { Success: false, Note: 'AUTH_FAILED' } };

let sent: { path: string; authtoken: string | null; phone?: string }[];
/** What the renewal answers; without anything the server can't be reached. */
let renewed: object | undefined;
/** Happens while the renewal is under way. */
let meanwhile: () => unknown;

const sentTo = (path: string) => sent.filter((call) => call.path.endsWith(path));
const renewals = () => sentTo('CompleteSignInForNewApp');

vi.stubGlobal('fetch', async (url: string, { body }: { body: string }) => {
  const call = { ...JSON.parse(body), path: new URL(url).pathname };
  sent.push(call);
  await Promise.resolve();
  if (!call.path.endsWith('CompleteSignInForNewApp')) {
    return Response.json(call.authtoken === 'new' ? { Data: { Success: true } } : refusal);
  }
  await meanwhile();
  if (!renewed) throw new TypeError('Failed to fetch');
  return Response.json(renewed);
});

beforeEach(async () => {
  sent = [];
  renewed = { Success: true, AuthToken: 'new' };
  meanwhile = () => {};
  await setUserInfo(user);
  await setAuthToken('old');
});

const ask = () => handleFetch(ApiEndpoints.GET_DRIVER_LIST, {});

test('calls that are refused at the same time share one renewal, and each is repeated with the new token', async () => {
  const replies = await Promise.all([ask(), ask(), ask()]);
  expect(replies).toEqual(Array(3).fill({ Data: { Success: true } }));
  expect(renewals()).toMatchObject([{ phone: '1711000001', countryCode: '+880', authtoken: 'old' }]);
  expect(sentTo('GetDrivers').map(({ authtoken }) => authtoken)).toEqual(['old', 'old', 'old', 'new', 'new', 'new']);
  expect(getSession().authToken).toBe('new');
});

test('a renewal names no country that the record lacks', async () => {
  await setUserInfo({ Phone: user.Phone } as UserInfoRecord);
  await ask();
  expect(renewals()[0]).toMatchObject({ phone: user.Phone });
  expect(renewals()[0]).not.toHaveProperty('countryCode');
});

test('a call that reads the token by another name gets the new one by both', async () => {
  await handleFetch(ApiEndpoints.BID_UNSEEN_LIST, {});
  expect(sentTo('BidUnseenList')).toMatchObject([
    { authToken: 'old', authtoken: 'old' },
    { authToken: 'new', authtoken: 'new' },
  ]);
});

test('a refused renewal lets the session expire, and is not asked for again', async () => {
  renewed = { Success: false };
  expect(await ask()).toEqual(refusal);
  expect(getSession()).toMatchObject({ userInfo: user, authToken: null, ended: 'expired' });
  expect(await ask()).toEqual(refusal);
  expect(renewals()).toHaveLength(1);
});

test.each([
  ['out of reach', undefined],
  ['out of order', { Message: 'An error has occurred.' }],
])('a server that is %s leaves the session as it is', async (_what, reply) => {
  renewed = reply;
  expect(await ask()).toBeUndefined();
  expect(getSession()).toMatchObject({ isLoggedin: true, userInfo: user, authToken: 'old' });
});

test('a call that is refused again is not sent a third time', async () => {
  renewed = { Success: true, AuthToken: 'useless' };
  expect(await ask()).toEqual(refusal);
  expect(sentTo('GetDrivers')).toHaveLength(2);
});

test('who signs in during the renewal for another user keeps his own token', async () => {
  meanwhile = () => useAuth.setState({ userInfo: { ...user, Phone: '+8801711000002' }, authToken: 'his' });
  expect(await ask()).toEqual(refusal);
  expect(getSession().authToken).toBe('his');
  expect(sentTo('GetDrivers')).toHaveLength(1);
});

test('a guest is refused without more ado', async () => {
  useAuth.setState({ userInfo: null, isLoggedin: false, authToken: null });
  expect(await ask()).toEqual(refusal);
  expect(renewals()).toEqual([]);
});
