import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { COLORS, FONTS } from '@/config/theme';
import { scaleHeight } from '@/platform/scale';
import { NumberText } from '../../text/number_text';

type Props = { text: SharedValue<string>; isActive: SharedValue<boolean>; style: StyleProp<ViewStyle> };

/**
 * Shows the value under the cursor while a finger touches the chart. `style` must set a fixed width, because the view
 * doesn't adapt its width when the text changes on the UI thread.
 */
export function Readout({ text, isActive, style }: Props) {
  const shown = useAnimatedStyle(() => ({ transform: [{ scale: isActive.get() ? 1 : 0 }] }));
  return (
    <Animated.View aria-hidden pointerEvents="none" style={[styles.box, style, shown]}>
      <NumberText animatedText={text} style={styles.text} />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  box: {
    position: 'absolute',
    height: scaleHeight(26),
    borderRadius: scaleHeight(13),
    justifyContent: 'center',
    backgroundColor: COLORS.RHINO,
  },
  text: { width: '100%', textAlign: 'center', color: COLORS.WHITE, fontFamily: FONTS.MEDIUM },
});
