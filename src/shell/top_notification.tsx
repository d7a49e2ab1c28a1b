/*
 * Draws the current entry of the store's `topNotifications` as a coloured card, which can be
 * tapped if it has a callback. `useBanner` supplies the message, its position and its timing, and
 * a tap ends the message early by advancing the same queue. The order of steps in the tap handler
 * matters, because a callback may itself set a new notification.
 */
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { Icons } from '@/components/icons/icons';
import { AnnouncedText } from '@/components/text/announced_text';
import { COLORS, SIZES, TEXT } from '@/config/theme';
import { tapLightly } from '@/platform/haptics';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import { useStores } from '@/stores/context';
import { NotificationType } from '@/stores/notification';
import { useBanner } from './use_banner';

/** Notification at the top of the screen. If it has a callback, a tap runs it. */
export function TopNotification() {
  const { utilsStore } = useStores();
  // The 2.7 seconds start when the card has stopped moving, so the spring's duration doesn't
  // shorten the reading time.
  const { message, announcementKey, top } = useBanner({
    messages: utilsStore.topNotifications,
    onShow: tapLightly,
    restAt: 0,
    spring: { damping: 18, mass: 1, stiffness: 100 },
    stayMs: 2700,
    staysFromRest: true,
  });
  const place = useAnimatedStyle(() => ({ transform: [{ translateY: top.get() }] }));
  if (!message) return null;

  const { type, messageKey, callback } = message;
  // Types other than `successful` get the red card and the cross.
  const isGood = type === NotificationType.successful;
  const press = () => {
    // Ignores a tap on a card that the store has already replaced, such as the second of a double
    // tap. The comparison is by identity, so the store has to hand out the same object that it
    // gave to the banner.
    if (utilsStore.topNotification !== message) return;
    // Comes before the callback. If the callback of "Placed" sets "Edited", the reverse order
    // would advance past "Edited" instead of "Placed".
    utilsStore.topNotifications.showNext();
    callback?.();
  };
  return (
    <Animated.View style={[styles.place, place]}>
      <TouchableOpacity
        accessibilityRole={callback && 'button'}
        activeOpacity={0.8}
        disabled={!callback}
        onPress={press}
        style={[styles.card, isGood && styles.good]}
      >
        <View style={styles.badge}>
          <Icons
            type="feather"
            name={isGood ? 'check' : 'x'}
            size={18}
            color={isGood ? COLORS.DOWNY : COLORS.FROLY}
          />
        </View>
        <AnnouncedText key={announcementKey} textKey={messageKey} style={styles.text} />
        {callback ? <Icons name="arrow_back" size={14} color={COLORS.HAITI} style={styles.arrow} /> : null}
      </TouchableOpacity>
    </Animated.View>
  );
}

/**
 * `place` fixes the resting position below the header offset, so `restAt: 0` means no shift from
 * there. The arrow icon points back and is turned by 180 degrees to point forward.
 */
const styles = StyleSheet.create({
  place: { position: 'absolute', top: SIZES.HEADER_TOP, alignSelf: 'center' },
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    width: SIZES.WIDTH - scaleWidth(40),
    minHeight: scaleHeight(70),
    paddingHorizontal: scaleWidth(16),
    paddingVertical: scaleHeight(10),
    borderRadius: scaleHeight(12),
    backgroundColor: COLORS.FROLY,
  },
  good: { backgroundColor: COLORS.TRADEWIND },
  badge: {
    alignItems: 'center',
    justifyContent: 'center',
    width: scaleHeight(30),
    height: scaleHeight(30),
    borderRadius: scaleHeight(15),
    marginRight: scaleWidth(12),
    backgroundColor: COLORS.WHITE,
  },
  text: { ...TEXT.row, flex: 1 },
  arrow: { marginLeft: scaleWidth(12), transform: [{ rotate: '180deg' }] },
});
