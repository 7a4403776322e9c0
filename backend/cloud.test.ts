import { expect, test } from 'vitest';
import { cloud } from './cloud';
import { newWorld } from './world';

test.each([
  ['the user whose it is', 'token of the driver', 200, { coords: 'new', name: 'kept' }],
  ['another user', 'token of the owner', 403, { coords: 'old', name: 'kept' }],
  ['somebody unknown', 'made up', 401, { coords: 'old', name: 'kept' }],
])('a document written by %s', async (_who, token, status, expected) => {
  const world = newWorld();
  const path = 'driverLocations/+8801711000002';
  world.cloudTokens = { 'token of the driver': '01711000002', 'token of the owner': '01711000001' };
  world.cloudDocuments[path] = { coords: 'old', name: 'kept' };
  const answer = await cloud(world).request(`/documents/${path}`, {
    method: 'POST',
    headers: { Authorization: `Bearer ${token}` },
    body: JSON.stringify({ coords: 'new' }),
  });
  expect(answer.status).toBe(status);
  expect(world.cloudDocuments[path]).toEqual(expected);
});
