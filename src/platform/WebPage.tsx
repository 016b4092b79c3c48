import { useImperativeHandle, useRef } from 'react';
import type { WebPageProps } from './interfaces';
import { useFrameMessages } from './useFrameMessages';

/** A web page inside the app, as large as its container. */
export function WebPage({ ref, html, title, onMessage }: WebPageProps) {
  const frame = useRef<HTMLIFrameElement>(null);
  useImperativeHandle(ref, () => ({ post: (text) => frame.current?.contentWindow?.postMessage(text, '*') }), []);
  useFrameMessages(frame, onMessage);

  return (
    <iframe
      ref={frame}
      title={title}
      // A page from a data URL can't read the app's storage; one from `srcDoc` could.
      src={`data:text/html;charset=utf-8,${encodeURIComponent(html)}`}
      allow="autoplay; encrypted-media; fullscreen"
      style={{ width: '100%', height: '100%', border: 0 }}
    />
  );
}
