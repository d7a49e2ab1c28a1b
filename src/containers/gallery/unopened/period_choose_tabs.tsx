/*
 * Draws a centred row of tabs, one for each entry of a fixed list of periods. The component keeps
 * no selection of its own: it highlights the tab whose position equals activeTabIndex and reports
 * a press as a position through onPeriodChoose. The highlight therefore moves only when the parent
 * passes the new index back.
 */
import { memo } from 'react';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { BaseText } from '@/components/text/base_text';
import { COLORS, FONTS, INK, INK_ON_DARK, SIZES } from '@/config/theme';
import { scaleFont, scaleHeight, scaleWidth } from '@/platform/scale';
import type { TextKey } from '@/translations';

type Props = { activeTabIndex: number; onPeriodChoose: (index: number) => void; darkMode?: boolean };

/**
 * The order is part of the contract with the parent, which sees positions and not keys: index 2
 * means week. Inserting or moving an entry changes what a stored index stands for.
 */
const PERIODS: readonly TextKey[] = [
  'periods:hour',
  'periods:day',
  'periods:week',
  'periods:month',
  'periods:year',
];

/** Tabs for choosing the time range of a chart. Not used by any screen yet. */
export const PeriodChooseTabs = memo(function PeriodChooseTabs({
  activeTabIndex,
  onPeriodChoose,
  darkMode,
}: Props) {
  return (
    <View accessibilityRole="tablist" style={styles.row}>
      {PERIODS.map((period, index) => {
        // An index outside 0 to 4, such as -1, matches no tab and leaves all of them unselected.
        const isActive = index === activeTabIndex;
        return (
          <TouchableOpacity
            key={period}
            accessibilityRole="tab"
            aria-selected={isActive}
            activeOpacity={0.8}
            hitSlop={TOUCH_AREA}
            onPress={() => onPeriodChoose(index)}
            style={[
              styles.pill,
              darkMode && styles.dark,
              isActive && styles.active,
              isActive && darkMode && styles.activeDark,
            ]}
          >
            <BaseText
              textKey={period}
              style={[styles.title, darkMode && styles.darkTitle, isActive && styles.activeTitle]}
            />
          </TouchableOpacity>
        );
      })}
    </View>
  );
});

/**
 * At a scale of 1, neighbouring pills are 5 + 5 = 10 apart, so side areas of 5 meet without
 * overlapping.
 */
const TOUCH_AREA = { left: 5, right: 5, top: 10, bottom: 10 };

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    justifyContent: 'center',
    width: SIZES.WIDTH,
    paddingHorizontal: scaleWidth(15),
  },
  pill: {
    width: scaleWidth(48),
    height: scaleHeight(26),
    marginHorizontal: scaleWidth(5),
    borderRadius: scaleHeight(5),
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: COLORS.TITAN_WHITE,
  },
  active: { backgroundColor: COLORS.RHINO },
  dark: { backgroundColor: COLORS.BIG_STONE },
  activeDark: { backgroundColor: COLORS.FIORD_07 },
  title: {
    color: INK.quiet,
    fontFamily: FONTS.SEMI,
    fontSize: scaleFont(11),
    lineHeight: scaleFont(13),
  },
  darkTitle: { color: INK_ON_DARK.quiet },
  activeTitle: { color: COLORS.WHITE },
});
