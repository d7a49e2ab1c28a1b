import { PagedList } from './paged_list';

const SIZE = 30;

/** A list of a server that has so many records, the newest first, and answers when it is told to. */
function start(count: number) {
  const server = {
    records: Array.from({ length: count }, (_, i) => count - i),
    isDown: false,
    pause: Promise.resolve(),
  };
  const asked: number[] = [];
  const list = new PagedList<number>({
    size: SIZE,
    keyOf: String,
    timeOf: Number,
    read: async (from) => {
      asked.push(from);
      if (server.isDown) throw {};
      const page = server.records.slice(from, from + SIZE);
      if (from) await server.pause;
      return page;
    },
  });
  /** The list signals its end for as long as that brings anything. */
  const scroll = async () => {
    for (let before = -1; before !== asked.length; ) {
      before = asked.length;
      await list.loadMore();
    }
  };
  return { server, asked, list, scroll };
}

test.each([
  ['exactly one page', 30, [0, 30]],
  ['a short page', 3, [0, 3]],
  ['an empty page', 0, [0, 0]],
  ['two pages and a half', 75, [0, 30, 60]],
])('a list of %s ends with a page that is not full', async (_, count, requests) => {
  const { asked, list, scroll } = start(count);
  expect(list.pages).toMatchObject({ rows: [], isLoading: true });
  await list.loadFirst();
  expect(list.pages.isWhole).toBe(false);
  await scroll();
  expect(asked).toEqual(requests);
  expect(list.pages.rows).toHaveLength(count);
  expect(list.pages).toMatchObject({ isWhole: true, isLoading: false });
});

test.each([
  ['first', 0, []],
  ['next', 30, [0]],
])('a %s page that fails says so, and is asked for again only by the person', async (_, held, before) => {
  const { server, asked, list, scroll } = start(45);
  if (held) await list.loadFirst();
  server.isDown = true;
  await (held ? list.loadMore() : list.loadFirst());
  await scroll();
  expect(asked).toEqual([...before, held]);
  expect(list.pages.rows).toHaveLength(held);
  expect(list.pages).toMatchObject({ isLoading: false, problem: 'default_errors:exchange_unreachable' });

  server.isDown = false;
  await list.retry();
  await scroll();
  expect(list.pages.rows).toHaveLength(45);
  expect(list.pages.problem).toBeUndefined();
});

test('what is no record costs neither its page nor the next ones a row', async () => {
  const { server, list, scroll } = start(70);
  const broken = new Set([69, 41, 12]);
  const read = server.records.slice.bind(server.records);
  server.records.slice = (from, to) =>
    read(from, to).map((one) => (broken.has(one) ? undefined : one)) as number[];
  await list.loadFirst();
  await list.loadFirst();
  await scroll();
  expect(list.pages.rows).toEqual(read().filter((one) => !broken.has(one)));
});

test('records that came meanwhile make no row stand twice, and none is missed', async () => {
  const { server, list, scroll } = start(70);
  await list.loadFirst();
  server.records.unshift(...Array.from({ length: 30 }, (_, i) => 100 - i));
  await scroll();
  expect(list.pages.rows).toEqual(Array.from({ length: 70 }, (_, i) => 70 - i));
});

test('what is new comes to a long list without shortening it, and a next page that it overtook is read again', async () => {
  const { server, list, scroll } = start(90);
  await list.loadFirst();
  await list.loadMore();
  let answer: (() => void) | undefined;
  server.pause = new Promise((done) => {
    answer = done;
  });
  const late = list.loadMore();
  server.records.unshift(91);
  await list.loadFirst();
  answer?.();
  await late;
  expect(list.pages.rows).toEqual(server.records.slice(0, 61));
  expect(list.pages.isLoading).toBe(false);
  await scroll();
  expect(list.pages.rows).toEqual(server.records);
});

test.each([
  ['newest', true],
  ['oldest', false],
])('where the %s comes first, what is new stands on top, for one request', async (_, isNewestFirst) => {
  const { server, asked, list, scroll } = start(100);
  const { records } = server;
  const come = (record: number) => (isNewestFirst ? records.unshift(record) : records.push(record));
  const newest = (count: number) => [...records].sort((a, b) => b - a).slice(0, count);
  if (!isNewestFirst) records.reverse();
  await list.loadFirst();
  await list.loadMore();
  expect(list.pages.rows).toEqual(newest(60));

  for (const record of [101, 102]) {
    come(record);
    const before = asked.length;
    await list.loadFirst();
    expect(asked).toHaveLength(before + 1);
  }
  expect(list.pages.rows).toEqual(newest(62));
  come(103);
  await scroll();
  await list.loadFirst();
  expect(list.pages.rows).toEqual(newest(103));
});

test('a list that has nothing in common with the first page any more begins anew', async () => {
  const { server, list, scroll } = start(45);
  await list.loadFirst();
  await scroll();
  server.records.unshift(...Array.from({ length: 40 }, (_, i) => 100 - i));
  await list.loadFirst();
  expect(list.pages.rows).toEqual(server.records.slice(0, 30));
});

test('news of a record takes the place of its row, or stands above all others', async () => {
  const records = [
    { id: 2, state: 'open' },
    { id: 1, state: 'open' },
  ];
  const list = new PagedList({
    size: SIZE,
    keyOf: ({ id }) => String(id),
    timeOf: ({ id }) => id,
    read: async () => records,
  });
  await list.loadFirst();
  list.take({ id: 1, state: 'filled' });
  list.take({ id: 3, state: 'open' });
  expect(list.pages.rows.map(({ id, state }) => `${id} ${state}`)).toEqual(['3 open', '2 open', '1 filled']);
});
