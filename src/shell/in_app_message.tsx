/*
 * Draws the current entry of the store's `topMessages` as a card that slides in from above the
 * window. `useBanner` follows the queue, times the stay and moves on to the next message, while
 * this component turns its results into a view. The component needs no `observer`, because the
 * hook's React state triggers the renders.
 */
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { Icons } from '@/components/icons/icons';
import { AnnouncedText } from '@/components/text/announced_text';
import { COLORS, FONTS, SIZES, TEXT } from '@/config/theme';
import { belowStatusBar } from '@/platform/safe_area';
import { isNotchDevice, scaleHeight, scaleWidth } from '@/platform/scale';
import { useStores } from '@/stores/context';
import { useBanner } from './use_banner';

/** Banner at the top of the screen for short confirmations and errors. */
export function InAppMessage() {
  const { utilsStore } = useStores();
  // `staysFromRest` is left out, so the 3.5 seconds include the time the card takes to slide in.
  const { message, announcementKey, top } = useBanner({
    messages: utilsStore.topMessages,
    restAt: belowStatusBar(scaleHeight(isNotchDevice ? 50 : 35)),
    stayMs: 3500,
  });
  // Reads the shared value inside the animated style, so the card moves without a React render per
  // frame.
  const place = useAnimatedStyle(() => ({ transform: [{ translateY: top.get() }] }));
  // Must stay below the hooks, which React requires to run in the same order on each render.
  if (!message) return null;

  return (
    <Animated.View style={[styles.card, place]}>
      <View style={styles.badge}>
        <Icons name="logo" size={36} color={COLORS.HAVELOCK_BLUE} />
      </View>
      <AnnouncedText key={announcementKey} textKey={message} style={styles.text} />
    </Animated.View>
  );
}

/**
 * The card sits at `top: 0`, so `translateY` alone decides its height on the screen.
 */
const styles = StyleSheet.create({
  card: {
    position: 'absolute',
    top: 0,
    alignSelf: 'center',
    flexDirection: 'row',
    alignItems: 'center',
    width: SIZES.WIDTH - scaleWidth(32),
    padding: scaleHeight(12),
    borderRadius: scaleHeight(10),
    backgroundColor: COLORS.WHITE,
    shadowColor: COLORS.BLACK,
    shadowOffset: { width: 0, height: 3 },
    shadowOpacity: 0.2,
    shadowRadius: 6,
    elevation: 7,
  },
  badge: {
    alignItems: 'center',
    justifyContent: 'center',
    width: scaleHeight(44),
    height: scaleHeight(44),
    borderRadius: scaleHeight(22),
    marginRight: scaleWidth(12),
  },
  text: {
    ...TEXT.body,
    fontFamily: FONTS.MEDIUM,
    flex: 1,
    color: COLORS.HAITI,
  },
});
