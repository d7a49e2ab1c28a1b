/*
 * Draws the price lines, the price labels and the time labels around the chart's drawing. Prices
 * arrive from `levelsOf` as fractions of the height and times from `getTimeScale` as candle
 * indices, and both become pixel positions here. Lines and price labels share one position
 * function, so each label stays centred on its line.
 */
import dayjs from 'dayjs';
import { StyleSheet, View } from 'react-native';
import { BaseText } from '@/components/text/base_text';
import { NumberText } from '@/components/text/number_text';
import { COLORS, INK_ON_DARK } from '@/config/theme';
import { scaleFont, scaleHeight, scaleWidth } from '@/platform/scale';
import { type Area, type CandleData, type Domain, getTimeScale, levelsOf } from './chart_scale';
import { Line } from './line';

type LevelsProps = { domain: Domain; area: Area };

/**
 * Subtracts half the box height, so that the centre of the box lies at the price. In an area 180
 * high, the level at 1/3 is centred at 60.
 */
const levelPosition = (part: number, { height }: Area) => ({ top: part * height - LEVEL / 2 });

/**
 * Draws a horizontal line at each of four prices. The lines lie behind the candles, while the labels of the prices
 * (`PriceLabels`) lie in front of them.
 */
export const PriceLines = ({ domain, area }: LevelsProps) =>
  levelsOf(domain).map(([part]) => (
    <View key={part} pointerEvents="none" style={[styles.level, levelPosition(part, area)]}>
      <Line x={area.width} y={0} color={COLORS.EAST_BAY} />
    </View>
  ));

export const PriceLabels = ({ domain, area, decimals }: LevelsProps & { decimals: number }) =>
  levelsOf(domain).map(([part, price]) => (
    <View key={part} pointerEvents="none" style={[styles.level, styles.right, levelPosition(part, area)]}>
      <NumberText decimalScale={decimals} style={styles.price}>
        {price}
      </NumberText>
    </View>
  ));

type TimeAxisProps = { candles: readonly CandleData[]; format: string; width: number };

/**
 * Adding 0.5 centres a label on the middle of its candle. With 24 candles on a width of 360,
 * candle 4 gets its label at 4.5 / 24 × 360 = 67.5.
 */
export const TimeAxis = ({ candles, format, width }: TimeAxisProps) => (
  <View pointerEvents="none" style={styles.times}>
    {getTimeScale(candles.length).map((place) => (
      <BaseText
        key={place}
        style={[styles.time, { left: ((place + 0.5) / candles.length) * width - TIME / 2 }]}
      >
        {dayjs(candles[place]?.originalDate).format(format)}
      </BaseText>
    ))}
  </View>
);

/**
 * Used for both the box height and the offset in `levelPosition`, which must agree to keep the
 * levels centred.
 */
const LEVEL = scaleHeight(16);
const TIME = scaleWidth(90);

const label = { fontSize: scaleFont(11), lineHeight: scaleFont(14), color: INK_ON_DARK.quiet };

const styles = StyleSheet.create({
  level: { position: 'absolute', height: LEVEL, justifyContent: 'center' },
  right: { right: scaleWidth(10) },
  price: { ...label, paddingHorizontal: 4, backgroundColor: COLORS.PORT },
  times: { height: scaleHeight(35), justifyContent: 'flex-end' },
  time: { ...label, position: 'absolute', bottom: 0, width: TIME, textAlign: 'center' },
});
