import { type Ref, useImperativeHandle, useRef } from 'react';
import { StyleSheet } from 'react-native';
import type { WebView as WebViewClass } from 'react-native-webview';
import { WebView } from './web_view';

export type WebPageHandle = { post: (message: string) => void };

export interface WebPageProps {
  address: string;
  /** What it is, for screen readers. */
  title: string;
  /** What the page tells its own window, with the origin that told it. */
  onMessage: (data: unknown, origin: string) => void;
  ref?: Ref<WebPageHandle>;
}

/** A window gets messages from other pages as well, such as those in its frames. */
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

/** A page outside the app that fills its place and talks to the app. It keeps all that it opens to itself. */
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
      textZoom={100} // the phone's own text size would cut off a chart's labels
    />
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: 'transparent' } });
