import { useEffect, useEffectEvent, useImperativeHandle, useRef } from 'react';
import type { WebPageProps } from './webPage';

/** Gives the page the same way to speak as on phones. */
const SHIM = `<script>window.ReactNativeWebView = { postMessage: (text) => parent.postMessage(text, '*') }</script>`;

/** Without an origin of its own, the page reaches neither the app nor what the browser keeps for it. */
export function WebPage({ ref, title, html, onMessage }: WebPageProps) {
  const frame = useRef<HTMLIFrameElement>(null);
  useImperativeHandle(ref, () => ({ send: (message) => frame.current?.contentWindow?.postMessage(message, '*') }));

  const receive = useEffectEvent(({ source, data }: MessageEvent) => {
    if (source === frame.current?.contentWindow && typeof data === 'string') onMessage(data);
  });
  useEffect(() => {
    const listen = (event: MessageEvent) => receive(event);
    window.addEventListener('message', listen);
    return () => window.removeEventListener('message', listen);
  }, []);

  return (
    <iframe
      ref={frame}
      title={title}
      srcDoc={SHIM + html}
      sandbox="allow-scripts allow-forms allow-popups"
      style={{ flex: 1, border: 0 }}
    />
  );
}
