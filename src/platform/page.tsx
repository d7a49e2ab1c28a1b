import { useState } from 'react';
import { htmlPage } from './html_page';
import { openUrl } from './open_url';
import { WebView } from './web_view';

export interface PageProps {
  html: string;
  /** Additional CSS for the HTML document. */
  css?: string;
  onHeight?: (height: number) => void;
}

const REPORT_HEIGHT = `
  const report = () => window.ReactNativeWebView.postMessage(String(document.documentElement.offsetHeight));
  new ResizeObserver(report).observe(document.documentElement);
  true;`;

/** Shows HTML in a web view that is as tall as its content. Links open in the phone's browser. */
export function Page({ html, css, onHeight }: PageProps) {
  const [height, setHeight] = useState(1);
  return (
    <WebView
      injectedJavaScript={REPORT_HEIGHT}
      onMessage={(event) => {
        const newHeight = Number(event.nativeEvent.data);
        setHeight(newHeight);
        onHeight?.(newHeight);
      }}
      onShouldStartLoadWithRequest={({ url }) => {
        const isLink = /^(https?|mailto|tel):/.test(url);
        if (isLink) void openUrl(url);
        return !isLink;
      }}
      originWhitelist={['*']}
      scrollEnabled={false}
      source={{ html: htmlPage(html, css) }}
      style={{ height }}
    />
  );
}
