import { type PropsWithChildren, useState } from 'react';
import { StyleSheet } from 'react-native';
import Animated, {
  Extrapolation,
  interpolate,
  type SharedValue,
  useAnimatedReaction,
  useAnimatedStyle,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { FadingBackground } from '@/components/overlays/fading_background';
import { platformOS } from '@/platform/os';
import { aboveSystemBar } from '@/platform/safe_area';
import { scaleHeight } from '@/platform/scale';
import { BUTTON_HEIGHT, SHEET_STOPS } from './screen_layout';

/** Distance by which the trading sheet must be raised before the footer has disappeared completely. */
const HIDE_DISTANCE = 50;
const BOTTOM_MARGIN = aboveSystemBar(scaleHeight(20));

/** Footer that floats over the page and disappears while the user raises the trading sheet. */
export function FloatingFooter({ position, children }: PropsWithChildren<{ position: SharedValue<number> }>) {
  const [isHidden, setHidden] = useState(false);
  useAnimatedReaction(
    () => SHEET_STOPS[0] - position.get() > HIDE_DISTANCE,
    (now, before) => {
      if (before !== null && now !== before) scheduleOnRN(setHidden, now);
    },
  );
  const place = useAnimatedStyle(() => {
    const progress = interpolate(
      SHEET_STOPS[0] - position.get(),
      [0, HIDE_DISTANCE],
      [0, 1],
      Extrapolation.CLAMP,
    );
    return platformOS.isAndroid ? { transform: [{ translateY: 200 * progress }] } : { opacity: 1 - progress };
  });
  if (isHidden) return null;
  return (
    <Animated.View pointerEvents="box-none" style={[styles.foot, place]}>
      <FadingBackground isDark height={BOTTOM_MARGIN + BUTTON_HEIGHT} />
      {children}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  foot: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    paddingBottom: BOTTOM_MARGIN,
    alignItems: 'center',
  },
});
