import { useImperativeHandle, useRef } from 'react';
import WebView from 'react-native-webview';
import type { WebSiteProps } from './interfaces';
import { openAddress } from './links';
import { isOfSameSite } from './sameSite';

export function WebSite({ ref, address, title, onLoad, onFailure, onMessage, isPrivate = false }: WebSiteProps) {
  const view = useRef<WebView>(null);
  const canGoBack = useRef(false);
  const hasBegun = useRef(false);
  useImperativeHandle(
    ref,
    () => ({
      goBack: () => {
        if (canGoBack.current) view.current?.goBack();
        return canGoBack.current;
      },
    }),
    [],
  );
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
        openAddress(url).catch(() => {});
        return false;
      }}
      onNavigationStateChange={(state) => {
        canGoBack.current = state.canGoBack;
      }}
      onLoadEnd={({ nativeEvent: { url } }) => {
        // A network that wants a sign-in leads to its own page in place of the first one.
        if (!hasBegun.current && /^http/i.test(url) && !isOfSameSite(url, address)) onFailure?.();
        hasBegun.current = true;
        onLoad?.();
      }}
      onError={onFailure}
      onHttpError={onFailure}
    />
  );
}
