import { expect, test } from '@jest/globals';
import { configure, waitFor } from '@testing-library/react-native/pure';
import { DeviceEventEmitter } from 'react-native';
import { storage } from '#/device/storage';
import type { Backend } from '../app';
import { device, place } from './modules';

declare const backend: Backend;
configure({ asyncUtilTimeout: 30_000 });

test('a phone that has ended the app starts its code without a screen, and a driver goes on sharing where he is', async () => {
  const { world } = backend;
  const Phone = '+8801711000002';
  world.cloudTokens.driver = '01711000002';
  device.secrets.cloudUser = 'driver';
  await storage.set('userInfo', JSON.stringify({ ...world.users['01711000002'], Phone, IsSharingLocation: true }));

  await import('../../index');
  const position = { taskName: 'location-sharing', eventId: '1' };
  DeviceEventEmitter.emit('task', { data: { locations: [{ coords: place }] }, executionInfo: position });
  await waitFor(() => expect(world.cloudDocuments[`driverLocations/${Phone}`]).toEqual({ coords: place }));
  await waitFor(() => expect(device.finishedTasks).toEqual(['1']));
});
