import { View } from 'react-native';

type WebViewClass = typeof import('react-native-webview').WebView;

function load(): WebViewClass {
  try {
    return require('react-native-webview').WebView;
  } catch {
    return View as unknown as WebViewClass;
  }
}

/** The phone's web view; where there is none, as in tests, an empty view. */
export const WebView = load();
