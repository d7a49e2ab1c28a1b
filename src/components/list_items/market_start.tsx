import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { COLORS, FONTS } from '@/config/theme';
import type { InstrumentConfig } from '@/config/web_config';
import { scaleFont, scaleHeight, scaleWidth } from '@/platform/scale';
import { getDecimalsFromIncrement } from '@/services/trading/decimals';
import { LineChart } from '../charts/line_chart/line_chart';
import { PriceText } from '../text/price_text';
import { Dotted } from './base_row/dotted';
import { changeColor, PriceChange } from './price_change';

type Props = {
  /** Latest price of the instrument. */
  initialPrice: number;
  percent: number;
  /** True to show the price change in grey, whether the price rises or falls. */
  isInitial?: boolean;
  /** `abbreviation1` and `abbreviation2` are the symbols of the currency pair. */
  abbreviation1: string;
  abbreviation2: string;
  instrument: Pick<InstrumentConfig, 'priceIncrement'>;
  chartData?: readonly number[];
};

/** Width of a card in the ticker tape, including its margins. */
export const CARD_PITCH = scaleWidth(160);
const MARGIN = scaleWidth(10);

/** Card of the ticker tape with the price of one instrument. */
export const MarketStart = memo(function MarketStart(props: Props) {
  const { initialPrice, percent, isInitial, abbreviation1, abbreviation2, instrument, chartData } = props;
  const decimals = getDecimalsFromIncrement(instrument.priceIncrement);
  return (
    <View accessible style={styles.card}>
      <View style={styles.texts}>
        <Dotted left={abbreviation1} right={abbreviation2} dot={2} style={styles.pair} />
        <PriceText
          price={initialPrice}
          decimals={decimals}
          style={[styles.price, decimals > 5 && styles.long]}
        />
        <PriceChange percent={percent} isNeutral={isInitial} isDark arrowSize={5} />
      </View>
      {chartData ? (
        <View style={styles.chart}>
          <LineChart
            data={chartData}
            color={changeColor(percent, isInitial)}
            customMargin={2}
            strokeWidth={1.5}
            style={styles.line}
            withVerticalLabels={false}
          />
        </View>
      ) : null}
    </View>
  );
});

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    width: CARD_PITCH - 2 * MARGIN,
    marginHorizontal: MARGIN,
  },
  texts: { gap: scaleHeight(3) },
  pair: { color: COLORS.WHITE, fontFamily: FONTS.MEDIUM },
  price: { color: COLORS.WHITE },
  long: { fontSize: scaleFont(10) },
  chart: { paddingTop: scaleHeight(5) },
  line: {
    width: scaleWidth(60), // Leaves enough space beside the chart for prices with six digits.
    height: scaleHeight(40),
  },
});
