/*
 * Draws a row of tabs above one thin line and leaves the choice of the active tab to the parent. A
 * press only reports an index; the highlight moves once the parent passes that index back. Because
 * the component is memoized, arrays, styles or callbacks that the parent creates anew make it
 * render again.
 */
import { memo, type ReactElement } from 'react';
import {
  type StyleProp,
  StyleSheet,
  type TextStyle,
  TouchableOpacity,
  View,
  type ViewStyle,
} from 'react-native';
import { COLORS, FONTS, INK, INK_ON_DARK, SIZES, TEXT } from '@/config/theme';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import type { AnyText } from '@/translations';
import { BaseText } from '../text/base_text';

type Props = {
  /** Titles of the tabs. A tab with an empty title is hidden, but the other tabs keep their indices. */
  tabs: readonly (AnyText | ReactElement)[];
  /**
   * If left out, no tab is active.
   */
  activeTabIndex?: number;
  /** Called for each press, even on the active tab. */
  setActiveTab: (index: number) => void;
  /**
   * Changes the line and the text titles. A title given as an element has to adapt its own
   * colours.
   */
  darkMode?: boolean;
  /**
   * Blocks presses on all tabs at once, without changing their look.
   */
  disabled?: boolean;
  /** Elements below the titles, one for each tab. */
  tabContentElements?: readonly ReactElement[];
  /** True to hide the line below all tabs. The active tab keeps its own line. */
  withoutUnderline?: boolean;
  tabStyle?: StyleProp<ViewStyle>;
  /**
   * Applies to the active tab's bar, not to the line below all tabs.
   */
  tabLineStyle?: StyleProp<ViewStyle>;
  /**
   * Comes last in the list of title styles, so it also overrides the active and dark colours.
   * Titles given as elements don't receive it.
   */
  tabTitleStyle?: StyleProp<TextStyle>;
  tabsWrapperStyle?: StyleProp<ViewStyle>;
};

export const BaseTopTabs = memo(function BaseTopTabs({
  tabs,
  activeTabIndex,
  setActiveTab,
  darkMode,
  disabled,
  tabContentElements,
  withoutUnderline,
  tabStyle,
  tabLineStyle,
  tabTitleStyle,
  tabsWrapperStyle,
}: Props) {
  // `index` counts hidden tabs too. With the titles A, empty and C, pressing C reports 2 and shows
  // the content element at 2.
  const tab = (title: AnyText | ReactElement, index: number) => {
    const isActive = index === activeTabIndex;
    return (
      <TouchableOpacity
        key={index}
        accessibilityRole="tab"
        aria-selected={isActive}
        activeOpacity={0.8}
        disabled={disabled}
        hitSlop={TOUCH_HEIGHT}
        onPress={() => setActiveTab(index)}
        style={[styles.tab, tabStyle]}
      >
        {typeof title === 'string' ? (
          <BaseText
            textKey={title}
            style={[
              styles.title,
              darkMode && styles.darkTitle,
              isActive && styles.activeTitle,
              isActive && darkMode && styles.activeDarkTitle,
              tabTitleStyle,
            ]}
          />
        ) : (
          title
        )}
        {tabContentElements?.[index]}
        {isActive ? <View style={[styles.bar, tabLineStyle]} /> : null}
      </TouchableOpacity>
    );
  };

  // The line comes before the tabs so that the active tab's bar is painted over it.
  return (
    <View accessibilityRole="tablist" style={[styles.row, tabsWrapperStyle]}>
      {withoutUnderline ? null : <View style={[styles.line, darkMode && styles.darkLine]} />}
      {tabs.map((title, index) => (title === '' ? null : tab(title, index)))}
    </View>
  );
});

/**
 * Extends the touch area only up and down, so neighbouring tabs don't compete for a press.
 */
const TOUCH_HEIGHT = { top: 2, bottom: 2 };

/**
 * The row's padding equals a tab's side margin, so the space at the screen's edge, 6 + 6 before
 * scaling, matches the gap between two tabs.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', width: SIZES.WIDTH, paddingHorizontal: scaleWidth(6) },
  line: {
    position: 'absolute',
    bottom: 0,
    left: 0,
    width: SIZES.WIDTH,
    height: 0.5,
    backgroundColor: COLORS.MYSTIC,
  },
  darkLine: { opacity: 0.1 },
  tab: {
    height: scaleHeight(50),
    marginHorizontal: scaleWidth(6),
    alignItems: 'center',
    justifyContent: 'center',
  },
  title: {
    ...TEXT.body,
    marginTop: scaleHeight(3),
    paddingHorizontal: scaleWidth(8),
    color: INK.quiet,
  },
  darkTitle: { color: INK_ON_DARK.quiet },
  activeTitle: { color: COLORS.RHINO, fontFamily: FONTS.MEDIUM },
  activeDarkTitle: { color: COLORS.WHITE },
  bar: {
    position: 'absolute',
    bottom: 0,
    width: '100%',
    height: scaleHeight(2),
    borderRadius: scaleHeight(1),
    backgroundColor: COLORS.PICTON_BLUE,
    shadowColor: COLORS.PICTON_BLUE,
    shadowOffset: { width: 0, height: 2 },
    shadowOpacity: 0.25,
    shadowRadius: 3.84,
    elevation: 5,
  },
});
