import { areaPath, linePath, type Spot } from '../drawing/paths';

/** Points of a chart with their times in ms. A point without a value isn't drawn. */
export type Series = readonly (readonly [time: number, value: number | null])[];

export type TrackPoint = Spot & { time: number; value: number };

export type Graph = {
  /** Drawn points from left to right, which the cursor follows. Empty if there are too few for a line. */
  track: readonly TrackPoint[];
  /** Lowest value. It is 0 for a constant series, so that the axis labels still span a range. */
  minPrice: number;
  maxPrice: number;
  line: string;
  area: string;
};

export type GraphLayout = {
  width: number;
  /** Vertical distance in points between the highest and the lowest value. */
  height: number;
  /** Space above the highest value, which keeps the line's stroke inside the chart. */
  top: number;
  /** Horizontal distances between the points: either in proportion to the time between them, or all equal. */
  spread: 'by_time' | 'evenly';
};

export const EMPTY_GRAPH: Graph = { track: [], minPrice: 0, maxPrice: 0, line: '', area: '' };

const isKnown = (value: number | null) => Number.isFinite(value);

/**
 * Returns a function that converts a value to its vertical position. If all values are equal, the scale starts at 0, so
 * the line is at the top of the chart. A line of zeros is at the bottom.
 */
function verticalScale(minPrice: number, maxPrice: number, { top, height }: GraphLayout) {
  const highest = maxPrice === minPrice ? 1 : maxPrice;
  return (value: number) => top + (height * (highest - value)) / (highest - minPrice);
}

function horizontalScale(series: Series, { width, spread }: GraphLayout) {
  const times = series.map(([time]) => time);
  const first = Math.min(...times);
  const span = Math.max(...times) - first;
  if (spread === 'by_time' && span) return (time: number) => ((time - first) / span) * width;
  return (_: number, index: number) => (index / (series.length - 1)) * width;
}

/** Returns the lowest and highest value of a series, or undefined if the series has too few values for a line. */
export function limitsOf(series: Series): Pick<Graph, 'minPrice' | 'maxPrice'> | undefined {
  const values = series.map(([, value]) => value).filter(isKnown) as number[];
  if (values.length < 2) return undefined;
  const maxPrice = Math.max(...values);
  const lowest = Math.min(...values);
  return { minPrice: lowest === maxPrice ? 0 : lowest, maxPrice };
}

export function buildGraph(series: Series, place: GraphLayout): Graph {
  const limits = limitsOf(series);
  if (!limits) return EMPTY_GRAPH;
  const { minPrice, maxPrice } = limits;
  const x = horizontalScale(series, place);
  const y = verticalScale(minPrice, maxPrice, place);
  const track = series
    .flatMap(([time, value], i) =>
      value !== null && isKnown(value) ? [{ x: x(time, i), y: y(value), time, value }] : [],
    )
    .sort((a, b) => a.x - b.x); // Sort the points, because the back end may send the newest one first.

  return {
    track,
    ...limits,
    line: linePath(track),
    area: areaPath(track, place.top + place.height),
  };
}

/** Returns the point of a chart line at a horizontal position, or the closest end of the line. */
export function pointAt(track: readonly TrackPoint[], x: number): TrackPoint {
  'worklet';
  const next = track.findIndex((point) => point.x >= x);
  const a = track[next - 1];
  const b = track[next];
  if (!a || !b) return (next ? track[track.length - 1] : track[0]) ?? { x, y: 0, time: 0, value: 0 };
  const part = (x - a.x) / (b.x - a.x);
  const between = (from: number, to: number) => from + (to - from) * part;
  return { x, y: between(a.y, b.y), time: between(a.time, b.time), value: between(a.value, b.value) };
}
