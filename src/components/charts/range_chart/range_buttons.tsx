import { StyleSheet, TouchableOpacity, View } from 'react-native';
import Animated, { useAnimatedStyle, withTiming } from 'react-native-reanimated';
import { COLORS, FONTS, INK, INK_ON_DARK } from '@/config/theme';
import { scaleFont, scaleHeight } from '@/platform/scale';
import { BaseText } from '../../text/base_text';

type Props = {
  /** Labels of the buttons, shown without translation. */
  labels: readonly string[];
  width: number;
  selected: number;
  isDisabled: (index: number) => boolean;
  onSelect: (index: number) => void;
  isDark?: boolean;
};

/** Shows one button for each time range. A highlight slides to the selected one. */
export function RangeButtons({ labels, width, selected, isDisabled, onSelect, isDark }: Props) {
  const each = { width: width / labels.length };
  const highlight = useAnimatedStyle(() => ({
    transform: [{ translateX: withTiming(each.width * selected) }],
  }));
  return (
    <View accessibilityRole="tablist" style={[styles.row, { width }]}>
      <Animated.View style={[styles.highlight, each, highlight]} />
      {labels.map((label, index) => (
        <TouchableOpacity
          key={label}
          accessibilityLabel={label}
          accessibilityRole="tab"
          aria-selected={index === selected}
          activeOpacity={0.8}
          disabled={isDisabled(index)}
          hitSlop={TOUCH_HEIGHT}
          onPress={() => onSelect(index)}
          style={[styles.button, each, isDisabled(index) && styles.disabled]}
        >
          <BaseText style={[styles.label, isDark && styles.dark, index === selected && styles.selected]}>
            {label}
          </BaseText>
        </TouchableOpacity>
      ))}
    </View>
  );
}

const TOUCH_HEIGHT = { top: 10, bottom: 10 };
const HEIGHT = scaleHeight(26);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignSelf: 'center' },
  button: { height: HEIGHT, alignItems: 'center', justifyContent: 'center' },
  disabled: { opacity: 0.5 },
  highlight: {
    position: 'absolute',
    height: HEIGHT,
    borderRadius: scaleHeight(6),
    backgroundColor: COLORS.RHINO,
  },
  label: {
    color: INK.quiet,
    fontFamily: FONTS.SEMI,
    fontSize: scaleFont(11),
    lineHeight: scaleFont(13),
  },
  dark: { color: INK_ON_DARK.quiet },
  selected: { color: COLORS.WHITE },
});
