import { type ReactNode, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { SIZES } from '@/config/theme';
import { platformOS } from '@/platform/os';

type Props = { active: number; pages: readonly ReactNode[] };

/**
 * Shows the page of the active tab. On iPhones, the pages of all tabs stay rendered and slide sideways, so each page
 * keeps its scroll position.
 */
export function TabPages({ active, pages }: Props) {
  // Move the pages with an animated style. A scroll view would lose its position while a different screen is open.
  const shift = useSharedValue(-active * SIZES.WIDTH);
  useEffect(() => shift.set(withTiming(-active * SIZES.WIDTH)), [active, shift]);
  const shifted = useAnimatedStyle(() => ({ transform: [{ translateX: shift.get() }] }));
  if (platformOS.isAndroid) return <View style={styles.page}>{pages[active]}</View>;
  const renderPage = (page: ReactNode, index: number) => (
    <View
      key={index}
      aria-hidden={index !== active}
      pointerEvents={index === active ? 'auto' : 'none'}
      style={styles.page}
    >
      {page}
    </View>
  );
  return (
    <View style={styles.window}>
      <Animated.View style={[styles.strip, shifted]}>{pages.map(renderPage)}</Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  window: { flex: 1, overflow: 'hidden' },
  strip: { flex: 1, flexDirection: 'row' },
  page: { flexGrow: 1, flexShrink: 0, width: SIZES.WIDTH },
});
