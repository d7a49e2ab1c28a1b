import dayjs, { type ManipulateType } from 'dayjs';
import { DATE_FORMATS } from '@/config/date_formats';
import { QOVA_CONFIG } from '@/config/qova_config';
import type { CandleData } from '@/containers/gallery/unopened/advanced_chart/chart_scale';
import type { CandleInterval, TimeRange } from '@/containers/gallery/unopened/chart_pickers/chart_choices';
import type { RequestOf, TickerValues } from '@/services/engine_calls';

const DAY = 86_400;

/** Length of each candle interval in seconds, as the engine expects it. */
const INTERVALS: Record<CandleInterval, number> = {
  '1m': 60,
  '5m': 300,
  '15m': 900,
  '30m': 1800,
  '1H': 3600,
  '4H': 14_400,
  '6H': 21_600,
  '12H': 43_200,
  '24H': DAY,
};

type RangeOptions = {
  /** Seconds between two points of a line chart. */
  lineInterval: number;
  span: [count: number, unit: ManipulateType];
  /**
   * Divides the number of loaded candles. For example, 3 makes the chart show only the latest third of them. Needed for
   * ranges shorter than a day, because only whole days can be requested.
   */
  part?: number;
};

const RANGE_OPTIONS: Record<TimeRange, RangeOptions> = {
  '1H': { lineInterval: DAY, span: [1, 'day'], part: 24 },
  '8H': { lineInterval: 3600, span: [1, 'day'], part: 3 },
  '24H': { lineInterval: 3600, span: [1, 'day'] },
  '7D': { lineInterval: 21_600, span: [7, 'day'] },
  '1M': { lineInterval: DAY, span: [30, 'day'] },
  '3M': { lineInterval: DAY, span: [90, 'day'] },
  '6M': { lineInterval: DAY, span: [180, 'day'] },
  '1Y': { lineInterval: DAY, span: [1, 'year'] },
  All: { lineInterval: DAY, span: [9, 'year'] },
};

export type ChartChoice = { value: TimeRange; interval: CandleInterval; isCandle: boolean };

const getIntervalSeconds = ({ value, interval, isCandle }: ChartChoice): number =>
  isCandle ? INTERVALS[interval] : RANGE_OPTIONS[value].lineInterval;

export function createHistoryRequest(
  instrumentId: number,
  choice: ChartChoice,
  now = Date.now(),
): RequestOf<'GetTickerHistory'> {
  return {
    OMSId: QOVA_CONFIG.apConfig.omsId,
    Interval: getIntervalSeconds(choice),
    FromDate: dayjs(now)
      .subtract(...RANGE_OPTIONS[choice.value].span)
      .toISOString()
      .slice(0, DATE_FORMATS.SERVER_DATE_FORMAT.length),
    // Add one day because the engine excludes `ToDate`, and another because the date in UTC can be a day ahead of the
    // phone's date.
    ToDate: dayjs(now).add(2, 'day').format(DATE_FORMATS.SERVER_DATE_FORMAT),
    InstrumentId: instrumentId,
  };
}

const parseCandle = ([originalDate, high, low, open, close, volume]: TickerValues): CandleData => ({
  originalDate,
  high,
  low,
  open,
  close,
  volume,
});

export function parseCandles(rows: readonly TickerValues[], range: TimeRange): CandleData[] {
  const { part = 1 } = RANGE_OPTIONS[range];
  // Keep only the latest candles, for example a third of them if `part` is 3. If this rounds down to 0 candles, the
  // chart shows all of them, because `slice(-0)` returns the whole array.
  return rows.slice(-Math.floor(rows.length / part)).map(parseCandle);
}

/**
 * Replaces the candle that has the same date as the new one. If no candle has this date, adds the new candle and
 * removes the oldest.
 */
export function applyTicker(candles: readonly CandleData[], row: TickerValues): CandleData[] {
  const candle = parseCandle(row);
  const isSame = ({ originalDate }: CandleData) => originalDate === candle.originalDate;
  return candles.some(isSame)
    ? candles.map((known) => (isSame(known) ? candle : known))
    : [...candles.slice(1), candle];
}
