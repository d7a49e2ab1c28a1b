import { type Ref, useEffect, useImperativeHandle, useRef } from 'react';

export type WebPageHandle = { post: (message: string) => void };

export interface WebPageProps {
  address: string;
  title: string;
  onMessage: (data: unknown, origin: string) => void;
  ref?: Ref<WebPageHandle>;
}

/** Nothing can be put into a frame of another origin: the page itself hands its messages to the window around it. */
export function WebPage({ address, title, onMessage, ref }: WebPageProps) {
  const frame = useRef<HTMLIFrameElement>(null);
  useImperativeHandle(ref, () => ({
    post: (message) => frame.current?.contentWindow?.postMessage(message, new URL(address).origin),
  }));
  useEffect(() => {
    const hear = ({ data, origin, source }: MessageEvent) => {
      if (source && source === frame.current?.contentWindow) onMessage(data, origin);
    };
    window.addEventListener('message', hear);
    return () => window.removeEventListener('message', hear);
  }, [onMessage]);
  return (
    <iframe
      ref={frame}
      sandbox="allow-scripts allow-same-origin"
      src={address}
      style={{ border: 0, width: '100%', height: '100%' }}
      title={title}
    />
  );
}
