/*
 * Draws the status at the right of a stake card's head: a coloured dot, a label and three dots
 * that hint at the menu. If both flags are set, `isDeactivating` decides the text and colours.
 */
import { StyleSheet, View } from 'react-native';
import { Icons } from '@/components/icons/icons';
import { BaseText } from '@/components/text/base_text';
import { COLORS, INK, TEXT } from '@/config/theme';
import { scaleHeight, scaleWidth } from '@/platform/scale';

type Props = { isRunning: boolean; isDeactivating: boolean };

/** Shows whether a stake is active or ending. Renders nothing while the exchange processes a request for the stake. */
export function SubscriptionStatus({ isRunning, isDeactivating }: Props) {
  // A failed stake that isn't ending gets no status either, since `Subscription` passes
  // `isRunning` as false for it.
  if (!isRunning && !isDeactivating) return null;
  return (
    <View style={styles.status}>
      <View style={[styles.dot, isDeactivating && styles.ending]} />
      <BaseText
        textKey={isDeactivating ? 'wallet:staking.deactivating' : 'wallet:staking.active'}
        style={[styles.text, isDeactivating && styles.endingText]}
      />
      <Icons
        type="entypo"
        name="dots-three-vertical"
        size={16}
        color={COLORS.WATERLOO}
        style={isDeactivating && styles.dimmed}
      />
    </View>
  );
}

/**
 * Both sides of the dot use `scaleHeight`, so it stays a circle: 6 by 6 with a radius of 3. The
 * ending styles come later in their arrays and so override the colours.
 */
const styles = StyleSheet.create({
  status: { flexDirection: 'row', alignItems: 'center', gap: scaleWidth(6) },
  dot: {
    width: scaleHeight(6),
    height: scaleHeight(6),
    borderRadius: scaleHeight(3),
    backgroundColor: COLORS.TRADEWIND,
  },
  ending: { backgroundColor: COLORS.TREE_POPPY },
  text: { ...TEXT.caption, color: INK.rise },
  endingText: { color: INK.warning },
  dimmed: { opacity: 0.6 },
});
