/** An interval of the chart, such as one hour. Messages to the chart page contain only its `value`. */
export type ChartInterval = { title: string; value: string };

const M1 = { title: '1m', value: '1' };
const M5 = { title: '5m', value: '5' };
const M15 = { title: '15m', value: '15' };
const M30 = { title: '30m', value: '30' };
const H1 = { title: '1h', value: '60' };
const H4 = { title: '4h', value: '240' };
const H6 = { title: '6h', value: '360' };
const H12 = { title: '12h', value: '720' };
const D1 = { title: '1D', value: '1D' };
const W1 = { title: '1W', value: '7D' };

export const MAIN_CHART_INTERVALS: ChartInterval[] = [M15, H1, H4, D1];
export const MORE_CHART_INTERVALS: ChartInterval[] = [M1, M5, M30, H6, H12, W1];
export const FULL_SCREEN_CHART_INTERVALS: ChartInterval[] = [M1, M5, M15, M30, H1, H4, H6, H12, D1, W1];
