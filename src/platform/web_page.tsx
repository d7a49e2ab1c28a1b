import { type Ref, useImperativeHandle, useRef } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import type { WebView as WebViewHandle } from 'react-native-webview';
import { WebView } from './web_view';

export interface WebPageHandle {
  /** Posts a text into the page. */
  post(message: string): void;
  reload(): void;
}

export interface WebPageProps {
  url: string;
  /** What the page posts to its own window, with the page's address. */
  onMessage: (message: unknown, pageUrl: string) => void;
  ref?: Ref<WebPageHandle>;
  style?: StyleProp<ViewStyle>;
}

// A frame inside the page could post here too, and the app's own messages come by: neither speaks for the page.
const PASS_ON = `
  window.addEventListener('message', (event) => {
    if (event.data && event.origin === location.origin) window.ReactNativeWebView.postMessage(event.data);
  });
  true;`;

/** A page of the exchange that the app and the page speak to each other through. */
export function WebPage({ url, onMessage, ref, style }: WebPageProps) {
  const view = useRef<WebViewHandle>(null);
  useImperativeHandle(ref, () => ({
    post: (message) => view.current?.postMessage(message),
    reload: () => view.current?.reload(),
  }));
  return (
    <WebView
      allowFileAccess={false}
      domStorageEnabled
      injectedJavaScript={PASS_ON}
      nestedScrollEnabled
      onMessage={({ nativeEvent }) => onMessage(nativeEvent.data, nativeEvent.url)}
      ref={view}
      scalesPageToFit={false}
      scrollEnabled={false}
      setBuiltInZoomControls={false}
      setSupportMultipleWindows={false}
      source={{ uri: url }}
      style={[styles.page, style]}
    />
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: 'transparent' } });
