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
import { BUTTON_HEIGHT, SHEET_STOPS } from './screen_places';

/** The sheet has been raised by so much when the foot has gone. */
const WAY = 50;
const FREE = aboveSystemBar(scaleHeight(20));

/** Floats over the foot of the page, and makes room for the sheet as soon as that is raised. */
export function FloatingFoot({ position, children }: PropsWithChildren<{ position: SharedValue<number> }>) {
  const [isGone, setGone] = useState(false);
  useAnimatedReaction(
    () => SHEET_STOPS[0] - position.get() > WAY,
    (now, before) => {
      if (before !== null && now !== before) scheduleOnRN(setGone, now);
    },
  );
  const place = useAnimatedStyle(() => {
    const part = interpolate(SHEET_STOPS[0] - position.get(), [0, WAY], [0, 1], Extrapolation.CLAMP);
    return platformOS.isAndroid ? { transform: [{ translateY: 200 * part }] } : { opacity: 1 - part };
  });
  if (isGone) return null;
  return (
    <Animated.View pointerEvents="box-none" style={[styles.foot, place]}>
      <FadingBackground isDark height={FREE + BUTTON_HEIGHT} />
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
    paddingBottom: FREE,
    alignItems: 'center',
  },
});
