import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  Extrapolation,
  interpolate,
  type SharedValue,
  useAnimatedStyle,
  useSharedValue,
} from 'react-native-reanimated';
import { BaseText } from '@/components/text/base_text';
import { COLORS, SIZES, TEXT } from '@/config/theme';
import { isNotchDevice, scaleHeight, scaleWidth } from '@/platform/scale';
import type { TextKey } from '@/translations';

type Props = PropsWithChildren<{
  text: TextKey;
  /** How far the list below has been scrolled. */
  offset: SharedValue<number>;
}>;

const SIDE = scaleWidth(20);
const LIFT = scaleHeight(isNotchDevice ? 6 : 9);
const MOVES_BETWEEN = [20, SIZES.HEIGHT / 5];

/** A large title that becomes a small one in the middle as the list scrolls. Children stand at the right. */
export function MovingTitle({ text, offset, children }: Props) {
  const width = useSharedValue(0);
  const move = useAnimatedStyle(() => {
    const part = interpolate(offset.get(), MOVES_BETWEEN, [0, 1], Extrapolation.CLAMP);
    const toMiddle = (SIZES.WIDTH - 2 * SIDE - width.get()) / 2;
    return {
      transform: [{ translateX: part * toMiddle }, { translateY: -part * LIFT }, { scale: 1 - part * 0.3 }],
    };
  });
  return (
    <View style={styles.bar}>
      <Animated.View onLayout={({ nativeEvent }) => width.set(nativeEvent.layout.width)} style={move}>
        <BaseText accessibilityRole="header" textKey={text} style={styles.title} />
      </Animated.View>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    height: SIZES.TOP_INSET + scaleHeight(64),
    paddingTop: SIZES.TOP_INSET + scaleHeight(8),
    paddingHorizontal: SIDE,
    backgroundColor: COLORS.WHITE_LILAC,
  },
  title: TEXT.heading,
});
