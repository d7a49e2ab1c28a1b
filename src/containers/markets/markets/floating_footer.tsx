import { observer } from 'mobx-react-lite';
import { StyleSheet } from 'react-native';
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { COLORS } from '@/config/theme';
import { INSETS } from '@/platform/safe_area';
import { scaleHeight } from '@/platform/scale';
import { useStores } from '@/stores/context';
import { VerificationFooter } from '../verification_footer';

/**
 * Shows what prevents the user from trading, if anything. Moves off the screen while the user scrolls the market list.
 */
export const FloatingFooter = observer(({ offset }: { offset: SharedValue<number> }) => {
  const sink = useAnimatedStyle(() => ({ transform: [{ translateY: Math.max(0, offset.get()) }] }));
  return (
    <Animated.View pointerEvents="box-none" style={[styles.place, sink]}>
      <VerificationFooter userData={useStores().userStore.userData} />
    </Animated.View>
  );
});

const styles = StyleSheet.create({
  place: {
    position: 'absolute',
    bottom: INSETS.bottom + scaleHeight(20),
    alignSelf: 'center',
    borderRadius: scaleHeight(12),
    shadowColor: COLORS.RHINO,
    shadowOffset: { width: 0, height: 6 },
    shadowOpacity: 0.16,
    shadowRadius: 18,
  },
});
