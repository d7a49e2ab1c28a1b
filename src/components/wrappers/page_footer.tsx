import type { PropsWithChildren } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { useReanimatedKeyboardAnimation } from 'react-native-keyboard-controller';
import Animated, { interpolate, useAnimatedStyle } from 'react-native-reanimated';
import { SIZES } from '@/config/theme';
import { scaleHeight, scaleWidth } from '@/platform/scale';

type Props = PropsWithChildren<{
  /** Space below the buttons, in points. */
  bottomSpace?: number;
  style?: StyleProp<ViewStyle>;
}>;

/** Keeps the buttons of a page visible below its scrolling content. */
export function PageFooter({ bottomSpace = SIZES.PAGE_FOOT, style, children }: Props) {
  const { progress } = useReanimatedKeyboardAnimation();
  // An open keyboard covers the system's navigation bar, so the buttons need less space below them.
  const room = useAnimatedStyle(() => ({
    paddingBottom: interpolate(progress.get(), [0, 1], [bottomSpace, Math.min(bottomSpace, ABOVE_KEYBOARD)]),
  }));
  return <Animated.View style={[styles.footer, room, style]}>{children}</Animated.View>;
}

const ABOVE_KEYBOARD = scaleHeight(16);

const styles = StyleSheet.create({
  footer: { gap: scaleHeight(12), paddingTop: scaleHeight(8), paddingHorizontal: scaleWidth(20) },
});
