import { scaleWidth } from '@/platform/scale';
import type { Area, CandleData, Domain } from './chart_scale';

/** All the gaps beside the candles of a chart, put together on one side. */
const GAPS = scaleWidth(75);

type Slot = { left: number; width: number; middle: number };

/** Where each candle has its place. */
function slotOf(place: number, count: number, width: number): Slot {
  const slot = width / count;
  const gap = GAPS / count;
  return { left: place * slot + gap, width: slot - 2 * gap, middle: (place + 0.5) * slot };
}

const box = ({ left, width }: Slot, top: number, height: number) =>
  `M${left.toFixed(2)} ${top.toFixed(2)}h${width.toFixed(2)}v${height.toFixed(2)}h${(-width).toFixed(2)}Z`;

/** The candles that rise or stay, and those that fall. */
export function candlePaths(candles: readonly CandleData[], [low, high]: Domain, { width, height }: Area) {
  const yOf = (price: number) => (height * (high - price)) / (high - low);
  const paths = { rise: '', fall: '' };
  for (const [place, candle] of candles.entries()) {
    const slot = slotOf(place, candles.length, width);
    const { open, close } = candle;
    const top = yOf(Math.max(open, close));
    const bottom = yOf(Math.min(open, close));
    const wick = (from: number, to: number) =>
      `M${slot.middle.toFixed(2)} ${from.toFixed(2)}V${to.toFixed(2)}`;
    paths[close >= open ? 'rise' : 'fall'] +=
      wick(yOf(candle.high), top) + box(slot, top, bottom - top) + wick(bottom, yOf(candle.low));
  }
  return paths;
}

/** A bar below each candle; the busiest period fills the height. */
export function volumePath(candles: readonly CandleData[], { width, height }: Area): string {
  const most = Math.max(...candles.map(({ volume }) => volume));
  if (!(most > 0)) return '';
  return candles
    .map(({ volume }, place) => {
      const bar = (height * volume) / most;
      return box(slotOf(place, candles.length, width), height - bar, bar);
    })
    .join('');
}
