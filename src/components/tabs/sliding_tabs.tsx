/*
 * Draws two equal halves in a rounded bar and highlights the one that the parent names as active.
 * Pressing the other half reports its index, and the highlight moves once the parent passes it
 * back. There is no state or animation here.
 */
import { memo } from 'react';
import {
  type StyleProp,
  StyleSheet,
  type TextStyle,
  TouchableOpacity,
  View,
  type ViewStyle,
} from 'react-native';
import { COLORS, FONTS, labelOn, SIZES, TEXT } from '@/config/theme';
import { platformOS } from '@/platform/os';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import type { AnyText } from '@/translations';
import { BaseText } from '../text/base_text';

type Props = {
  titles: readonly [AnyText, AnyText];
  /**
   * With a value other than 0 or 1, neither half is highlighted.
   */
  activeTabIndex: number;
  setActiveTabIndex: (index: number) => void;
  /**
   * This half ignores presses and is dimmed, even if it is the active one.
   */
  disabledIndex?: number;
  /** Style of both the bar and the frame around it. */
  style?: StyleProp<ViewStyle>;
  /**
   * Applied after the default highlight, so a background set here hides it unless `activeTabStyle`
   * sets another.
   */
  tabStyle?: StyleProp<ViewStyle>;
  activeTabStyle?: StyleProp<ViewStyle>;
  /**
   * Reaches only the inactive title; the active one takes `activeTitleStyle` instead.
   */
  titleStyle?: StyleProp<TextStyle>;
  activeTitleStyle?: StyleProp<TextStyle>;
};

/** Bar with two tabs, one of which is active. */
export const SlidingTabs = memo(function SlidingTabs({
  titles,
  activeTabIndex,
  setActiveTabIndex,
  disabledIndex,
  style,
  tabStyle,
  activeTabStyle,
  titleStyle,
  activeTitleStyle,
}: Props) {
  // The style may be a nested array, so it is flattened before its background is read. Only a
  // background from `activeTabStyle` counts here, not the default highlight or one from
  // `tabStyle`. `activeTitleStyle` can still override the resulting colour.
  const activeInk = labelOn(StyleSheet.flatten(activeTabStyle)?.backgroundColor);
  const half = (index: 0 | 1) => {
    const isActive = index === activeTabIndex;
    const isDisabled = index === disabledIndex;
    return (
      <TouchableOpacity
        accessibilityRole="tab"
        aria-selected={isActive}
        activeOpacity={0.7}
        disabled={isDisabled}
        hitSlop={TOUCH_HEIGHT}
        onPress={() => isActive || setActiveTabIndex(index)}
        style={[
          styles.half,
          isActive && styles.active,
          tabStyle,
          isDisabled && styles.disabled,
          isActive && activeTabStyle,
        ]}
      >
        <BaseText
          textKey={titles[index]}
          style={[styles.title, isActive ? [{ color: activeInk }, activeTitleStyle] : titleStyle]}
        />
      </TouchableOpacity>
    );
  };

  // Since both views get `style`, a padding or margin in it takes effect twice.
  return (
    <View style={[styles.frame, style]}>
      <View accessibilityRole="tablist" style={[styles.bar, style]}>
        {half(0)}
        {half(1)}
      </View>
    </View>
  );
});

const TOUCH_HEIGHT = { top: 8, bottom: 8 };

/**
 * Before scaling, the bar is 40 high and a half 34, which leaves 3 above and below, the same as
 * the side margin. Each radius is half the height, so the ends are round.
 */
const styles = StyleSheet.create({
  frame: { width: SIZES.WIDTH, paddingHorizontal: scaleWidth(10) },
  bar: {
    flexGrow: 1,
    flexDirection: 'row',
    alignItems: 'center',
    width: '100%',
    height: scaleHeight(40),
    borderRadius: scaleHeight(20),
    backgroundColor: COLORS.BIG_STONE,
    shadowColor: platformOS.isIOS ? COLORS.WILD_BLUE_YONDER : COLORS.WILD_BLUE_YONDER_05,
    shadowOffset: { width: 0, height: 2 },
    shadowOpacity: 0.15,
    shadowRadius: 12.46,
    elevation: 5,
  },
  half: {
    flex: 0.5,
    height: scaleHeight(34),
    marginHorizontal: scaleHeight(3),
    borderRadius: scaleHeight(17),
    alignItems: 'center',
    justifyContent: 'center',
  },
  active: { backgroundColor: COLORS.LYNCH },
  disabled: { opacity: 0.3 },
  title: {
    ...TEXT.body,
    fontFamily: FONTS.MEDIUM,
    color: COLORS.WHITE,
  },
});
