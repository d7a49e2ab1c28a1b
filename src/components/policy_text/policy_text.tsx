import { useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { COLORS, SIZES } from '@/config/theme';
import { Page } from '@/platform/page';
import { scaleHeight } from '@/platform/scale';

type Props = { html: string; onEnd: () => void };

const SCROLL_DELAY = 600;
const CSS = `* { font-size: 12px } body { margin: 8px 20px; font-family: system-ui, sans-serif; line-height: 1.5; color: ${COLORS.HAITI} }`;

/**
 * Shows a document, and calls `onEnd` when the end of the document is visible. If the document fits on the screen,
 * `onEnd` is called immediately.
 */
export function PolicyText({ html, onEnd }: Props) {
  const [canScroll, setCanScroll] = useState(false);
  const metrics = useRef({ content: 0, viewport: 0, offset: 0 });

  useEffect(() => {
    const timer = setTimeout(() => setCanScroll(true), SCROLL_DELAY);
    return () => clearTimeout(timer);
  }, []);

  const update = (change: Partial<typeof metrics.current>) => {
    const { content, viewport, offset } = Object.assign(metrics.current, change);
    if (content && viewport && offset + viewport >= content) onEnd();
  };

  return (
    <ScrollView
      bounces={false}
      onLayout={({ nativeEvent }) => update({ viewport: Math.ceil(nativeEvent.layout.height) })}
      onScroll={({ nativeEvent }) => update({ offset: Math.ceil(nativeEvent.contentOffset.y) })}
      scrollEnabled={canScroll}
      scrollEventThrottle={100}
      style={styles.scroll}
    >
      <Page css={CSS} html={html} onHeight={(content) => update({ content })} />
      <View style={styles.foot} />
    </ScrollView>
  );
}

/** Height of the band that covers the lower end of the document, behind the hint and the button. */
export const FOOT_HEIGHT = scaleHeight(150) + SIZES.NAVIGATION_BAR;

const styles = StyleSheet.create({ scroll: { flex: 1 }, foot: { height: FOOT_HEIGHT } });
