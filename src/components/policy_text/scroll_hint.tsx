import { LinearGradient } from 'expo-linear-gradient';
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withDelay, withTiming } from 'react-native-reanimated';
import { Icons } from '@/components/icons/icons';
import { BaseText } from '@/components/text/base_text';
import { COLORS, FONTS, INK } from '@/config/theme';
import { aboveSystemBar } from '@/platform/safe_area';
import { scaleHeight } from '@/platform/scale';
import { FOOT_HEIGHT } from './policy_text';

const STAY_MS = 3000;
const FADE_MS = 2000;
/** Height of the part in which the document fades out. Below it, the band is white. */
const FADE_HEIGHT = scaleHeight(67);

/**
 * Covers the lower end of a document with a white gradient. For the first few seconds, also shows a hint that the user
 * can scroll down.
 */
export function ScrollHint() {
  const opacity = useSharedValue(1);
  useEffect(() => {
    opacity.set(withDelay(STAY_MS, withTiming(0, { duration: FADE_MS })));
  }, [opacity]);
  const fade = useAnimatedStyle(() => ({ opacity: opacity.get() }));
  return (
    <LinearGradient
      colors={[COLORS.WHITE_0, COLORS.WHITE]}
      locations={[0, FADE_HEIGHT / FOOT_HEIGHT]}
      pointerEvents="none"
      style={styles.place}
    >
      <Animated.View style={[styles.hint, fade]}>
        <BaseText textKey="start_privacy:scroll_bottom" style={styles.text} />
        <Icons type="fontAwesome" name="angle-double-down" size={20} color={COLORS.PICTON_BLUE} />
      </Animated.View>
    </LinearGradient>
  );
}

const styles = StyleSheet.create({
  place: {
    position: 'absolute',
    bottom: 0,
    left: 0,
    right: 0,
    height: FOOT_HEIGHT,
    justifyContent: 'flex-end',
  },
  hint: { alignItems: 'center', gap: scaleHeight(4), paddingBottom: aboveSystemBar(scaleHeight(40)) },
  text: { color: INK.link, fontFamily: FONTS.MEDIUM },
});
