import { type PropsWithChildren, type Ref, useEffect, useImperativeHandle, useMemo, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import Animated, {
  type SharedValue,
  useAnimatedReaction,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { COLORS, SIZES } from '@/config/theme';
import { useLatest } from '@/listeners/use_latest';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import { touchGuard } from '@/platform/touch_guard';
import { i18n } from '@/translations';
import { SheetContext } from './sheet_list';
import { MOVE, useSheetDrag } from './use_sheet_drag';

export type SnapSheetHandle = { snapTo(stop: number): void };

type Props = PropsWithChildren<{
  /**
   * Distances from the top of the screen at which the sheet can rest, largest first. Pass the same array with each
   * render, because a new array replaces the drag gestures.
   */
  stops: readonly [lowest: number, ...higher: number[]];
  /** Index in `stops` of the position at which the sheet opens. */
  first?: number;
  /** Position of the sheet's top edge, updated during every movement. */
  position: SharedValue<number>;
  /** True to move the sheet in from below the screen when it appears. */
  slidesIn?: boolean;
  /**
   * True to turn off dragging by the bar at the top of the sheet. The user can still drag the rest of the sheet. The
   * wallet pages of national currencies use this.
   */
  isBarFixed?: boolean;
  style?: StyleProp<ViewStyle>;
  ref?: Ref<SnapSheetHandle>;
}>;

/**
 * Panel that covers the lower part of a screen. The user can drag the panel up and down. Lists inside it must be
 * `SheetList`s.
 */
export function SnapSheet({
  stops,
  first = 0,
  position,
  slidesIn,
  isBarFixed = false,
  style,
  ref,
  children,
}: Props) {
  const highest = Math.min(...stops);
  const scrolled = useSharedValue(0);
  const [isUp, setUp] = useState(false);
  const [rest, setRest] = useState(first);
  const gestures = useSheetDrag({ stops, position, scrolled, isUp });

  const snapTo = (stop: number) => position.set(withTiming(stops[stop] ?? stops[0], MOVE));
  useImperativeHandle(ref, () => ({ snapTo }));
  const step = (by: number) => {
    const next = stops.indexOf(position.get()) + by;
    if (stops[next] !== undefined) snapTo(next);
  };

  const open = useLatest(() => {
    if (slidesIn) position.set(SIZES.HEIGHT);
    touchGuard.protectNewContent(slidesIn ? MOVE.duration : 0);
    position.set(slidesIn ? withTiming(stops[first] ?? stops[0], MOVE) : (stops[first] ?? stops[0]));
  });
  useEffect(() => open(), []);

  useAnimatedReaction(
    () => position.get() <= highest,
    (now, before) => {
      if (now !== before) scheduleOnRN(setUp, now);
    },
  );
  useAnimatedReaction(
    () => stops.indexOf(position.get()),
    (now, before) => {
      if (now >= 0 && now !== before) scheduleOnRN(setRest, now);
    },
  );
  const place = useAnimatedStyle(() => ({ transform: [{ translateY: position.get() - highest }] }));
  const sheet = useMemo(() => ({ drag: gestures.content, scrolled, isUp }), [gestures, scrolled, isUp]);

  return (
    <Animated.View style={[styles.sheet, { top: highest }, style, place]}>
      <GestureDetector gesture={gestures.bar.enabled(!isBarFixed)}>
        <View
          accessible
          accessibilityActions={[{ name: 'increment' }, { name: 'decrement' }]}
          accessibilityLabel={i18n.t('spoken:sheet_height')}
          accessibilityRole="adjustable"
          aria-valuemin={0}
          aria-valuemax={stops.length - 1}
          aria-valuenow={rest}
          onAccessibilityAction={({ nativeEvent }) => step(nativeEvent.actionName === 'increment' ? 1 : -1)}
          style={styles.grip}
        >
          <View style={styles.bar} />
        </View>
      </GestureDetector>
      <GestureDetector gesture={gestures.content}>
        <View style={styles.content}>
          <SheetContext value={sheet}>{children}</SheetContext>
        </View>
      </GestureDetector>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  sheet: {
    position: 'absolute',
    bottom: 0,
    width: '100%',
    borderTopLeftRadius: scaleHeight(20),
    borderTopRightRadius: scaleHeight(20),
    backgroundColor: COLORS.PORT_GORE,
    overflow: 'hidden',
  },
  grip: { alignItems: 'center', justifyContent: 'center', height: scaleHeight(24) },
  bar: { width: scaleWidth(40), height: 4, borderRadius: 2, backgroundColor: COLORS.COMET },
  content: { flex: 1 },
});
