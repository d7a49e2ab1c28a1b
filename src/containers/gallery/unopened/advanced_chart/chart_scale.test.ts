/*
 * Checks the calculations behind the chart without rendering it.
 */
import { candlePaths, volumePath } from './candle_paths';
import { type CandleData, getDomain, getTimeScale, levelsOf } from './chart_scale';
import { priceText, readingAt, readingsOf } from './crosshair_texts';

// For 24 candles the step is 8 and the offset 4, which selects 4, 12 and 20. For one candle the
// step is 0, and a remainder by 0 is `NaN`, so nothing is selected.
test.each([
  [24, [4, 12, 20]],
  [30, [5, 15, 25]],
  [90, [15, 45, 75]],
  [3, [0, 1, 2]],
  [1, []],
])(
  'labels about three candles with their times: chart of %i candles, labelled indices %j',
  (count, places) => {
    expect(getTimeScale(count)).toEqual(places);
  },
);

const candle = (open: number, close: number, volume: number): CandleData => ({
  originalDate: 0,
  open,
  close,
  high: 103,
  low: 100,
  volume,
});
/**
 * One candle rises, one falls and one stays level, with half, full and no volume.
 */
const CANDLES = [candle(101, 102, 5), candle(102, 101, 10), candle(102, 102, 0)];
const AREA = { width: 300, height: 60 };

test("shows the price and the candle at the finger's position", () => {
  const domain = getDomain(CANDLES);
  expect(levelsOf(domain).map(([, price]) => price.toFixed(2))).toEqual([
    '103.00',
    '102.00',
    '101.00',
    '100.00',
  ]);
  // A range of 3 over 60 pixels makes 0.05 per pixel. Position 80 lies below the price area, so
  // its price continues below the lowest one.
  expect([0, 30, 60, 80].map((y) => priceText(y, domain, AREA, 2))).toEqual([
    '$103.00',
    '$101.50',
    '$100.00',
    '$99.00',
  ]);
  const readings = readingsOf(CANDLES, 'HH:mm');
  const placeAt = (x: number) => readings.findIndex((one) => Object.is(one, readingAt(readings, x, 300)));
  // If the finger is to the left or right of the chart, the crosshair shows the first or last candle.
  expect([-5, 120, 500].map(placeAt)).toEqual([0, 1, 2]);
});

test('draws rising and falling candles, and a volume bar for each candle', () => {
  // A candle with equal opening and closing prices counts as rising.
  const { rise, fall } = candlePaths(CANDLES, getDomain(CANDLES), AREA);
  // Each candle closes exactly one box with a `Z`, so the number of `Z`s is the number of candles.
  expect([rise, fall].map((path) => path.split('Z').length - 1)).toEqual([2, 1]);
  const tops = [...volumePath(CANDLES, AREA).matchAll(/M\S+ ([\d.]+)/g)].map(
    ([, top]) => AREA.height - Number(top),
  );
  expect(tops).toEqual([30, 60, 0]);
});
