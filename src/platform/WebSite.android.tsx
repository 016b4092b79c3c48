import { useEffect, useRef } from 'react';
import WebView from 'react-native-webview';
import { onBackKey } from './backKey';
import type { WebSiteProps } from './interfaces';
import { openAddress } from './links';
import { isOfSameSite } from './sameSite';

/** What is no web page goes to whatever opens it. */
const openElsewhere = (url: string) => void openAddress(url).catch(() => {});

export function WebSite({ address, title, isInFront, onLeave, loading, drawFailure, ...props }: WebSiteProps) {
  const { onFailure, onMessage, isPrivate = false } = props;
  const view = useRef<WebView>(null);
  const canGoBack = useRef(false);
  const hasBegun = useRef(false);
  useEffect(() => {
    if (!isInFront || !onLeave) return undefined;
    return onBackKey(() => {
      if (canGoBack.current) view.current?.goBack();
      else onLeave();
      return true;
    });
  }, [isInFront, onLeave]);

  /** A window of its own would be the browser's, which doesn't know the employer. */
  const openHere = (url: string) => {
    if (/^https?:/i.test(url)) view.current?.injectJavaScript(`location.assign(${JSON.stringify(url)}); true;`);
    else if (!/^(about|javascript):/i.test(url)) openElsewhere(url);
  };

  return (
    <WebView
      ref={view}
      accessibilityLabel={title}
      source={{ uri: address }}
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
        if (/^(https?|about):/i.test(url)) return true;
        openElsewhere(url);
        return false;
      }}
      onOpenWindow={({ nativeEvent }) => openHere(nativeEvent.targetUrl)}
      onNavigationStateChange={(state) => {
        canGoBack.current = state.canGoBack;
      }}
      onLoadEnd={({ nativeEvent: { url } }) => {
        // A network that wants a sign-in leads to its own page in place of the first one.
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
