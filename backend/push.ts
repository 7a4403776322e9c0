import type { Server } from 'node:http';
import { WebSocketServer, type WebSocket } from 'ws';
import type { World } from './world';

export interface PushMessage {
  title: string;
  body: string;
  data?: Record<string, string>;
  /** It arrives as one that the user tapped to open the app. */
  opened?: boolean;
}

/** Stands in for the vendor's push service: a browser listens under its push token, and what it misses waits for it. */
export class PushService {
  private open = new Map<string, WebSocket>();
  private waiting = new Map<string, PushMessage[]>();
  private sent = 0;

  constructor(private world: World) {}

  listen(server: Server) {
    new WebSocketServer({ server, path: '/push' }).on('connection', (socket, { url = '' }) => {
      const token = new URL(url, 'http://localhost').searchParams.get('token') ?? '';
      this.open.set(token, socket);
      socket.on('close', () => this.open.get(token) === socket && this.open.delete(token));
      this.waiting.get(token)?.forEach((message) => socket.send(JSON.stringify(message)));
      this.waiting.delete(token);
    });
  }

  send(phone: string, message: PushMessage) {
    const numbered = { messageId: String(++this.sent), ...message };
    const tokens = Object.keys(this.world.pushTokens).filter((token) => this.world.pushTokens[token] === phone);
    for (const token of tokens) {
      const socket = this.open.get(token);
      if (socket) socket.send(JSON.stringify(numbered));
      else this.waiting.set(token, [...(this.waiting.get(token) ?? []), numbered]);
    }
  }

  close() {
    this.open.forEach((socket) => socket.terminate());
  }
}
