/** Period that a chart covers. */
export type TimeRange = '1H' | '8H' | '24H' | '7D' | '1M' | '3M' | '6M' | '1Y' | 'All';
/** Duration of one candle. */
export type CandleInterval = '1m' | '5m' | '15m' | '30m' | '1H' | '4H' | '6H' | '12H' | '24H';

/**
 * ChoiceSheet finds the value by its label, so labels must be unique within a list.
 */
export type Choice<Value> = { value: Value; label: string };

export const LINE_TIME_RANGES: Choice<TimeRange>[] = [
  { value: '8H', label: '8 hours' },
  { value: '24H', label: '24 hours' },
  { value: '7D', label: '7 days' },
  { value: '1M', label: '1 month' },
  { value: '3M', label: '3 months' },
];

/**
 * Puts one hour before the ranges of line charts, so a range added there is offered for candles
 * too.
 */
export const CANDLE_TIME_RANGES: Choice<TimeRange>[] = [
  { value: '1H', label: '1 hour' },
  ...LINE_TIME_RANGES,
];

/**
 * The Record type makes a missing label a compile error when an interval is added.
 */
const INTERVAL_LABELS: Record<CandleInterval, string> = {
  '1m': '1 minute',
  '5m': '5 minutes',
  '15m': '15 minutes',
  '30m': '30 minutes',
  '1H': '1 hour',
  '4H': '4 hours',
  '6H': '6 hours',
  '12H': '12 hours',
  '24H': '1 day',
};

const interval = (value: CandleInterval) => ({ value, label: INTERVAL_LABELS[value] });
/**
 * Shared by the three longest ranges, which offer only daily candles.
 */
const days = [interval('24H')];

/** Candle durations that are useful in each time range. */
export const TIME_RANGE_INTERVALS: Record<TimeRange, Choice<CandleInterval>[]> = {
  '1H': (['1m', '5m', '15m', '30m'] as const).map(interval),
  '8H': (['5m', '15m', '30m', '1H', '4H'] as const).map(interval),
  '24H': (['15m', '30m', '1H', '4H', '6H'] as const).map(interval),
  '7D': (['1H', '4H', '6H', '12H', '24H'] as const).map(interval),
  '1M': (['6H', '12H', '24H'] as const).map(interval),
  '3M': (['12H', '24H'] as const).map(interval),
  '6M': days,
  '1Y': days,
  All: days,
};

/** Returns the initial candle duration for a time range. */
export const initialInterval = (range: TimeRange): CandleInterval => {
  // Prefers the second choice: '24H' offers 15 and 30 minutes first and so starts with '30m'. With
  // a single choice, as for '6M', `second` falls back to it and the result is '24H'.
  const [only, second = only] = TIME_RANGE_INTERVALS[range];
  return second?.value ?? '24H';
};
