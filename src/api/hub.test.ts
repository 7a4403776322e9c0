/*
 * Runs joinHub over real sockets against a backend started for the test, from the first greeting
 * through a cut connection to leaving. Calls from the hub are queued in the backend's world and
 * then pushed through its control address.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { WebSocket } from 'ws';
import { startBackend } from '../../backend/server';
import { joinHub } from './hub';

/**
 * Kept in the order of opening: the first is cut, the second must be closed by leaving.
 */
const opened: WebSocket[] = [];
class Socket extends WebSocket {
  constructor(url: string) {
    super(url);
    opened.push(this);
  }
}

let backend: Awaited<ReturnType<typeof startBackend>>;
let leave = () => {};

beforeEach(async () => {
  vi.stubGlobal('WebSocket', Socket);
  backend = await startBackend();
  backend.world.sessions.token = '01711000002';
});
afterEach(() => {
  leave();
  backend.close();
});

test('a registered user hears what the hub calls, also after the connection was lost, until he leaves', async () => {
  const [heard, registered] = [vi.fn(), vi.fn()];
  leave = joinHub({
    url: `${backend.url}/signalr`,
    name: 'TorvanaHub',
    greeting: ['register', 'token'],
    on: { notifyResource: heard, registerResult: registered },
  });
  const call = (SearchGroupId: number) => {
    backend.world.hubCalls.push({ phone: '01711000002', method: 'notifyResource', news: { SearchGroupId } });
    return fetch(`${backend.url}/control/push`, { method: 'POST', body: '{"phone":""}' });
  };
  await vi.waitFor(() => expect(registered).toHaveBeenCalledWith(true), 5000);
  await call(1);
  await vi.waitFor(() => expect(heard).toHaveBeenCalledWith({ SearchGroupId: 1 }), 5000);

  // Before the greeting was sent the pause went back to 1000 ms; openAgain doubles it, so the next
  // attempt starts after 2000 ms, within the 8000 allowed.
  opened[0]!.terminate();
  await vi.waitFor(() => expect(registered).toHaveBeenCalledTimes(2), 8000);
  await call(2);
  await vi.waitFor(() => expect(heard).toHaveBeenLastCalledWith({ SearchGroupId: 2 }), 5000);

  leave();
  await vi.waitFor(() => expect(opened[1]!.readyState).toBe(WebSocket.CLOSED), 5000);
}, 20_000);
