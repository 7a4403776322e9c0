import { WebSocketServer, type WebSocket } from 'ws';
import type { World } from './world';

export interface PushMessage {
  title: string;
  body: string;
  data?: Record<string, string>;
  /** It arrives as one that the user tapped to open the app. */
  opened?: boolean;
}

/** Stands in for the vendor's push service: browsers listen under their push tokens. */
export class PushService {
  /** Each with its push token. */
  private open = new Map<WebSocket, string>();

  readonly sockets = new WebSocketServer({ noServer: true });

  constructor(private world: World) {
    this.sockets.on('connection', (socket, { url = '' }) => {
      this.open.set(socket, new URL(url, 'http://localhost').searchParams.get('token') ?? '');
      socket.on('close', () => this.open.delete(socket));
      this.deliver();
    });
  }

  /** Sends what the world has to push. What nobody listens for waits until the user's browser does. */
  deliver() {
    this.world.pushes = this.world.pushes.filter(({ phone, message, token: only }) => {
      const sockets = [...this.open].filter(
        ([, token]) => this.world.pushTokens[token] === phone && token === (only ?? token),
      );
      sockets.forEach(([socket]) => socket.send(JSON.stringify(message)));
      return !sockets.length;
    });
  }

  close() {
    this.open.forEach((_token, socket) => socket.terminate());
  }
}
