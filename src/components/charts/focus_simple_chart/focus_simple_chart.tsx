import { memo, useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { type SharedValue, useAnimatedReaction, useDerivedValue, withTiming } from 'react-native-reanimated';
import { COLORS } from '@/config/theme';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import { Icons } from '../../icons/icons';
import { AfterOpening } from '../../wrappers/after_opening';
import { AxisLabels } from '../range_chart/axis_labels';
import { CursorDot } from '../range_chart/cursor_dot';
import { buildGraph, EMPTY_GRAPH, type Series } from '../range_chart/graph';
import { RangeChart } from '../range_chart/range_chart';
import { Readout } from '../range_chart/readout';
import { fixedText } from '../range_chart/readout_text';
import { useCursor } from '../range_chart/use_cursor';
import { drawnPart, RANGES, readoutDecimals, shownRange } from './focus_rules';

type Props = {
  /** One series each for the last hour, day, week, month and year. */
  data: readonly Series[];
  width: number;
  height: number;
  color: string;
  /** Smallest step between two prices. If it is 0.01, for example, the value under the cursor has two decimals. */
  priceIncrement: number;
  strokeWidth?: number;
  isFiat?: boolean;
  /** Receives the formatted value under the cursor. If this property is missing, the chart shows the value itself. */
  sharedValue?: SharedValue<string>;
  /** Number to write to `sharedValue` while no finger touches the chart. */
  defaultShared?: number;
  /** Opacity for the content around the chart. The chart lowers it while a finger touches the chart. */
  portfolioOpacity?: SharedValue<number>;
  disableRows?: boolean;
  disableCursor?: boolean;
  withHeader?: boolean;
  isDark?: boolean;
} & (ControlledRange | { [name in keyof ControlledRange]?: undefined });

/** Selected time range and its setter. If both are missing, the chart itself stores the selected range. */
type ControlledRange = { timeRange: number; setTimeRange: (index: number) => void };

/** Line chart of an asset's price or a wallet's balance over five time ranges. */
export const FocusSimpleChart = memo(function FocusSimpleChart({
  data,
  width,
  height,
  color,
  priceIncrement,
  strokeWidth,
  isFiat,
  timeRange,
  setTimeRange,
  sharedValue,
  defaultShared,
  portfolioOpacity,
  disableRows,
  disableCursor = false,
  withHeader,
  isDark,
}: Props) {
  const stroke = strokeWidth || 2;
  const graphs = useMemo(() => {
    const place = { width, height, top: stroke / 2, spread: 'evenly' } as const;
    return RANGES.map((_, i) => buildGraph(drawnPart(data, i), place));
  }, [data, width, height, stroke]);

  const [chosen, choose] = useState<number>();
  const selected = timeRange ?? shownRange(data, chosen);
  const { track, minPrice, maxPrice } = graphs[selected] ?? EMPTY_GRAPH;

  const decimals = readoutDecimals(priceIncrement, isFiat);
  const cursor = useCursor(track, !disableCursor);
  const { isActive, point } = cursor;
  const text = useDerivedValue(() => fixedText(point.get().value, decimals));

  const idleText = Number.isFinite(defaultShared) ? fixedText(Number(defaultShared), decimals) : undefined;
  useAnimatedReaction(
    () => (isActive.get() ? text.get() : idleText),
    (shown) => {
      if (shown !== undefined) sharedValue?.set(shown);
    },
  );
  useAnimatedReaction(
    () => isActive.get(),
    (active, before) => {
      if (before !== null && active !== before) portfolioOpacity?.set(withTiming(active ? 0.3 : 1));
    },
  );

  const partOfRange = (part: number) => minPrice + (maxPrice - minPrice) * part;

  return (
    <View style={withHeader && styles.belowHeader}>
      <RangeChart
        graphs={graphs}
        labels={RANGES}
        selected={selected}
        onSelect={setTimeRange ?? choose}
        cursor={cursor}
        width={width}
        height={height + stroke}
        color={color}
        strokeWidth={stroke}
        fadeEnd={height * 0.9}
        gap={scaleHeight(7)}
        isDark={isDark}
      >
        {!disableRows && (
          <AxisLabels
            values={[0.9, 0.5, 0.1].map(partOfRange)}
            decimals={decimals}
            isDark={isDark}
            style={[styles.labels, { height: height + scaleHeight(20) }]}
          />
        )}
        <AfterOpening>
          {!disableCursor && (
            <CursorDot cursor={cursor} size={18}>
              <Icons name="logo" size={12} color={COLORS.WHITE} />
            </CursorDot>
          )}
          {!sharedValue && <Readout text={text} isActive={isActive} style={styles.readout} />}
        </AfterOpening>
      </RangeChart>
    </View>
  );
});

const styles = StyleSheet.create({
  belowHeader: { paddingTop: scaleHeight(130) },
  labels: { paddingVertical: scaleHeight(25) },
  readout: { bottom: '100%', marginBottom: scaleHeight(10), right: scaleWidth(16), width: scaleWidth(130) },
});
