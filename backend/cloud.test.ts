/*
 * Checks who may write and read the documents of the cloud, by requests handed straight to its
 * Hono app without a server. Each test starts from a new world and changes it directly between
 * requests, which works because the app reads that same object every time.
 */
import { expect, test } from 'vitest';
import { orderSteps } from '#/records/orders';
import { take } from './areas/orders/steps';
import { cloud } from './cloud';
import { newWorld } from './world';

const path = 'driverLocations/+8801711000002';
function started() {
  const world = newWorld();
  world.cloudTokens = { 'token of the driver': '01711000002', 'token of the owner': '01711000001' };
  // The name isn't part of what is written later, so its survival shows that a write merges
  // fields.
  world.cloudDocuments[path] = { coords: 'old', name: 'kept' };
  return world;
}
const as = (token: string) => ({ headers: { Authorization: `Bearer ${token}` } });

test.each([
  ['the user whose it is', 'token of the driver', 200, { coords: 'new', name: 'kept' }],
  ['another user', 'token of the owner', 403, { coords: 'old', name: 'kept' }],
  ['somebody unknown', 'made up', 401, { coords: 'old', name: 'kept' }],
])('a document written by %s', async (_who, token, status, expected) => {
  const world = started();
  const body = JSON.stringify({ coords: 'new' });
  const answer = await cloud(world).request(`/documents/${path}`, { method: 'POST', body, ...as(token) });
  expect(answer.status).toBe(status);
  expect(world.cloudDocuments[path]).toEqual(expected);
});

test('a position is read by the owner for as long as the driver shares it, and waits for news', async () => {
  const world = started();
  // An empty known version matches no hash, so such a read is answered at once.
  const read = (known = '', token = 'token of the owner') =>
    cloud(world).request(`/documents/${path}?known=${known}`, as(token));
  expect((await read()).status).toBe(403);
  world.users['01711000002']!.IsSharingLocation = true;
  const { version, fields } = await (await read()).json();
  expect(fields).toEqual(world.cloudDocuments[path]);
  // Not awaited yet: with the current version known, the request waits until the next line changes
  // the document.
  const next = read(version);
  world.cloudDocuments[path] = { coords: 'new' };
  expect((await (await next).json()).fields).toEqual({ coords: 'new' });
  expect((await read('', 'made up')).status).toBe(401);
});

test('a technician is followed by his customer while he is on his way', async () => {
  const world = started();
  const order = world.orders.find(({ customer, steps }) => customer === '01711000001' && steps.length === 1)!;
  // The order stands alone, so no other order can give the customer access.
  Object.assign(world, { orders: [order] });
  order.technician = '01711000003';
  world.users[order.technician]!.IsSharingLocation = true;
  const status = async () =>
    (await cloud(world).request('/documents/driverLocations/+8801711000003', as('token of the owner'))).status;
  expect(await status()).toBe(403);
  take(orderSteps.departed, order);
  expect(await status()).toBe(200);
  // Sharing is still on here; access ends because the order's status is no longer Departed.
  take(orderSteps.started, order);
  expect(await status()).toBe(403);
});
