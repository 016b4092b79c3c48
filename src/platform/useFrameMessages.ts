import { type RefObject, useEffect } from 'react';
import { isOfSameSite } from './sameSite';

/**
 * Calls `onMessage` with each text that the page in a frame posts to its parent window. With an `address`, only pages
 * of that site count, since links may have led the frame to another one.
 */
export function useFrameMessages(
  frame: RefObject<HTMLIFrameElement | null>,
  onMessage?: (text: string) => void,
  address?: string,
): void {
  useEffect(() => {
    const listen = ({ source, origin, data }: MessageEvent<unknown>) => {
      if (source !== frame.current?.contentWindow || typeof data !== 'string') return;
      if (address === undefined || isOfSameSite(origin, address)) onMessage?.(data);
    };
    window.addEventListener('message', listen);
    return () => window.removeEventListener('message', listen);
  }, [frame, onMessage, address]);
}
