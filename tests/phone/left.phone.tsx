import { afterAll, expect, jest, test } from '@jest/globals';
import { act, cleanupAsync, configure, renderAsync, waitFor } from '@testing-library/react-native/pure';
import { Linking } from 'react-native';
import { endSession } from '#/api/endSession';
import { storage } from '#/device/storage';
import { navigationRef } from '#/navigation';
import { siteUrl } from '#/settings';
import type { Backend } from '../app';
import { device } from './modules';

declare const backend: Backend;
configure({ asyncUtilTimeout: 30_000 });
afterAll(cleanupAsync);

test('who has left the app by the back key finds his messages there, and the page of the next link that he taps', async () => {
  const { world } = backend;
  const phone = '01711000001';
  world.sessions.own = phone;
  device.secrets.userAuthToken = 'own';
  await storage.set('userInfo', JSON.stringify({ ...world.users[phone], Phone: `+88${phone}` }));
  /** The phone opens a page of the app, whose code may be there from an earlier one. */
  const tap = async (link: string, page: string) => {
    jest.mocked(Linking.getInitialURL).mockResolvedValue(`${siteUrl}/?${link}`);
    const { default: App } = await import('#/core/App');
    const app = await renderAsync(<App />);
    await waitFor(() => expect(navigationRef.getCurrentRoute()?.name).toBe(page));
    return app;
  };

  const app = await tap('id=82', 'EngineService');
  device.messages = ['Your car is ready'];
  await app.unmountAsync();
  await tap('sn=garageList', 'garageList');
  expect(device.messages).toHaveLength(1);
  await act(() => endSession());
  await waitFor(() => expect(device.messages).toEqual([]));
});
