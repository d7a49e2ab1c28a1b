/*
 * Runs `newestFirst` against simulated servers that send records in either order. The helper
 * `start` serves slices of one array and logs the start index of each request, so the tests can
 * check both the order of the rows and the cost of the search for the end.
 */
import { newestFirst } from './newest_first';

const SIZE = 30;

/** Creates a simulated server with a list of records, oldest first. Each record is a number, which is also its time. */
function start(count: number) {
  const records = Array.from({ length: count }, (_, i) => i + 1);
  const requests: number[] = [];
  const read = newestFirst<number>({
    size: SIZE,
    fetchPage: async (from) => {
      requests.push(from);
      return records.slice(from, from + SIZE);
    },
    timeOf: (time) => time,
  });
  const readAll = async () => {
    const rows = await read(0);
    // Stops at the first page that isn't full. With 60 records, a third, empty page ends the loop.
    for (let size = SIZE; size === SIZE; ) {
      const page = await read(rows.length);
      rows.push(...page);
      size = page.length;
    }
    return rows;
  };
  return { records, requests, read, readAll };
}

test.each([0, 1, 29, 30, 31, 60, 75, 90, 119, 120, 121, 1000])(
  'returns the newest of %d records first, in whichever order the server sends them',
  async (count) => {
    const { records, readAll } = start(count);
    const newest = [...records].reverse();
    expect(await readAll()).toEqual(newest);

    const turned = start(count);
    // Reverses in place, because `fetchPage` reads this same array.
    turned.records.reverse();
    expect(await turned.readAll()).toEqual(newest);
  },
);

test('needs few requests to find the end of a long list', async () => {
  const { records, requests, read } = start(10_000);
  expect(await read(0)).toEqual(records.slice(-SIZE).reverse());
  // Takes 20 requests: the first page, 10 while the page number doubles up to 512, 8 to halve the
  // gap down to page 333 with its 10 records, and one for the rows.
  expect(requests.length).toBeLessThan(25);
});

test.each([
  ['an old record at the top', [1, 9, 8, 7, 3], [1, 9, 8, 7, 3]],
  ['a new record at the top', [9, 1, 2, 3, 4], [4, 3, 2, 1, 9]],
  ['some unknown times', [0, 1, 2, 0], [0, 2, 1, 0]],
  ['equal times', [5, 5], [5, 5]],
  ['no times', [0, 0], [0, 0]],
])(
  'detects whether the oldest or newest record comes first in a list with %s',
  async (_, times, expected) => {
    const read = newestFirst<number>({ size: SIZE, fetchPage: async () => times, timeOf: (time) => time });
    expect(await read(0)).toEqual(expected);
  },
);

test('stops loading if the server returns the same page for every request', async () => {
  const page = Array.from({ length: SIZE }, (_, i) => i);
  const read = newestFirst({ size: SIZE, fetchPage: async () => page, timeOf: (time: number) => time });
  // Each page looks full, so the search ends only when the doubling reaches `MAX_PAGES`.
  expect(await read(0)).toEqual([...page].reverse());
});
