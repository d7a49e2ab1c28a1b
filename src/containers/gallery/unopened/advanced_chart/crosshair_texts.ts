import dayjs from 'dayjs';
import { COLORS } from '@/config/theme';
import { toFixed } from '@/services/trading/decimals';
import { addCommas } from '@/utils/number_format';
import type { Area, CandleData, Domain } from './chart_scale';

/** Text and text colour that the crosshair shows for a candle. */
export type Reading = { time: string; values: readonly string[]; color: string };

/** Formats the crosshair's text in advance, because dates can't be formatted on the UI thread. */
export const readingsOf = (candles: readonly CandleData[], format: string): Reading[] =>
  candles.map(({ originalDate, open, close, high, low }) => ({
    time: dayjs(originalDate).format(format),
    values: [open, close, high, low].map(toFixed),
    color: close >= open ? COLORS.TRADEWIND : COLORS.CHESTNUT_ROSE,
  }));

/**
 * Returns the text for the candle under the finger. If the finger is beyond the chart's edges, returns the text for the
 * first or last candle.
 */
export function readingAt(readings: readonly Reading[], x: number, width: number): Reading | undefined {
  'worklet';
  const place = Math.floor((readings.length * x) / width);
  return readings[Math.min(Math.max(place, 0), readings.length - 1)];
}

/**
 * Returns the price at the finger's height. If the finger is above or below the chart, this price is outside of the
 * chart's range.
 */
export function priceText(y: number, [low, high]: Domain, { height }: Area, decimals: number): string {
  'worklet';
  return `$${addCommas((high + ((low - high) * y) / height).toFixed(decimals))}`;
}
