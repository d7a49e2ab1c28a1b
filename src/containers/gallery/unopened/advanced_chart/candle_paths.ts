import { scaleHeight, scaleWidth } from '@/platform/scale';
import type { Area, CandleData, Domain } from './chart_scale';

/**
 * Combined width of the left gaps of all candles. Each candle has a gap on its left and an equally wide gap on its
 * right.
 */
const GAPS = scaleWidth(75);
const CANDLE_RADIUS = 2;
const BAR_RADIUS = scaleHeight(2);

type Slot = { left: number; width: number; middle: number };

/** Returns the horizontal position of a candle. */
function slotOf(place: number, count: number, width: number): Slot {
  const slot = width / count;
  const gap = GAPS / count;
  return { left: place * slot + gap, width: slot - 2 * gap, middle: (place + 0.5) * slot };
}

/** Returns the SVG path of a rectangle with rounded corners. Small rectangles get smaller corners. */
function box({ left, width }: Slot, top: number, height: number, radius: number) {
  const r = Math.min(radius, width / 2, height / 2);
  const corner = (x: number, y: number) =>
    r ? `a${fixed(r)} ${fixed(r)} 0 0 1 ${fixed(x)} ${fixed(y)}` : '';
  const [across, down] = [fixed(width - 2 * r), fixed(height - 2 * r)];
  return [
    `M${fixed(left + r)} ${fixed(top)}h${across}${corner(r, r)}v${down}${corner(-r, r)}`,
    `h-${across}${corner(-r, -r)}v-${down}${corner(r, -r)}Z`,
  ].join('');
}

const fixed = (length: number) => length.toFixed(2);

/** Returns two SVG paths: one for all candles that rise or stay level, and one for all that fall. */
export function candlePaths(candles: readonly CandleData[], [low, high]: Domain, { width, height }: Area) {
  const yOf = (price: number) => (height * (high - price)) / (high - low);
  const paths = { rise: '', fall: '' };
  for (const [place, candle] of candles.entries()) {
    const slot = slotOf(place, candles.length, width);
    const { open, close } = candle;
    const top = yOf(Math.max(open, close));
    const bottom = yOf(Math.min(open, close));
    const wick = (from: number, to: number) => `M${fixed(slot.middle)} ${fixed(from)}V${fixed(to)}`;
    paths[close >= open ? 'rise' : 'fall'] +=
      wick(yOf(candle.high), top) +
      box(slot, top, bottom - top, CANDLE_RADIUS) +
      wick(bottom, yOf(candle.low));
  }
  return paths;
}

/** Returns the SVG path of the volume bars. The bar of the largest volume is as high as the chart area. */
export function volumePath(candles: readonly CandleData[], { width, height }: Area): string {
  const most = Math.max(...candles.map(({ volume }) => volume));
  if (!(most > 0)) return '';
  return candles
    .map(({ volume }, place) => {
      const bar = (height * volume) / most;
      return box(slotOf(place, candles.length, width), height - bar, bar, BAR_RADIUS);
    })
    .join('');
}
