import type { PropsWithChildren } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { useReanimatedKeyboardAnimation } from 'react-native-keyboard-controller';
import Animated, { interpolate, useAnimatedStyle } from 'react-native-reanimated';
import { SIZES } from '@/config/theme';
import { scaleHeight, scaleWidth } from '@/platform/scale';

type Props = PropsWithChildren<{
  /** What it leaves free below its buttons. */
  foot?: number;
  style?: StyleProp<ViewStyle>;
}>;

/** Keeps a page's buttons in sight, below what is scrolled. */
export function PageFooter({ foot = SIZES.PAGE_FOOT, style, children }: Props) {
  const { progress } = useReanimatedKeyboardAnimation();
  // a keyboard covers the system's bar
  const room = useAnimatedStyle(() => ({
    paddingBottom: interpolate(progress.get(), [0, 1], [foot, Math.min(foot, ABOVE_KEYBOARD)]),
  }));
  return <Animated.View style={[styles.footer, room, style]}>{children}</Animated.View>;
}

const ABOVE_KEYBOARD = scaleHeight(16);

const styles = StyleSheet.create({
  footer: { gap: scaleHeight(12), paddingTop: scaleHeight(8), paddingHorizontal: scaleWidth(20) },
});
