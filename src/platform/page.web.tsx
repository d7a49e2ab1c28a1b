/*
 * Shows HTML in an iframe that takes on the height of its content once the document has loaded.
 * Links open in a new tab.
 */
import { useState } from 'react';
import { htmlPage } from './html_page';

export interface PageProps {
  html: string;
  css?: string;
  onHeight?: (height: number) => void;
}

export function Page({ html, css, onHeight }: PageProps) {
  const [height, setHeight] = useState(1);
  return (
    <iframe
      onLoad={(event) => {
        // `contentDocument` is readable only because the sandbox has `allow-same-origin`. Without
        // it, the height would become 0.
        const newHeight = event.currentTarget.contentDocument?.documentElement.offsetHeight ?? 0;
        setHeight(newHeight);
        onHeight?.(newHeight);
      }}
      // Block scripts in the HTML document, because they could otherwise access the app's data.
      sandbox="allow-same-origin allow-popups"
      srcDoc={htmlPage(`<base target="_blank">${html}`, css)}
      style={{ border: 0, width: '100%', height }}
      title="document"
    />
  );
}
