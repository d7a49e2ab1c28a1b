/*
 * Draws the line, portfolio, ticker and price charts from generated data, including gaps, flat
 * lines and empty ranges. Sample prices become timestamped series at module load, while the market
 * rows are built on the first render because they need the instruments from OmsService. One price
 * text and one chart are linked through a shared value.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSharedValue } from 'react-native-reanimated';
import { LineChart } from '@/components/charts/line_chart/line_chart';
import type { Series } from '@/components/charts/range_chart/graph';
import { HorizontalCharts } from '@/components/ticker_tape/horizontal_charts';
import { COLORS, SIZES, TEXT } from '@/config/theme';
import { scaleFont, scaleHeight, scaleWidth } from '@/platform/scale';
import { OmsService } from '@/services/oms_service';
import { FocusSimpleChart, NumberText, PortfolioChart } from '../library/components';

/**
 * Milliseconds, the unit of the timestamps below.
 */
const HOUR = 3_600_000;
/**
 * A fixed end point keeps the time axis independent of the device clock. Date.UTC counts months
 * from zero, so 0 is January.
 */
const NOON = Date.UTC(2027, 0, 15, 12);

/** Generates sample prices. They are always the same, so that screenshots can be compared. */
const prices = (count: number, from: number, trend = 1) =>
  Array.from({ length: count }, (_, i) => {
    // The three sines add up to at most 3.6 either way, so after the division by 90 the wave moves
    // a price by no more than 4% of from. The trend adds almost an eighth over the whole run: with
    // trend -2 the last price lies nearly 25% lower, before the wave. A from of 0 gives only
    // zeros.
    const wave = Math.sin(i / 3.1) + Math.sin(i / 7.7 + from) * 2 + Math.sin(i * 1.7) * 0.6;
    return from * (1 + (trend * i) / count / 8 + wave / 90);
  });

/**
 * Points run from oldest to newest, and the last one lies one step before NOON. With a count of 3
 * and the default step they fall 3, 2 and 1 hours before it.
 */
const series = (count: number, from: number, step = HOUR): Series =>
  prices(count, from).map((value, i) => [NOON - (count - i) * step, value]);

/**
 * Six series, one for each label in ranges. The step grows as 1, 2, 5, 10, 17 and 26 hours, so the
 * first covers 24 hours and the second 84 * 2 = 168 hours, which is a week.
 */
const PORTFOLIO = [24, 84, 90, 90, 120, 160].map((count, i) => series(count, 12_400, HOUR * (i * i + 1)));
const PRICES = [60, 48, 84, 60, 53].map((count, i) => series(count, 88_000 + i * 900));
/**
 * Mimics an instrument with hardly any history: one usable range, one with a single point and
 * three empty ones.
 */
const NEWCOMER = [series(30, 50), series(1, 50), [], [], []];

/**
 * Prices fall quickly with the index (88,123.45, then 44,061.725, then 17,624.69) to show
 * different magnitudes. Changes repeat in threes as gain, loss and zero.
 */
const markets = () =>
  OmsService.instrumentsArray.map(({ instrumentId }, i) => ({
    instrumentId,
    price: 88_123.45 / (i * i + 1),
    priceChangePercent24H: [2.35, -1.2, 0][i % 3] ?? 0,
    rolling24HrVolume: 1,
    sessionHigh: 1,
    sessionLow: 1,
    weeklyChartData: prices(40, 50 + i, i % 3 ? -1 : 1),
  }));

/**
 * Covers a rise, a fall, a gap (null) and a flat line whose minimum equals its maximum. The colour
 * is also the React key, so it must differ in each entry.
 */
const LINES: [color: string, data: (number | null)[]][] = [
  [COLORS.TREE_POPPY, prices(84, 20)],
  [COLORS.MANDY, prices(84, 30, -2)],
  [COLORS.TRADEWIND, [3, 4, null, 6, 5, 7]],
  [COLORS.CADET_BLUE, [5, 5, 5]],
];

export function ChartsSection() {
  // The function itself is passed, so React calls it once, on the first render, and rows keeps its
  // identity afterwards.
  const [rows] = useState(markets);
  // Goes to both NumberText and the second price chart; a shared value can change the text without
  // a React render.
  const price = useSharedValue('');
  const opacity = useSharedValue(1);
  // Spread before the other props, so a chart can still override a value, as the one with
  // TREE_POPPY does.
  const look = { width: SIZES.WIDTH, color: COLORS.PICTON_BLUE, priceIncrement: 0.01 };
  const ranges = ['24H', '1W', '1M', '3M', '6M', 'All'];
  return (
    <View style={styles.section}>
      <View style={styles.row}>
        {LINES.map(([color, data]) => (
          <LineChart
            key={color}
            color={color}
            customMargin={2}
            data={data}
            style={styles.sparkline}
            withVerticalLabels={false}
          />
        ))}
      </View>
      <LineChart color={COLORS.PICTON_BLUE} data={prices(60, 91)} style={styles.line} />
      <PortfolioChart {...look} data={PORTFOLIO} height={scaleHeight(145)} labels={ranges} />
      <PortfolioChart {...look} data={[series(2, 0), []]} height={scaleHeight(145)} labels={ranges} />
      <View style={styles.dark}>
        <HorizontalCharts charts={new Map()} markets={rows} />
        <FocusSimpleChart
          {...look}
          isDark
          data={PRICES}
          disableRows
          height={scaleHeight(190)}
          strokeWidth={2.5}
        />
      </View>
      <NumberText animatedText={price} style={styles.price} />
      <FocusSimpleChart
        {...look}
        color={COLORS.TREE_POPPY}
        data={PRICES}
        defaultShared={88_123.45}
        height={scaleHeight(190)}
        portfolioOpacity={opacity}
        sharedValue={price}
      />
      <FocusSimpleChart {...look} data={NEWCOMER} height={scaleHeight(190)} />
    </View>
  );
}

/**
 * In price, TEXT.heading is spread first so that the width, height and alignment after it win.
 */
const styles = StyleSheet.create({
  section: { gap: scaleHeight(40) },
  row: { flexDirection: 'row', justifyContent: 'space-around' },
  sparkline: { width: scaleWidth(70), height: scaleHeight(40) },
  line: { width: SIZES.WIDTH, height: scaleHeight(120) },
  dark: { backgroundColor: COLORS.PORT, gap: scaleHeight(40), paddingVertical: scaleHeight(20) },
  price: {
    ...TEXT.heading,
    width: '100%',
    height: scaleFont(30), // Without a fixed height, Android draws animated text too far down.
    textAlign: 'center',
  },
});
