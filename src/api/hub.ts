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

    let isLost = false;
    let silence: ReturnType<typeof setTimeout> | undefined;
    /** The next connection doesn't wait for this one to close: without an answer an Android phone takes a minute for it. */
    function end() {
      if (isLost) return;
      isLost = true;
      clearTimeout(silence);
      own.close();
      openAgain();
    }
    function listen() {
      clearTimeout(silence);
      if (KeepAliveTimeout) silence = setTimeout(end, 1000 * KeepAliveTimeout);
    }
    listen();
    own.onclose = end;
    own.onmessage = async ({ data }) => {
      if (isLost) return;
      listen();
      const { S: isThere, M: calls = [] } = parseStored<Frame>(String(data)) ?? {};
      calls.forEach(({ M: method, A: given }) => on[method]?.(given[0]));
      if (!isThere) return;
      if (!(await fetchJson(withQuery(`${url}/start`, session)))) return end();
      if (isLost) return;
      pause = PAUSE;
      const [method, given] = greeting;
      own.send(JSON.stringify({ H: hub, M: method, A: [given], I: 0 }));
    };
  }

  return () => {
    isOver = true;
    clearTimeout(timer);
    socket?.close();
  };
}
