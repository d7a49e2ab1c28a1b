import { View } from 'react-native';

type WebViewClass = typeof import('react-native-webview').WebView;

function load(): WebViewClass {
  try {
    return require('react-native-webview').WebView;
  } catch {
    return View as unknown as WebViewClass;
  }
}

/** The native web view, or an empty view where it is missing, as in tests. */
export const WebView = load();
