/*
 * Turns the index of a chart period into the data interval in seconds and the start date for a
 * history request.
 */
import dayjs, { type ManipulateType } from 'dayjs';
import utc from 'dayjs/plugin/utc';
import { DATE_FORMATS } from '@/config/date_formats';

dayjs.extend(utc);

/** Periods of the price chart, with the seconds between two data points. */
const RANGES: [count: number, unit: ManipulateType, interval: number][] = [
  [1, 'day', 60],
  [2, 'day', 3600],
  [2, 'week', 14_400],
  [1, 'month', 43_200],
  [1, 'year', 86_400],
];

export function getChartParams(range: number): { interval: number; fromDate: string } {
  // An index outside the table, such as 5, gives interval 0 and today's date instead of throwing.
  if (!RANGES[range]) return { interval: 0, fromDate: dayjs().format(DATE_FORMATS.SERVER_DATE_FORMAT) };
  const [count, unit, interval] = RANGES[range];
  const fromDate = dayjs.utc().subtract(count, unit).format(DATE_FORMATS.SERVER_DATE_FORMAT);
  return { interval, fromDate };
}
