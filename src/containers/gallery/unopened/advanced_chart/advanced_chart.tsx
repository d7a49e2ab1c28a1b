import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { LineChart } from '@/components/charts/line_chart/line_chart';
import { LINE_PART } from '@/components/charts/line_chart/sparkline';
import { COLORS, SIZES } from '@/config/theme';
import { scaleHeight } from '@/platform/scale';
import { getDecimalsFromIncrement } from '@/services/trading/decimals';
import type { TimeRange } from '../chart_pickers/chart_choices';
import { PriceLabels, PriceLines, TimeAxis } from './axes';
import { Chart, VolumeChart } from './candle_layers';
import { type CandleData, getDomain, timeFormat } from './chart_scale';
import { Crosshair } from './crosshair';

type Props = {
  /** Candles from oldest to newest. */
  data: readonly CandleData[];
  /** Time range that the chart covers. */
  value: TimeRange;
  /** True for candles, false for a line of the closing prices. */
  isCandle: boolean;
  priceIncrement: number;
};

const PRICES = { width: SIZES.WIDTH, height: SIZES.WIDTH / 2 };
const VOLUMES = { width: SIZES.WIDTH, height: scaleHeight(50) };
const HEIGHT = PRICES.height + VOLUMES.height;

/**
 * Shows a market's prices and volumes on a dark background. Renders nothing if the price never changed, because the
 * price axis needs two different prices. Not used by any screen yet.
 */
export const AdvancedChart = memo(function AdvancedChart({ data, value, isCandle, priceIncrement }: Props) {
  const domain = getDomain(data);
  const [low, high] = domain;
  if (!(high > low)) return null;

  const decimals = getDecimalsFromIncrement(priceIncrement);
  const format = timeFormat(value);
  return (
    <View style={styles.chart}>
      <View style={styles.drawing}>
        <VolumeChart candles={data} area={VOLUMES} />
        <PriceLines domain={domain} area={PRICES} />
        {isCandle ? (
          <Chart candles={data} domain={domain} area={PRICES} />
        ) : (
          <LineChart
            data={data.map(({ close }) => close)}
            minValue={low}
            maxValue={high}
            color={COLORS.PICTON_BLUE}
            strokeWidth={scaleHeight(2.5)}
            withVerticalLabels={false}
            style={styles.line}
          />
        )}
        <PriceLabels domain={domain} area={PRICES} decimals={decimals} />
        <Crosshair
          candles={data}
          domain={domain}
          area={PRICES}
          maxVal={HEIGHT}
          format={format}
          decimals={decimals}
        />
      </View>
      <TimeAxis candles={data} format={format} width={PRICES.width} />
    </View>
  );
});

const styles = StyleSheet.create({
  chart: { paddingTop: 20 },
  drawing: { width: PRICES.width, height: HEIGHT },
  /**
   * Compensates for the empty space that `LineChart` leaves below its line, so that the line matches the price axis.
   */
  line: { width: PRICES.width, height: PRICES.height / LINE_PART },
});
