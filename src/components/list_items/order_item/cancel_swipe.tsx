/*
 * Wraps a card in a swipeable row with a cancel button behind its right edge. One shared value,
 * `corner`, drives the card's radius: opening moves it to 0, and closing or cancelling moves it
 * back to 1.
 */
import { type PropsWithChildren, useRef } from 'react';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import Swipeable, { type SwipeableMethods } from 'react-native-gesture-handler/ReanimatedSwipeable';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { COLORS, TEXT } from '@/config/theme';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import { BaseText } from '../../text/base_text';

const RADIUS = scaleHeight(12);
/**
 * Duration of the change between round and square corners, in milliseconds.
 */
const CORNERS_MS = 500;

/**
 * Card that reveals a cancel button when the user swipes it to the left. Its corners then become square to connect with
 * the button.
 */
export function CancelSwipe({ onCancel, children }: PropsWithChildren<{ onCancel?: () => void }>) {
  const row = useRef<SwipeableMethods>(null);
  // Share of the full radius, from 0 for square to 1 for round. Halfway, at 0.5, the radius is
  // half of `RADIUS`.
  const corner = useSharedValue(1);
  const animateCorners = (to: number) => corner.set(withTiming(to, { duration: CORNERS_MS }));
  const card = useAnimatedStyle(() => ({ borderRadius: corner.get() * RADIUS }));

  // Closes the row and rounds its corners before it tells the caller, so the card is already
  // returning to its resting state if the order stays in the list.
  const cancel = () => {
    row.current?.close();
    animateCorners(1);
    onCancel?.();
  };
  const button = () => (
    <View style={styles.place}>
      <TouchableOpacity accessibilityRole="button" activeOpacity={0.9} onPress={cancel} style={styles.button}>
        <BaseText capitalize textKey="common:cancel" style={styles.text} />
      </TouchableOpacity>
    </View>
  );
  return (
    <Swipeable
      ref={row}
      onSwipeableWillClose={() => animateCorners(1)}
      onSwipeableWillOpen={() => animateCorners(0)}
      renderRightActions={button}
    >
      <Animated.View style={[styles.card, card]}>{children}</Animated.View>
    </Swipeable>
  );
}

/**
 * The card has a side margin, so `place` moves left by the same 16 to make the button touch the
 * card. If 16 scales to 16, `place` is 100 wide: 84 for the button and 16 left free at the right.
 * Change the three values together.
 */
const styles = StyleSheet.create({
  card: { overflow: 'hidden', marginHorizontal: scaleWidth(16) },
  place: { width: 84 + scaleWidth(16), left: -scaleWidth(16) },
  button: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    width: 84,
    borderTopRightRadius: RADIUS,
    borderBottomRightRadius: RADIUS,
    backgroundColor: COLORS.FROLY,
  },
  text: TEXT.label,
});
