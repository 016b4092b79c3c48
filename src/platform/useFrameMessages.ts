import { type RefObject, useEffect } from 'react';
import { isOfSameSite } from './sameSite';

/**
 * Hands on the texts that the page in a frame posts to its parent window, and no other page's. With an `address`
 * the frame may have moved on: only pages of that site are heard.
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
