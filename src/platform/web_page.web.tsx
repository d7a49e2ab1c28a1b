import { type Ref, useEffect, useImperativeHandle, useRef } from 'react';

export type WebPageHandle = { post: (message: string) => void };

export interface WebPageProps {
  address: string;
  title: string;
  onMessage: (data: unknown, origin: string) => void;
  ref?: Ref<WebPageHandle>;
}

/**
 * Shows an external web page in a frame. The browser doesn't allow the app to inject scripts into this page, so the
 * page itself must post its messages to the parent window.
 */
export function WebPage({ address, title, onMessage, ref }: WebPageProps) {
  const frame = useRef<HTMLIFrameElement>(null);
  useImperativeHandle(ref, () => ({
    post: (message) => frame.current?.contentWindow?.postMessage(message, new URL(address).origin),
  }));
  useEffect(() => {
    const receive = ({ data, origin, source }: MessageEvent) => {
      if (source && source === frame.current?.contentWindow) onMessage(data, origin);
    };
    window.addEventListener('message', receive);
    return () => window.removeEventListener('message', receive);
  }, [onMessage]);
  // While the user drags something outside of the web page's frame, the frame must ignore the pointer. Otherwise, the
  // drag would stop at the edge of the frame.
  useEffect(() => {
    const setPointerEvents = ({ type }: PointerEvent) => {
      if (frame.current) frame.current.style.pointerEvents = type === 'pointerdown' ? 'none' : '';
    };
    const events = ['pointerdown', 'pointerup', 'pointercancel'] as const;
    for (const name of events) window.addEventListener(name, setPointerEvents, true);
    return () => {
      for (const name of events) window.removeEventListener(name, setPointerEvents, true);
    };
  }, []);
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
