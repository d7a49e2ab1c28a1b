import { areaPath, linePath, type Spot } from '../drawing/paths';

/** Times in milliseconds; a point without a value is left out. */
export type Series = readonly (readonly [time: number, value: number | null])[];

export type TrackPoint = Spot & { time: number; value: number };

export type Graph = {
  /** The drawn points from left to right, for the cursor to slide along; too few of them are none. */
  track: readonly TrackPoint[];
  /** 0 for a flat series, so that its labels have something to count from. */
  minPrice: number;
  maxPrice: number;
  line: string;
  area: string;
};

export type Place = {
  width: number;
  /** From the highest value down to the lowest. */
  height: number;
  /** Keeps the highest point's stroke inside the drawing. */
  top: number;
  /** Points stand apart by their times, or evenly. */
  spread: 'by_time' | 'evenly';
};

export const EMPTY_GRAPH: Graph = { track: [], minPrice: 0, maxPrice: 0, line: '', area: '' };

const isKnown = (value: number | null) => Number.isFinite(value);

/** The value 0 lies at the bottom, any other flat series at the top. */
function verticalScale(minPrice: number, maxPrice: number, { top, height }: Place) {
  const highest = maxPrice === minPrice ? 1 : maxPrice;
  return (value: number) => top + (height * (highest - value)) / (highest - minPrice);
}

function horizontalScale(series: Series, { width, spread }: Place) {
  const times = series.map(([time]) => time);
  const first = Math.min(...times);
  const span = Math.max(...times) - first;
  if (spread === 'by_time' && span) return (time: number) => ((time - first) / span) * width;
  return (_: number, index: number) => (index / (series.length - 1)) * width;
}

/** Between which values a series lies; nothing where there are too few for a line. */
export function limitsOf(series: Series): Pick<Graph, 'minPrice' | 'maxPrice'> | undefined {
  const values = series.map(([, value]) => value).filter(isKnown) as number[];
  if (values.length < 2) return undefined;
  const maxPrice = Math.max(...values);
  const lowest = Math.min(...values);
  return { minPrice: lowest === maxPrice ? 0 : lowest, maxPrice };
}

export function buildGraph(series: Series, place: Place): Graph {
  const limits = limitsOf(series);
  if (!limits) return EMPTY_GRAPH;
  const { minPrice, maxPrice } = limits;
  const x = horizontalScale(series, place);
  const y = verticalScale(minPrice, maxPrice, place);
  const track = series
    .flatMap(([time, value], i) =>
      value !== null && isKnown(value) ? [{ x: x(time, i), y: y(value), time, value }] : [],
    )
    .sort((a, b) => a.x - b.x); // the back end may begin with the newest

  return {
    track,
    ...limits,
    line: linePath(track),
    area: areaPath(track, place.top + place.height),
  };
}

/** The point of the line above or below a finger; beyond its ends the line's last point. */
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
