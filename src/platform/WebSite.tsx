import { useEffect, useRef, useState } from 'react';
import { onBackKey } from './backKey';
import { framedSite } from './browserHistory';
import type { WebSiteProps } from './interfaces';
import { isPageThere, isSiteThere } from './isPageThere';
import { useFrameMessages } from './useFrameMessages';

/** A web site inside the app, as large as its container. Links such as phone numbers open in the app they belong to. */
export function WebSite({ address, title, isInFront, onLeave, loading, drawFailure, ...props }: WebSiteProps) {
  const { onFailure, onMessage, onProceed, isPrivate } = props;
  const frame = useRef<HTMLIFrameElement>(null);
  const [isLoaded, setIsLoaded] = useState(false);

  // Without a network a frame stays empty and reports no error, so the site is first asked for an answer.
  const [isReached, setIsReached] = useState(drawFailure ? undefined : true);
  useEffect(() => {
    if (isReached === undefined) void isSiteThere(address).then(setIsReached);
  }, [address, isReached]);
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
    if (!onProceed) return undefined;
    const onFocusMoved = () =>
      // Firefox moves the focus only after the event.
      setTimeout(() => {
        if (document.activeElement === frame.current) onProceed();
      });
    window.addEventListener('blur', onFocusMoved);
    return () => window.removeEventListener('blur', onFocusMoved);
  }, [onProceed]);

  const hasBack = Boolean(onLeave);
  useEffect(() => (hasBack ? framedSite.open() : undefined), [hasBack]);
  useEffect(() => {
    if (!isInFront) {
      frame.current?.blur();
      if (hasBack) framedSite.cover();
    }
  }, [isInFront, hasBack]);
  useEffect(() => {
    if (!isInFront || !onLeave) return undefined;
    return onBackKey(() => {
      if (!framedSite.goBack()) onLeave();
      return true;
    });
  }, [isInFront, onLeave]);

  if (isReached === false) return drawFailure?.(() => setIsReached(undefined));
  return (
    <>
      {isReached && (
        <iframe
          ref={frame}
          title={title}
          src={address}
          allow="payment; fullscreen"
          referrerPolicy={isPrivate ? 'no-referrer' : undefined}
          onLoad={() => setIsLoaded(true)}
          style={{ width: '100%', height: '100%', border: 0 }}
        />
      )}
      {!isLoaded && loading}
    </>
  );
}
