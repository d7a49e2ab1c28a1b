import { areaPath, linePath } from '../drawing/paths';

export type Sparkline = {
  min: number;
  max: number;
  line: string;
  area: string;
};

type Look = {
  width: number;
  height: number;
  /** How far the line, but not its fill, is moved down. */
  shift?: number;
  /** The range of the values themselves when absent. */
  minValue?: number;
  maxValue?: number;
};

/** The line takes the upper part of its box, the rest is for the fading fill. */
export const LINE_PART = 0.75;

const isNumber = (value: unknown): value is number => Number.isFinite(value);

/** None for fewer than two values. A missing value leaves its place to the line between its neighbours. */
export function drawSparkline(data: readonly (number | null | undefined)[], look: Look): Sparkline | null {
  const values = data.filter(isNumber);
  if (values.length < 2) return null;

  const min = isNumber(look.minValue) ? look.minValue : Math.min(...values);
  const max = isNumber(look.maxValue) ? look.maxValue : Math.max(...values);
  const top = min === max && max >= 0 ? max + 1 : max; // a flat line lies at the bottom, below zero at the top
  const unit = (look.height * LINE_PART) / (top - min || 1);
  const step = look.width / (data.length - 1);
  const spots = data.flatMap((value, i) => (isNumber(value) ? { x: i * step, y: (top - value) * unit } : []));

  const shift = look.shift ?? 0;
  return {
    min,
    max,
    line: linePath(spots.map(({ x, y }) => ({ x, y: y + shift }))),
    area: areaPath(spots, look.height * LINE_PART),
  };
}
