/*
 * Draws a switch whose thumb slides between two ends. A press only reports the opposite of
 * `value`; the parent must pass the new `value` back, which then starts the animation. The shared
 * position `x` drives both the thumb and the colour of the track, so they move together.
 */
import { useEffect } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import Animated, {
  interpolateColor,
  useAnimatedStyle,
  useSharedValue,
  withSpring,
} from 'react-native-reanimated';
import { COLORS, HIT_SLOP } from '@/config/theme';
import { platformOS } from '@/platform/os';
import { scaleHeight } from '@/platform/scale';

type Props = {
  value: boolean;
  /** Receives the new value. The switch moves when `value` changes. */
  handleOnPress: (value: boolean) => void;
  /** Name of the switch that screen readers read out. */
  accessibilityLabel: string;
  disabled?: boolean;
};

/**
 * Equals the track's width less the thumb and the padding on both sides: 50 - 26 - 2 - 2 = 20
 * before scaling.
 */
const TRAVEL = scaleHeight(50) - scaleHeight(30);
/**
 * With this damping, the thumb swings slightly past its end before it rests, which
 * `overshootClamping: false` permits.
 */
const SPRING = { mass: 1, damping: 20, stiffness: 200, overshootClamping: false };

export function Switch({ value, handleOnPress, accessibilityLabel, disabled }: Props) {
  // Starts at the off position, so a switch that is on when it mounts slides there.
  const x = useSharedValue(0);
  useEffect(() => {
    x.set(withSpring(value ? TRAVEL : 0, SPRING));
  }, [value, x]);

  const track = useAnimatedStyle(() => ({
    backgroundColor: interpolateColor(x.get(), [0, TRAVEL + 1], [COLORS.CADET_BLUE, COLORS.PICTON_BLUE]),
  }));
  const thumb = useAnimatedStyle(() => ({ transform: [{ translateX: x.get() }] }));

  return (
    <Pressable
      accessibilityLabel={accessibilityLabel}
      accessibilityRole="switch"
      aria-checked={value}
      disabled={disabled}
      hitSlop={HIT_SLOP.REGULAR}
      onPress={() => handleOnPress(!value)}
    >
      <Animated.View style={[styles.track, track]}>
        <Animated.View style={[styles.thumb, thumb]} />
      </Animated.View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  track: {
    width: scaleHeight(50),
    height: scaleHeight(30),
    padding: scaleHeight(2),
    borderRadius: scaleHeight(15),
  },
  thumb: {
    width: scaleHeight(26),
    height: scaleHeight(26),
    borderRadius: scaleHeight(13),
    backgroundColor: COLORS.WHITE,
    ...(platformOS.isAndroid
      ? { elevation: 4 }
      : {
          shadowColor: COLORS.BLACK,
          shadowOffset: { width: 0, height: 2 },
          shadowOpacity: 0.23,
          shadowRadius: 2.62,
        }),
  },
});
