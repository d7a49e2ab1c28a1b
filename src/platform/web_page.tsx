import { type Ref, useImperativeHandle, useRef } from 'react';
import { StyleSheet } from 'react-native';
import type { WebView as WebViewClass } from 'react-native-webview';
import { WebView } from './web_view';

export type WebPageHandle = { post: (message: string) => void };

export interface WebPageProps {
  address: string;
  /** Label for screen readers. */
  title: string;
  /** Called with each message that the page posts to its own window, and with the page's origin. */
  onMessage: (data: unknown, origin: string) => void;
  ref?: Ref<WebPageHandle>;
}

/**
 * Script that forwards the messages of a web page to the app. It ignores messages from other origins, which embedded
 * frames can send to the page.
 */
const REPORT_MESSAGES = `
  addEventListener('message', ({ data, origin }) => {
    if (typeof data === 'string' && origin === location.origin) window.ReactNativeWebView.postMessage(data);
  });
  true;`;

function originOf(address: string): string {
  try {
    return new URL(address).origin;
  } catch {
    return '';
  }
}

/** Shows an external web page that exchanges messages with the app. Links open in the same view. */
export function WebPage({ address, title, onMessage, ref }: WebPageProps) {
  const view = useRef<WebViewClass>(null);
  useImperativeHandle(ref, () => ({ post: (message) => view.current?.postMessage(message) }));
  return (
    <WebView
      ref={view}
      accessibilityLabel={title}
      allowFileAccess={false}
      domStorageEnabled
      injectedJavaScript={REPORT_MESSAGES}
      nestedScrollEnabled
      onMessage={({ nativeEvent }) => onMessage(nativeEvent.data, originOf(nativeEvent.url))}
      originWhitelist={['*']}
      scalesPageToFit={false}
      scrollEnabled={false}
      setBuiltInZoomControls={false}
      source={{ uri: address }}
      style={styles.page}
      textZoom={100} // Ignore the phone's font size, because larger fonts would cut off the labels of the price chart.
    />
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: 'transparent' } });
