import WebView from 'react-native-webview';
import { device } from './device';
import type { WebPageProps } from './WebPage';

/** Video platforms only play where the page tells who shows it: its address does. */
const ADDRESS = `https://${device.packageId}`;

export const WebPage = ({ html, title, onMessage }: WebPageProps) => (
  <WebView
    accessibilityLabel={title}
    source={{ html, baseUrl: ADDRESS }}
    javaScriptEnabled
    domStorageEnabled
    allowsFullscreenVideo
    onMessage={({ nativeEvent }) => onMessage(nativeEvent.data)}
  />
);
