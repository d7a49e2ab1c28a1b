import { type Ref, useEffect, useImperativeHandle, useRef } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

export interface WebPageHandle {
  post(message: string): void;
  reload(): void;
}

export interface WebPageProps {
  url: string;
  onMessage: (message: unknown, pageUrl: string) => void;
  ref?: Ref<WebPageHandle>;
  style?: StyleProp<ViewStyle>;
}

/** A browser hides what a page of another origin posts to itself: here the page posts to `parent` as well. */
export function WebPage({ url, onMessage, ref, style }: WebPageProps) {
  const frame = useRef<HTMLIFrameElement>(null);
  useImperativeHandle(ref, () => ({
    post: (message) => frame.current?.contentWindow?.postMessage(message, new URL(url, location.href).origin),
    reload: () => frame.current?.setAttribute('src', url),
  }));
  useEffect(() => {
    const pass = (event: MessageEvent) => {
      if (event.data && event.source === frame.current?.contentWindow) onMessage(event.data, event.origin);
    };
    window.addEventListener('message', pass);
    return () => window.removeEventListener('message', pass);
  }, [onMessage]);
  return (
    <View style={[styles.page, style]}>
      <iframe ref={frame} src={url} style={{ border: 0, width: '100%', height: '100%' }} title="page" />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
