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
  /** Scroll position of the list below the title. */
  offset: SharedValue<number>;
}>;

const SIDE = scaleWidth(20);
const LIFT = scaleHeight(isNotchDevice ? 6 : 9);
const SCROLL_RANGE = [20, SIZES.HEIGHT / 5];

/** Large page title that shrinks and moves to the centre while the user scrolls. Shows its children on the right. */
export function MovingTitle({ text, offset, children }: Props) {
  const width = useSharedValue(0);
  const move = useAnimatedStyle(() => {
    const progress = interpolate(offset.get(), SCROLL_RANGE, [0, 1], Extrapolation.CLAMP);
    const toMiddle = (SIZES.WIDTH - 2 * SIDE - width.get()) / 2;
    return {
      transform: [
        { translateX: progress * toMiddle },
        { translateY: -progress * LIFT },
        { scale: 1 - progress * 0.3 },
      ],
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
