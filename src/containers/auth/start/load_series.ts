import dayjs from 'dayjs';
import type { Series } from '@/components/charts/range_chart/graph';
import { DATE_FORMATS } from '@/config/date_formats';
import { QOVA_CONFIG } from '@/config/qova_config';
import { type EngineFailure, WebSocketManager } from '@/services/web_socket_manager';
import { getChartParams } from './chart_params';

/** Index of the one-year period among the five periods of the price chart. */
const YEAR = 4;

/** Reduces a list of daily prices to one price per week. */
const keepWeekly = (days: Series) => days.filter((_, index) => index % 7 === 0);

/** Loads an instrument's prices for the five periods of its chart, one after another. */
export async function loadSeries(instrumentId: number, isWanted: () => boolean): Promise<Series[]> {
  const series: Series[] = [];
  for (let range = 0; range <= YEAR; range += 1) {
    const rows = await loadRange(instrumentId, range, isWanted);
    series.push(range === YEAR ? keepWeekly(rows) : rows);
  }
  return series;
}

/**
 * Returns an instrument's prices for one period of its chart. Returns an empty list if the engine refuses the request,
 * and retries if the connection is lost.
 */
async function loadRange(instrumentId: number, range: number, isWanted: () => boolean): Promise<Series> {
  while (isWanted()) {
    const { interval, fromDate } = getChartParams(range);
    try {
      const rows = await WebSocketManager.request('GetTickerHistory', {
        OMSId: QOVA_CONFIG.apConfig.omsId,
        Interval: interval,
        FromDate: fromDate,
        ToDate: dayjs().add(2, 'day').format(DATE_FORMATS.SERVER_DATE_FORMAT),
        InstrumentId: instrumentId,
      });
      return rows.map(([time, high]) => [time, high]);
    } catch (failure) {
      if (!(failure as EngineFailure).isUnanswered) break;
    }
  }
  return [];
}
