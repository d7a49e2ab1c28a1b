import { newestFirst } from './newest_first';

const TIMES = [1, 2, 3, 4, 5, 6, 7];

test.each([
  ['the oldest', TIMES],
  ['the newest', [...TIMES].reverse()],
])('a list that begins with %s is read from its newest record on', async (_, list) => {
  const read = newestFirst({
    size: 3,
    read: async (start) => list.slice(start, start + 3),
    timeOf: (time: number) => time,
  });
  const pages = [await read(0), await read(3), await read(6)];
  expect(pages).toEqual([[7, 6, 5], [4, 3, 2], [1]]);
  expect(await read(0)).toEqual([7, 6, 5]);
});
