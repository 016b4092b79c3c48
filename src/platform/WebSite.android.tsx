import { useEffect, useRef, useState } from 'react';
import WebView from 'react-native-webview';
import { onBackKey } from './backKey';
import type { WebSiteProps } from './interfaces';
import { openAddress } from './links';
import { isOfSameSite } from './sameSite';

/**
 * Opens an address that isn't a web page, such as a phone number, in the app that it belongs to. Pages for Android also
 * write "upi://pay?am=5" as "intent://pay?am=5#Intent;scheme=upi;end", which `openAddress` can't open.
 */
const openElsewhere = (url: string) =>
  void openAddress(url.replace(/^intent:(.*)#Intent;(?:.*;)?scheme=([^;]+).*/, '$2:$1')).catch(() => {});

export function WebSite({ address, title, isInFront, onLeave, loading, drawFailure, ...props }: WebSiteProps) {
  const { onFailure, onMessage, onProceed, isPrivate = false } = props;
  const view = useRef<WebView>(null);
  const page = useRef({ url: address, canGoBack: false });
  const hasBegun = useRef(false);
  /** Whether the site was touched since the last Back. */
  const isTouched = useRef(false);
  const onNextPage = () => {
    if (isTouched.current) onProceed?.();
  };
  /** Number of restarts after Android has ended the view's process, and the page that was open at the last one. */
  const [restart, setRestart] = useState<{ count: number; url?: string }>({ count: 0 });
  useEffect(() => {
    if (!isInFront || !onLeave) return undefined;
    return onBackKey(() => {
      isTouched.current = false;
      if (page.current.canGoBack) view.current?.goBack();
      else onLeave();
      return true;
    });
  }, [isInFront, onLeave]);

  /** Opens a link for a new window in this one: a new window would be the browser's, without the employer's sign-in. */
  const openHere = (url: string) => {
    if (/^https?:/i.test(url)) view.current?.injectJavaScript(`location.assign(${JSON.stringify(url)}); true;`);
    else if (!/^(about|javascript):/i.test(url)) openElsewhere(url);
  };

  return (
    <WebView
      key={restart.count}
      ref={view}
      accessibilityLabel={title}
      source={{ uri: restart.url ?? address }}
      javaScriptEnabled
      domStorageEnabled
      incognito={isPrivate}
      cacheEnabled={!isPrivate}
      cacheMode={isPrivate ? 'LOAD_NO_CACHE' : 'LOAD_DEFAULT'}
      allowsFullscreenVideo
      onMessage={
        onMessage &&
        (({ nativeEvent: { url, data } }) => {
          if (isOfSameSite(url, address)) onMessage(data);
        })
      }
      originWhitelist={['*']}
      onShouldStartLoadWithRequest={({ url }) => {
        // `onNavigationStateChange` is only called when the next page has answered, which may take long.
        onNextPage();
        if (/^(https?|about):/i.test(url)) return true;
        openElsewhere(url);
        return false;
      }}
      onOpenWindow={({ nativeEvent }) => {
        onNextPage();
        openHere(nativeEvent.targetUrl);
      }}
      onTouchStart={() => {
        isTouched.current = true;
      }}
      onNavigationStateChange={(state) => {
        if (state.url !== page.current.url) onNextPage();
        page.current = state;
      }}
      onRenderProcessGone={() => {
        // The view is dead. A new one opens the last page, since a checkout's first page would start a second payment.
        const { url } = page.current;
        page.current = { url, canGoBack: false };
        setRestart(({ count }) => ({ count: count + 1, url }));
      }}
      onLoadEnd={({ nativeEvent: { url } }) => {
        // Instead of the site's first page, a public Wi-Fi network may show its own sign-in page.
        if (!hasBegun.current && /^http/i.test(url) && !isOfSameSite(url, address)) onFailure?.();
        hasBegun.current = true;
      }}
      startInLoadingState={Boolean(loading)}
      renderLoading={loading && (() => loading)}
      renderError={drawFailure && (() => drawFailure(() => view.current?.reload()))}
      onError={onFailure}
      onHttpError={onFailure}
    />
  );
}
