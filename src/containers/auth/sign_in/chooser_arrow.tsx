import { StyleSheet } from 'react-native';
import Animated, { useAnimatedStyle, withTiming } from 'react-native-reanimated';
import { Icons } from '@/components/icons/icons';
import { COLORS } from '@/config/theme';
import { scaleWidth } from '@/platform/scale';

/** Arrow in a field that opens a list. Points up while the list is open. */
export function ChooserArrow({ isUp }: { isUp: boolean }) {
  const turn = useAnimatedStyle(() => ({ transform: [{ rotate: withTiming(isUp ? '180deg' : '0deg') }] }));
  return (
    <Animated.View style={[styles.arrow, turn]}>
      <Icons name="simple_arrow_down" size={16} color={COLORS.CADET_BLUE} />
    </Animated.View>
  );
}

const styles = StyleSheet.create({ arrow: { position: 'absolute', right: scaleWidth(4) } });
