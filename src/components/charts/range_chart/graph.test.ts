import { buildGraph, type GraphLayout, pointAt, type Series } from './graph';

const PLACE: GraphLayout = { width: 100, height: 50, top: 0, spread: 'by_time' };

const drawn = (series: Series, place: Partial<GraphLayout> = {}) => {
  const { track, minPrice, maxPrice } = buildGraph(series, { ...PLACE, ...place });
  return { spots: track.map(({ x, y }) => [x, y]), limits: [minPrice, maxPrice] };
};

const RISE: Series = [
  [1000, 2],
  [1250, 4],
  [2000, 6],
];

test.each([
  [
    'points at distances that match their times',
    drawn(RISE),
    [
      [0, 50],
      [25, 25],
      [100, 0],
    ],
    [2, 6],
  ],
  [
    'points at equal distances',
    drawn(RISE, { spread: 'evenly' }),
    [
      [0, 50],
      [50, 25],
      [100, 0],
    ],
    [2, 6],
  ],
  [
    'a series that starts with the newest point',
    drawn([...RISE].reverse()),
    [
      [0, 50],
      [25, 25],
      [100, 0],
    ],
    [2, 6],
  ],
  [
    'a series without its missing value',
    drawn([
      [0, 2],
      [1, null],
      [4, 6],
    ]),
    [
      [0, 50],
      [100, 0],
    ],
    [2, 6],
  ],
  [
    'points with the same time at equal distances',
    drawn([
      [7, 2],
      [7, 6],
    ]),
    [
      [0, 50],
      [100, 0],
    ],
    [2, 6],
  ],
  [
    'a series of zeros at the bottom',
    drawn([
      [0, 0],
      [1, 0],
    ]),
    [
      [0, 50],
      [100, 50],
    ],
    [0, 0],
  ],
  [
    'a constant series at the top',
    drawn([
      [0, 8],
      [1, 8],
    ]),
    [
      [0, 0],
      [100, 0],
    ],
    [0, 8],
  ],
  ['nothing for a single point', drawn([[0, 8]]), [], [0, 0]],
  ['nothing for an empty series', drawn([]), [], [0, 0]],
])('a chart with time ranges draws %s', (_, { spots, limits }, expectedSpots, expectedLimits) => {
  expect(spots).toEqual(expectedSpots);
  expect(limits).toEqual(expectedLimits);
});

test.each([
  ['between two points', 62.5, { x: 62.5, y: 12.5, time: 1625, value: 5 }],
  ['on a point', 25, { x: 25, y: 25, time: 1250, value: 4 }],
  ['left of the line', -10, { x: 0, y: 50, time: 1000, value: 2 }],
  ['right of the line', 300, { x: 100, y: 0, time: 2000, value: 6 }],
])('the cursor stays on the chart line if the finger is %s', (_, x, expected) => {
  expect(pointAt(buildGraph(RISE, PLACE).track, x)).toEqual(expected);
});
