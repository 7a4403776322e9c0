/*
 * Keeps WebSocket connections to phones and passes on the calls queued in world.hubCalls. A client
 * negotiates and starts over HTTP, then registers on its socket with a session key; from then on
 * deliver can find it by phone number.
 */
import { Hono } from 'hono';
import { WebSocketServer, type WebSocket } from 'ws';
import type { World } from './world';

const frame = (method: string, ...given: unknown[]) =>
  JSON.stringify({ C: '1', M: [{ H: 'TorvanaHub', M: method, A: given }] });

/** Stands in for the real-time hub, which speaks SignalR 2.x: it calls the phones of registered users. */
export class ResourceHub {
  /**
   * With noServer it opens no port: the owner of the HTTP server must hand over the upgrades.
   */
  readonly sockets = new WebSocketServer({ noServer: true });
  readonly routes = new Hono()
    .get('/signalr/negotiate', ({ json }) => json({ ConnectionToken: crypto.randomUUID(), KeepAliveTimeout: 20 }))
    .get('/signalr/start', ({ json }) => json({ Response: 'started' }));
  /**
   * Keyed by socket, so one phone may be registered on several and is called on each.
   */
  private users = new Map<WebSocket, string>();

  constructor(private world: World) {
    this.sockets.on('connection', (socket) => {
      // Every 10 seconds, half the KeepAliveTimeout of 20 told in negotiate, so that the client
      // doesn't take a quiet connection for a dead one.
      const beat = setInterval(() => socket.send('{}'), 10_000);
      socket.on('close', () => {
        clearInterval(beat);
        this.users.delete(socket);
      });
      socket.on('message', (text) => {
        const { M: method, A: given } = JSON.parse(String(text));
        // An unknown session gets false as its result, and the socket is not entered among the
        // users.
        const phone = method === 'register' && this.world.sessions[given[0]];
        if (phone) this.users.set(socket, phone);
        socket.send(frame('registerResult', !!phone, null));
      });
      socket.send(JSON.stringify({ C: '0', S: 1, M: [] }));
    });
  }

  /** Whoever isn't there has his push message. */
  deliver() {
    // splice(0) empties the queue first, so a call is tried once and dropped if its phone has no
    // socket.
    for (const { phone, method, news } of this.world.hubCalls.splice(0))
      this.users.forEach((user, socket) => user === phone && socket.send(frame(method, news)));
  }

  close() {
    this.sockets.clients.forEach((socket) => socket.terminate());
  }
}
