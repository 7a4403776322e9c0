/*
 * Runs `newUpload` against a local back end over HTTP, with the device's `putFile` replaced. The
 * upload module is loaded after `location` points at that back end, and shares its session store
 * with this setup. The tests send short texts as files, may plant a fault on an endpoint first,
 * and then check the upload's state and often what the download address returns.
 */
import { setTimeout as wait } from 'node:timers/promises';
import { afterAll, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import type { Transfer } from '#/device/upload';
import { startBackend } from '../../backend/server';

/** What a device does, except that it can't stop a transfer that has begun. */
vi.mock('#/device/upload', () => ({
  // Leaves `signal` unread, so an aborted transfer still arrives. The uri itself is the body,
  // which lets a test tell by the content which file was stored.
  async putFile(url: string, uri: string, { headers, onProgress }: Transfer) {
    onProgress(0.5);
    await wait(uri === 'slow' ? 50 : 0);
    return (await fetch(url, { method: 'PUT', headers, body: uri })).status;
  },
}));

let backend: Awaited<ReturnType<typeof startBackend>>;
let newUpload: typeof import('./upload').newUpload;

beforeAll(async () => {
  backend = await startBackend();
  vi.stubGlobal('location', { origin: backend.url });
  // Modules imported from here on are evaluated afresh, with the stubbed origin in place. The
  // session store has to be imported after this as well, or the token would be set on another
  // instance than the one `upload` reads.
  vi.resetModules();
  ({ newUpload } = await import('./upload'));
  const { useAuth } = await import('#/state/session');
  useAuth.setState({ authToken: 'token', userInfo: backend.world.users['01711000001'] });
});
beforeEach(async () => {
  await fetch(`${backend.url}/control/reset`, { method: 'POST' });
  backend.world.sessions.token = '01711000001';
});
afterAll(() => backend.close());

/**
 * Without a kind, JSON leaves the field out; the tests use that to lift a fault planted before.
 */
const fault = (endpoint: string, kind?: string) =>
  fetch(`${backend.url}/control/fault`, { method: 'POST', body: JSON.stringify({ endpoint, kind }) });
const read = async (url: string | null) => (await fetch(url!)).text();
const picture = (uri: string) => ({ uri, name: 'photo.jpg' });

test('a saved file can be read at its download address', async () => {
  const { state, send } = newUpload('picture', 'vehicle');
  const progress: number[] = [];
  state.subscribe((now) => progress.push(now.progress));
  await send(picture('bytes'));
  expect(state.getState().status).toBe('saved');
  expect(progress).toContain(0.5);
  expect(await read(state.getState().downloadUrl)).toBe('bytes');
  const calls = await (await fetch(`${backend.url}/control/calls`)).json();
  expect(calls[0].sent).toMatchObject({ filename: 'photo.jpg', folderName: 'vehicle/8801711000001' });
});

test.each([
  ['GET_USER_IMAGE_UPLOAD_URL_V1', 'refused'],
  ['GET_USER_IMAGE_UPLOAD_URL_V1', 'empty'],
  ['UPLOAD', 'refused'],
  ['UPLOAD', 'not-json'],
  ['UPLOAD', 'empty'],
  ['UPLOAD', 'offline'],
])('%s %s: the file is not taken for saved, and can be sent again', async (endpoint, kind) => {
  const { state, send, retry } = newUpload('picture', 'vehicle');
  await fault(endpoint, kind);
  await send(picture('bytes'));
  expect(state.getState()).toMatchObject({ status: 'failed', downloadUrl: null });
  await fault(endpoint);
  await retry();
  expect(await read(state.getState().downloadUrl)).toBe('bytes');
});

test('a file that was taken is saved, also when nobody says whether it is there', async () => {
  const { state, send } = newUpload('picture', 'vehicle');
  const answered = fetch;
  const isAsked = new Promise<void>((asked) =>
    vi.stubGlobal('fetch', (url: string, options?: RequestInit) => {
      // `save` starts the HEAD request first and sets its 5000 ms timeout right after, so faking
      // `setTimeout` here catches that timeout, while the PUT before it ran in real time.
      if (options?.method !== 'HEAD') return answered(url, options);
      // Only the wait for this answer is cut short.
      vi.useFakeTimers({ toFake: ['setTimeout'] });
      // Whoever awaits `isAsked` continues only after the running code has finished, and by then
      // the timeout is registered for `runAllTimers` to fire.
      asked();
      return new Promise<Response>(() => {});
    }),
  );
  try {
    const sent = send(picture('bytes'));
    await isAsked;
    vi.runAllTimers();
    await sent;
    expect(state.getState().status).toBe('saved');
  } finally {
    vi.useRealTimers();
    vi.stubGlobal('fetch', answered);
  }
});

test('what a tunnel has stopped goes on behind it, unless it was thrown away', async () => {
  const { onlineManager } = await import('@tanstack/react-query');
  const [kept, dropped] = [newUpload('picture', 'vehicle'), newUpload('picture', 'vehicle')];
  await fault('UPLOAD', 'offline');
  await Promise.all([kept, dropped].map(({ send }) => send(picture('bytes'))));
  dropped.clear();
  // Listeners hear of changes only, so it has to go offline before going online can start the
  // retry. The fault is lifted in between, or the retry would fail again.
  onlineManager.setOnline(false);
  await fault('UPLOAD');
  onlineManager.setOnline(true);
  await vi.waitFor(() => expect(kept.state.getState().status).toBe('saved'), 5000);
  expect(dropped.state.getState().status).toBe('none');
});

test('the file that was sent last counts, also when an earlier one arrives after it', async () => {
  const { state, send } = newUpload('picture', 'vehicle');
  const first = send(picture('slow'));
  // The first transfer must have begun. Sent earlier, the second file would make `save` give up
  // before its PUT, and one file would be stored instead of two.
  await vi.waitFor(() => expect(state.getState().progress).toBe(0.5), 5000);
  await send(picture('last'));
  await first;
  expect(backend.world.files).toHaveLength(2);
  expect(await read(state.getState().downloadUrl)).toBe('last');
});
