import { useEffect, useImperativeHandle, useRef } from 'react';
import type { WebSiteProps } from './interfaces';
import { isPageThere } from './isPageThere';
import { useFrameMessages } from './useFrameMessages';

/**
 * A web site inside the app, as large as its container. Addresses that are no web page go to whatever opens them.
 * The browser doesn't tell how far the site has been followed, so its pages are counted.
 */
export function WebSite({ ref, address, title, isInFront, onLoad, onFailure, onMessage, isPrivate }: WebSiteProps) {
  const frame = useRef<HTMLIFrameElement>(null);
  useEffect(() => {
    if (!onFailure) return undefined;
    let isWanted = true;
    void isPageThere(address).then((isThere) => {
      if (isWanted && !isThere) onFailure();
    });
    return () => {
      isWanted = false;
    };
  }, [address, onFailure]);
  useFrameMessages(frame, onMessage, address);
  useEffect(() => {
    if (!isInFront) frame.current?.blur();
  }, [isInFront]);

  const visit = useRef({ followed: -1, isGoingBack: false });
  useImperativeHandle(
    ref,
    () => ({
      goBack: () => {
        if (visit.current.followed < 1) return false;
        visit.current.isGoingBack = true;
        history.back();
        return true;
      },
    }),
    [],
  );
  const countPage = () => {
    const { followed, isGoingBack } = visit.current;
    visit.current = { followed: followed + (isGoingBack ? -1 : 1), isGoingBack: false };
    onLoad?.();
  };
  return (
    <iframe
      ref={frame}
      title={title}
      src={address}
      allow="payment; fullscreen"
      referrerPolicy={isPrivate ? 'no-referrer' : undefined}
      onLoad={countPage}
      style={{ width: '100%', height: '100%', border: 0 }}
    />
  );
}
