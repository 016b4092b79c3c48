import { type Ref, useEffect, useImperativeHandle, useRef } from 'react';
import { isPageThere } from './isPageThere';
import { useFrameMessages } from './useFrameMessages';

export interface WebSiteHandle {
  /** Goes one page back. False when the first page is shown. */
  goBack: () => boolean;
}

export interface WebSiteProps {
  ref?: Ref<WebSiteHandle>;
  address: string;
  /** What a screen reader calls it. */
  title: string;
  /** False while another screen lies above it: the keys are that one's then. */
  isInFront: boolean;
  /** Called with each page that is there. */
  onLoad?: () => void;
  /** Called when the site can't be reached, or answers with something else than its page. */
  onFailure?: () => void;
  /**
   * Called with each text that a page of the address's own site posts to `window.ReactNativeWebView`, or to its
   * parent window. Links may lead to others' pages, which have nothing to say here.
   */
  onMessage?: (text: string) => void;
  /** The phone keeps nothing of it: the address tells who reads. */
  isPrivate?: boolean;
}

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
