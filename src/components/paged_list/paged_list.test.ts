/*
 * Tests `PagedList` against a fake server whose records are numbers in an array. Tests that use
 * `start` can change this array, stop the server or delay its answers between calls to `loadFirst`
 * and `loadMore`, then compare the rows with what the server holds. The list and the server share
 * no state except through `fetchPage`, and `requested` records the index of each request.
 */
import { PagedList } from './paged_list';

const SIZE = 30;

/**
 * Creates a paged list and a server with `count` records, newest first. The server sends the first page immediately,
 * and the others after `server.pause` has settled.
 */
function start(count: number) {
  const server = {
    records: Array.from({ length: count }, (_, i) => count - i),
    isDown: false,
    pause: Promise.resolve(),
  };
  const requested: number[] = [];
  const list = new PagedList<number>({
    size: SIZE,
    keyOf: String,
    fetchPage: async (from) => {
      // Comes before the failure check, so that failed requests count too.
      requested.push(from);
      if (server.isDown) throw { isUnanswered: true };
      // The page is cut before the wait, so a delayed answer holds the records as they were when
      // it was requested.
      const page = server.records.slice(from, from + SIZE);
      if (from) await server.pause;
      return page;
    },
  });
  /** Scrolls to the end of the list again and again until no more pages are loaded. */
  const scroll = async () => {
    // Starts at -1 so that `loadMore` runs at least once. Ends when a call sends no request,
    // because the list is complete or has failed.
    for (let before = -1; before !== requested.length; ) {
      before = requested.length;
      await list.loadMore();
    }
  };
  return { server, requested, list, scroll };
}

// A page completes the list only if `loadMore` gets fewer than 30 records. After exactly 30
// records, the request from index 30 returns none. Of 75 records, the third page holds 15.
test.each([
  ['exactly one page', 30, [0, 30]],
  ['a short page', 3, [0, 3]],
  ['an empty page', 0, [0, 0]],
  ['two pages and a half', 75, [0, 30, 60]],
])('marks a list with %s as complete after its last page has loaded', async (_, count, requests) => {
  const { requested, list, scroll } = start(count);
  expect(list.pages).toMatchObject({ rows: [], isLoading: true });
  await list.loadFirst();
  expect(list.pages.isComplete).toBe(false);
  await scroll();
  expect(requested).toEqual(requests);
  expect(list.pages.rows).toHaveLength(count);
  expect(list.pages).toMatchObject({ isComplete: true, isLoading: false });
});

test.each([
  ['first', 0, []],
  ['next', 30, [0]],
])(
  'reports that the %s page failed to load, and requests this page again only when the user retries',
  async (_, loaded, before) => {
    const { server, requested, list, scroll } = start(45);
    if (loaded) await list.loadFirst();
    server.isDown = true;
    await (loaded ? list.loadMore() : list.loadFirst());
    // Sends no request, because `canLoadMore` returns false while `problem` is set.
    await scroll();
    expect(requested).toEqual([...before, loaded]);
    expect(list.pages.rows).toHaveLength(loaded);
    expect(list.pages).toMatchObject({ isLoading: false, problem: 'default_errors:exchange_unreachable' });

    server.isDown = false;
    await list.retry();
    await scroll();
    expect(list.pages.rows).toHaveLength(45);
    expect(list.pages.problem).toBeUndefined();
  },
);

test('leaves out invalid records without losing valid ones on the same page or the next', async () => {
  const { server, list, scroll } = start(70);
  const broken = new Set([69, 41, 12]);
  const read = server.records.slice.bind(server.records);
  server.records.slice = (from, to) =>
    read(from, to).map((one) => (broken.has(one) ? undefined : one)) as number[];
  await list.loadFirst();
  // The first page has 28 valid records of 30. The reload must leave `received` at 30 + 28 - 28 =
  // 30. Counting the invalid ones as new would give 32, and records 40 and 39 would be skipped.
  await list.loadFirst();
  await scroll();
  expect(list.pages.rows).toEqual(read().filter((one) => !broken.has(one)));
});

test('shows no record twice if new records arrive before the next page is requested', async () => {
  const { server, list, scroll } = start(70);
  await list.loadFirst();
  // Moves records 70 to 41 to index 30, so the next page consists of duplicates. It adds no rows
  // but raises `received` to 60, where record 40 now is.
  server.records.unshift(...Array.from({ length: 30 }, (_, i) => 100 - i));
  await scroll();
  expect(list.pages.rows).toEqual(Array.from({ length: 70 }, (_, i) => 70 - i));
});

test('shows every record even if a new one arrives while the next page is loading', async () => {
  const { server, list, scroll } = start(90);
  await list.loadFirst();
  await list.loadMore();
  let answer: (() => void) | undefined;
  server.pause = new Promise((done) => {
    answer = done;
  });
  // Not awaited: the request from index 60 stays open while the first page is reloaded. That
  // reload replaces `start`, so the late page is dropped and its records are requested again from
  // index 61.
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

test('shows a new record at the top after reloading only the first page', async () => {
  const { server, requested, list, scroll } = start(100);
  const { records } = server;
  await list.loadFirst();
  await list.loadMore();
  expect(list.pages.rows).toEqual(records.slice(0, 60));

  for (const record of [101, 102]) {
    records.unshift(record);
    const before = requested.length;
    await list.loadFirst();
    expect(requested).toHaveLength(before + 1);
  }
  expect(list.pages.rows).toEqual(records.slice(0, 62));
  // Makes index 62 point to record 41, which is already listed and must not appear twice.
  records.unshift(103);
  await scroll();
  await list.loadFirst();
  expect(list.pages.rows).toEqual(records);
});

test("keeps the server's order, even if an old record is at the top", async () => {
  const { server, list, scroll } = start(45);
  server.records.unshift(0);
  await list.loadFirst();
  expect(list.pages.rows).toEqual(server.records.slice(0, SIZE));
  await scroll();
  expect(list.pages.rows).toEqual(server.records);
});

test('replaces all rows if none of them is on the reloaded first page', async () => {
  const { server, list, scroll } = start(45);
  await list.loadFirst();
  await scroll();
  // The reloaded page holds 100 to 71. Keeping the old rows, which start at 45, would hide the gap
  // from 70 to 61.
  server.records.unshift(...Array.from({ length: 40 }, (_, i) => 100 - i));
  await list.loadFirst();
  expect(list.pages.rows).toEqual(server.records.slice(0, 30));
});

test('replaces the row of an updated record, and adds a new record at the top', async () => {
  const records = [
    { id: 2, state: 'open' },
    { id: 1, state: 'open' },
  ];
  const list = new PagedList({
    size: SIZE,
    keyOf: ({ id }) => String(id),
    fetchPage: async () => records,
  });
  await list.loadFirst();
  list.applyUpdate({ id: 1, state: 'filled' });
  list.applyUpdate({ id: 3, state: 'open' });
  expect(list.pages.rows.map(({ id, state }) => `${id} ${state}`)).toEqual(['3 open', '2 open', '1 filled']);
});
