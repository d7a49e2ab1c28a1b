import dayjs, { type ManipulateType } from 'dayjs';
import type { CandleData } from '@/components/charts/advanced_chart/chart_scale';
import type { CandleInterval, TimeRange } from '@/components/modals/chart_pickers/chart_choices';
import { DATE_FORMATS } from '@/config/date_formats';
import { QOVA_CONFIG } from '@/config/qova_config';
import type { RequestOf, TickerValues } from '@/services/engine_calls';

const DAY = 86_400;

/** In seconds, as the engine counts them. */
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

type Loading = {
  /** Between the points of a line. */
  lineInterval: number;
  span: [count: number, unit: ManipulateType];
  /** Of whole days, as they are asked for, the last so-many-th part is shown. */
  part?: number;
};

const LOADINGS: Record<TimeRange, Loading> = {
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

const secondsOf = ({ value, interval, isCandle }: ChartChoice): number =>
  isCandle ? INTERVALS[interval] : LOADINGS[value].lineInterval;

/**
 * From a day in UTC to one on the phone, more than is needed rather than less. The engine counts to the last one's
 * beginning in UTC, where a Canadian evening is the next day already.
 */
export function historyRequest(
  instrumentId: number,
  choice: ChartChoice,
  now = Date.now(),
): RequestOf<'GetTickerHistory'> {
  return {
    OMSId: QOVA_CONFIG.apConfig.omsId,
    Interval: secondsOf(choice),
    FromDate: dayjs(now)
      .subtract(...LOADINGS[choice.value].span)
      .toISOString()
      .slice(0, DATE_FORMATS.SERVER_DATE_FORMAT.length),
    ToDate: dayjs(now).add(2, 'day').format(DATE_FORMATS.SERVER_DATE_FORMAT),
    InstrumentId: instrumentId,
  };
}

const candleOf = ([originalDate, high, low, open, close, volume]: TickerValues): CandleData => ({
  originalDate,
  high,
  low,
  open,
  close,
  volume,
});

export function candlesOf(rows: readonly TickerValues[], range: TimeRange): CandleData[] {
  const { part = 1 } = LOADINGS[range];
  return rows.slice(-Math.floor(rows.length / part)).map(candleOf); // all of them where the part would be none
}

/** A candle that grows takes its own place; a new one pushes the oldest out. */
export function withTicker(candles: readonly CandleData[], row: TickerValues): CandleData[] {
  const candle = candleOf(row);
  const isSame = ({ originalDate }: CandleData) => originalDate === candle.originalDate;
  return candles.some(isSame)
    ? candles.map((known) => (isSame(known) ? candle : known))
    : [...candles.slice(1), candle];
}
