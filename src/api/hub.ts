import { fetchJson } from '#/device/fetchJson';
import { parseStored } from '#/records/json';
import { withQuery } from './request';

interface Hub {
  url: string;
  name: string;
  /** What is called on the hub whenever the connection is there, and what it is given. */
  greeting: [method: string, given: unknown];
  /** What the hub calls. */
  on: Record<string, (given: unknown) => void>;
}

interface Offer {
  ConnectionToken?: string;
  /** After so many seconds of silence the connection is lost. */
  KeepAliveTimeout?: number | null;
}

interface Frame {
  /** The connection is there. */
  S?: number;
  M?: { M: string; A: unknown[] }[];
}

/** In milliseconds. */
const PAUSE = 1000;
const LONGEST_PAUSE = 60_000;

/**
 * Listens to a hub of SignalR 2.x until it is told to stop. A connection that is lost or can't be had is opened anew,
 * after pauses that grow.
 */
export function joinHub({ url, name, greeting, on }: Hub) {
  const hub = name.toLowerCase();
  const about = { clientProtocol: '2.1', connectionData: JSON.stringify([{ name: hub }]) };
  let isOver = false;
  let socket: WebSocket | undefined;
  let pause = PAUSE;
  let timer = setTimeout(open, pause);

  function openAgain() {
    if (isOver) return;
    pause = Math.min(2 * pause, LONGEST_PAUSE);
    timer = setTimeout(open, pause);
  }

  async function open() {
    const { ConnectionToken, KeepAliveTimeout } = (await fetchJson<Offer>(withQuery(`${url}/negotiate`, about))) ?? {};
    if (isOver) return;
    if (!ConnectionToken) return openAgain();
    const session = { ...about, transport: 'webSockets', connectionToken: ConnectionToken };
    const own = new WebSocket(withQuery(`${url.replace(/^http/, 'ws')}/connect`, session));
    socket = own;

    let silence: ReturnType<typeof setTimeout> | undefined;
    function listen() {
      clearTimeout(silence);
      if (KeepAliveTimeout) silence = setTimeout(() => own.close(), 1000 * KeepAliveTimeout);
    }
    listen();
    own.onmessage = async ({ data }) => {
      listen();
      const { S: isThere, M: calls = [] } = parseStored<Frame>(String(data)) ?? {};
      calls.forEach(({ M: method, A: given }) => on[method]?.(given[0]));
      if (!isThere) return;
      if (!(await fetchJson(withQuery(`${url}/start`, session)))) return own.close();
      pause = PAUSE;
      const [method, given] = greeting;
      own.send(JSON.stringify({ H: hub, M: method, A: [given], I: 0 }));
    };
    own.onclose = () => {
      clearTimeout(silence);
      openAgain();
    };
  }

  return () => {
    isOver = true;
    clearTimeout(timer);
    socket?.close();
  };
}
