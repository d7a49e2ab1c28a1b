import { type ReactNode, useEffect, useRef } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { SIZES } from '@/config/theme';
import { platformOS } from '@/platform/os';

type Props = { active: number; pages: readonly ReactNode[] };

/** One page for each tab: on iPhones they slide past, and keep where they were scrolled to. */
export function TabPages({ active, pages }: Props) {
  const strip = useRef<ScrollView>(null);
  useEffect(() => strip.current?.scrollTo({ x: active * SIZES.WIDTH }), [active]);
  if (platformOS.isAndroid) return <View style={styles.page}>{pages[active]}</View>;
  const draw = (page: ReactNode, index: number) => (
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
    <ScrollView ref={strip} horizontal scrollEnabled={false} showsHorizontalScrollIndicator={false}>
      {pages.map(draw)}
    </ScrollView>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, width: SIZES.WIDTH } });
