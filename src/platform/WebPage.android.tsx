import { useImperativeHandle, useRef, useState } from 'react';
import WebView from 'react-native-webview';
import { device } from './device';
import type { WebPageProps } from './interfaces';

/** The page's address. Video platforms refuse to play in a page without one. */
const ADDRESS = `https://${device.packageId}`;

export function WebPage({ ref, html, title, holdsFinger = false, onMessage }: WebPageProps) {
  const view = useRef<WebView>(null);
  /** Number of restarts: when memory runs short, Android ends the view's process and leaves a dead view. */
  const [restarts, setRestarts] = useState(0);
  useImperativeHandle(
    ref,
    () => ({
      post: (text) =>
        view.current?.injectJavaScript(
          `window.dispatchEvent(new MessageEvent('message', { data: ${JSON.stringify(text)} })); true;`,
        ),
    }),
    [],
  );
  return (
    <WebView
      key={restarts}
      ref={view}
      accessibilityLabel={title}
      source={{ html, baseUrl: ADDRESS }}
      javaScriptEnabled
      domStorageEnabled
      allowsFullscreenVideo
      nestedScrollEnabled={holdsFinger}
      onMessage={({ nativeEvent }) => onMessage(nativeEvent.data)}
      onRenderProcessGone={() => setRestarts(restarts + 1)}
    />
  );
}
