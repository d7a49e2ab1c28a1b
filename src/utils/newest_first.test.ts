import { newestFirst } from './newest_first';

const SIZE = 30;

/** Creates a simulated server with a list of records, oldest first. Each record is a number, which is also its time. */
function start(count: number) {
  const records = Array.from({ length: count }, (_, i) => i + 1);
  const requests: number[] = [];
  const network = { delay: 0 };
  const read = newestFirst<number>({
    size: SIZE,
    fetchPage: async (from) => {
      requests.push(from);
      const page = records.slice(from, from + SIZE);
      if (network.delay) await new Promise((done) => setTimeout(done, network.delay));
      return page;
    },
    timeOf: (time) => time,
  });
  const readAll = async () => {
    const rows = await read(0);
    for (let size = SIZE; size === SIZE; ) {
      const page = await read(rows.length);
      rows.push(...page);
      size = page.length;
    }
    return rows;
  };
  return { records, requests, network, read, readAll };
}

test.each([0, 1, 29, 30, 31, 60, 75, 90, 119, 120, 121, 1000])(
  'for a list of %d records, returns the newest first, in whichever order the server sends them',
  async (count) => {
    const { records, readAll } = start(count);
    const newest = [...records].reverse();
    expect(await readAll()).toEqual(newest);
    expect(await readAll()).toEqual(newest);

    const turned = start(count);
    turned.records.reverse();
    expect(await turned.readAll()).toEqual(newest);
  },
);

test('needs few requests to find the end of a long list, and only one to load new records', async () => {
  const { records, requests, read } = start(10_000);
  expect(await read(0)).toEqual(records.slice(-SIZE).reverse());
  expect(requests.length).toBeLessThan(25);

  requests.length = 0;
  records.push(10_001, 10_002);
  expect((await read(0)).slice(0, 3)).toEqual([10_002, 10_001, 10_000]);
  expect(requests).toHaveLength(1);

  records.push(...Array.from({ length: 100 }, (_, i) => 10_003 + i));
  expect(await read(0)).toEqual(records.slice(-SIZE).reverse());

  records.length = 3;
  expect(await read(0)).toEqual([3, 2, 1]);
});

test.each([
  ['some missing times', [null, 1, 2, undefined], [undefined, 2, 1, null]],
  ['equal times', [5, 5], [5, 5]],
  ['no times', [null, undefined], [null, undefined]],
])(
  'detects whether the oldest or newest record comes first in a list with %s',
  async (_, times, expected) => {
    const read = newestFirst<number | null | undefined>({
      size: SIZE,
      fetchPage: async () => times,
      timeOf: (time) => time,
    });
    expect(await read(0)).toEqual(expected);
  },
);

test('returns each record only once, even if the list grows or two requests run at the same time', async () => {
  const { records, network, read } = start(100);
  await Promise.all([read(0), read(0)]);
  network.delay = 20;
  const late = read(0);
  network.delay = 0;
  records.push(101);
  const second = records.slice(40, 70).reverse();
  expect(await read(SIZE)).toEqual(second);
  await read(0);
  await late;
  expect(await read(SIZE + 1)).toEqual(second);
});

test('stops loading if the server returns the same page for every request', async () => {
  const page = Array.from({ length: SIZE }, (_, i) => i);
  const read = newestFirst({ size: SIZE, fetchPage: async () => page, timeOf: (time: number) => time });
  expect(await read(0)).toEqual([...page].reverse());
});
