import { type Ref, useImperativeHandle, useRef } from 'react';
import { useFrameMessages } from './useFrameMessages';

export interface WebPageHandle {
  /** Hands a text to the page, which gets it as the `data` of a "message" event of its window. */
  post: (text: string) => void;
}

export interface WebPageProps {
  ref?: Ref<WebPageHandle>;
  /** The page's text. Its scripts run apart from the app and reach none of its data. */
  html: string;
  /** What a screen reader calls it. */
  title: string;
  /** Called with each text that the page posts to `window.ReactNativeWebView`, or to its parent window. */
  onMessage: (text: string) => void;
}

/** A web page inside the app, as large as its container. */
export function WebPage({ ref, html, title, onMessage }: WebPageProps) {
  const frame = useRef<HTMLIFrameElement>(null);
  useImperativeHandle(ref, () => ({ post: (text) => frame.current?.contentWindow?.postMessage(text, '*') }), []);
  useFrameMessages(frame, onMessage);

  return (
    <iframe
      ref={frame}
      title={title}
      // Unlike a page given as `srcDoc`, one with an address like this shares no storage with the app.
      src={`data:text/html;charset=utf-8,${encodeURIComponent(html)}`}
      allow="autoplay; encrypted-media; fullscreen"
      style={{ width: '100%', height: '100%', border: 0 }}
    />
  );
}
