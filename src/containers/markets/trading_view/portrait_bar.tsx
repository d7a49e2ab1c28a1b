import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import Animated, { FadeIn, FadeInUp, FadeOut, FadeOutUp } from 'react-native-reanimated';
import { IconButton } from '@/components/buttons/icon_button';
import { Icons } from '@/components/icons/icons';
import { COLORS, INK_ON_DARK } from '@/config/theme';
import { scaleWidth } from '@/platform/scale';
import { i18n } from '@/translations';
import { type ChartInterval, MAIN_CHART_INTERVALS, MORE_CHART_INTERVALS } from './chart_intervals';
import { IntervalButton } from './interval_button';
import type { ChartControls } from './use_chart_controls';

/**
 * Bar above the chart in portrait orientation, with the chart intervals and the menus of the chart page. Less common
 * intervals are in a second row.
 */
export function PortraitBar({ interval, chooseInterval, showIndicators, showSettings }: ChartControls) {
  const [isMoreOpen, setMoreOpen] = useState(false);
  const isRare = MORE_CHART_INTERVALS.some(({ title }) => title === interval.title);
  const closeAndRun = (action?: () => void) => () => {
    setMoreOpen(false);
    action?.();
  };
  const button = (one: ChartInterval) => (
    <IntervalButton
      key={one.value}
      title={one.title}
      isActive={one.title === interval.title}
      onPress={closeAndRun(() => chooseInterval(one))}
    />
  );
  const ink = isRare ? COLORS.WHITE : INK_ON_DARK.quiet;

  return (
    <View pointerEvents="box-none" style={StyleSheet.absoluteFill}>
      {isMoreOpen ? (
        <>
          <Animated.View entering={FadeIn.duration(100)} exiting={FadeOut.duration(200)} style={styles.dim}>
            <Pressable
              accessibilityLabel={i18n.t('common:close')}
              accessibilityRole="button"
              onPress={closeAndRun()}
              style={styles.fill}
            />
          </Animated.View>
          <Animated.View
            entering={FadeInUp.duration(SLIDE_MS)}
            exiting={FadeOutUp.duration(SLIDE_MS)}
            style={[styles.row, styles.more]}
          >
            {MORE_CHART_INTERVALS.map(button)}
          </Animated.View>
        </>
      ) : null}
      <View style={styles.row}>
        {MAIN_CHART_INTERVALS.map(button)}
        <IntervalButton
          title={isRare ? interval.title : i18n.t('trading_view:more')}
          isActive={isRare}
          onPress={() => setMoreOpen(!isMoreOpen)}
        >
          <Icons name="simple_arrow_down" size={8} color={ink} style={isMoreOpen && styles.up} />
        </IntervalButton>
        <View style={styles.fill} />
        <IconButton
          label="trading_view:indicators"
          type="ant"
          name="areachart"
          size={18}
          box={30}
          color={INK_ON_DARK.quiet}
          onPress={closeAndRun(showIndicators)}
          style={styles.apart}
        />
        <IconButton
          label="trading_view:settings"
          type="ionicons"
          name="settings-sharp"
          size={18}
          box={30}
          color={INK_ON_DARK.quiet}
          onPress={closeAndRun(showSettings)}
        />
      </View>
    </View>
  );
}

export const BAR_HEIGHT = 30;
const SLIDE_MS = 300;

const styles = StyleSheet.create({
  row: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    flexDirection: 'row',
    alignItems: 'center',
    gap: scaleWidth(4),
    height: BAR_HEIGHT,
    paddingLeft: scaleWidth(6),
    paddingRight: scaleWidth(10),
    backgroundColor: COLORS.PORT,
  },
  more: { top: BAR_HEIGHT, justifyContent: 'space-around', height: 44, paddingRight: scaleWidth(6) },
  dim: { ...StyleSheet.absoluteFill, top: BAR_HEIGHT, backgroundColor: COLORS.EBONY_04 },
  fill: { flex: 1 },
  apart: { marginRight: scaleWidth(8) },
  up: { transform: [{ rotate: '180deg' }] },
});
