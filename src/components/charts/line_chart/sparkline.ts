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
  /**
   * Distance by which the line is moved down, so that the chart's upper edge doesn't cut it off. The fill isn't moved.
   */
  shift?: number;
  /**
   * `minValue` and `maxValue` are the ends of the vertical scale. By default, the scale ranges from the lowest to the
   * highest value of the data.
   */
  minValue?: number;
  maxValue?: number;
};

/** Part of the chart's height that the line uses. The rest is for the fill, which fades out below. */
export const LINE_PART = 0.75;

const isNumber = (value: unknown): value is number => Number.isFinite(value);

/**
 * Returns the paths of a small line chart, or null for fewer than two values. Bridges missing values with a straight
 * line.
 */
export function drawSparkline(data: readonly (number | null | undefined)[], look: Look): Sparkline | null {
  const values = data.filter(isNumber);
  if (values.length < 2) return null;

  const min = isNumber(look.minValue) ? look.minValue : Math.min(...values);
  const max = isNumber(look.maxValue) ? look.maxValue : Math.max(...values);
  // If all values are equal, there is no range to scale. The line is then at the bottom of the chart, or at the top if
  // the values are negative.
  const top = min === max && max >= 0 ? max + 1 : max;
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
