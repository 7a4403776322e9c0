import { useImperativeHandle, useRef, type Ref } from 'react';
import { WebView } from 'react-native-webview';

export interface WebPageHandle {
  /** The page gets it as the data of a "message" event. */
  send: (message: object) => void;
}

export interface WebPageProps {
  ref?: Ref<WebPageHandle>;
  /** Said by screen readers. */
  title: string;
  html: string;
  /** What the page's script hands to `ReactNativeWebView.postMessage`. The page may run scripts of others: check it. */
  onMessage: (message: string) => void;
}

/** A page of our own that runs scripts from elsewhere. It sees nothing of the app but what it is sent. */
export function WebPage({ ref, title, html, onMessage }: WebPageProps) {
  const view = useRef<WebView>(null);
  useImperativeHandle(ref, () => ({
    send: (message) =>
      view.current?.injectJavaScript(
        `window.dispatchEvent(new MessageEvent('message', { data: ${JSON.stringify(message)} })); true;`,
      ),
  }));
  return (
    <WebView
      ref={view}
      aria-label={title}
      source={{ html }}
      onMessage={({ nativeEvent }) => onMessage(nativeEvent.data)}
    />
  );
}
