import { type RefObject, useEffect } from 'react';

/** Hands on the texts that the page in a frame posts to its parent window, and no other page's. */
export function useFrameMessages(frame: RefObject<HTMLIFrameElement | null>, onMessage?: (text: string) => void): void {
  useEffect(() => {
    const listen = ({ source, data }: MessageEvent<unknown>) => {
      if (source === frame.current?.contentWindow && typeof data === 'string') onMessage?.(data);
    };
    window.addEventListener('message', listen);
    return () => window.removeEventListener('message', listen);
  }, [frame, onMessage]);
}
