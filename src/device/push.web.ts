/*
 * Receives push messages in a browser over a WebSocket, tells the watcher of each and shows a
 * banner unless it was already tapped. The token in the socket's address is made at first use and
 * kept in localStorage. A socket that closes is opened anew until the watcher stops.
 */
import { apiUrl } from '#/settings';
import { closeBanners, showBanner } from './banner';
import { newId } from './newId';
import type { PushData, PushWatch } from './push';

/** What the local back end sends in place of a push service. */
interface PushMessage {
  title?: string;
  body?: string;
  data?: PushData;
  /** The user has already tapped it, outside the app. */
  opened?: boolean;
}

const RECONNECT_AFTER = 3000;
let token: string | undefined;
let socket: WebSocket | undefined;
const ownToken = () => (token ??= localStorage.pushToken ??= newId());

export const allowMessages = async () => true;

export const pushToken = async (): Promise<string | null> => ownToken();

export async function dropPushToken() {
  token = undefined;
  localStorage.removeItem('pushToken');
  // While a watcher listens, this close leads to a new socket three seconds later, under a new
  // token.
  socket?.close();
}

export const clearMessages = async () => closeBanners();

export function onPush({ arrived, tapped }: PushWatch) {
  let stop = () => {};
  const listen = () => {
    socket = new WebSocket(`${apiUrl.replace(/^http/, 'ws')}/push?token=${ownToken()}`);
    socket.onmessage = ({ data: text }) => {
      const { title, body, data = {}, opened }: PushMessage = JSON.parse(text);
      arrived(data);
      if (opened) tapped(data);
      else if (title || body) showBanner(title ?? '', body, () => tapped(data));
    };
    socket.onclose = () => {
      const timer = setTimeout(listen, RECONNECT_AFTER);
      stop = () => clearTimeout(timer);
    };
    stop = () => {
      // Otherwise this close, too, would start the timer for a new connection.
      if (socket) socket.onclose = null;
      socket?.close();
    };
  };
  listen();
  return () => stop();
}
