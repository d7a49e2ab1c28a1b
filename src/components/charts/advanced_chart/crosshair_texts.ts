import dayjs from 'dayjs';
import { COLORS } from '@/config/theme';
import { toFixed } from '@/services/trading/decimals';
import { addCommas } from '@/utils/number_format';
import type { Area, CandleData, Domain } from './chart_scale';

/** What the crosshair says of one candle. */
export type Reading = { time: string; values: readonly string[]; color: string };

/** Written beforehand: on the animation thread there is no formatter of dates. */
export const readingsOf = (candles: readonly CandleData[], format: string): Reading[] =>
  candles.map(({ originalDate, open, close, high, low }) => ({
    time: dayjs(originalDate).format(format),
    values: [open, close, high, low].map(toFixed),
    color: close >= open ? COLORS.TRADEWIND : COLORS.CHESTNUT_ROSE,
  }));

/** The one under the finger; beyond the edges the outermost. */
export function readingAt(readings: readonly Reading[], x: number, width: number): Reading | undefined {
  'worklet';
  const place = Math.floor((readings.length * x) / width);
  return readings[Math.min(Math.max(place, 0), readings.length - 1)];
}

/** The price at the finger's height; it goes on above and below the prices drawn. */
export function priceText(y: number, [low, high]: Domain, { height }: Area, decimals: number): string {
  'worklet';
  return `$${addCommas((high + ((low - high) * y) / height).toFixed(decimals))}`;
}
