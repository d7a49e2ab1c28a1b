/** What is no record keeps its place: a next page starts behind all that came. */
export type Page<Row> = (Row | undefined)[];

export type ListSource<Row> = {
  /** Records of a page; a shorter one is the last. */
  size: number;
  read: (startIndex: number) => Promise<Page<Row>>;
  /** Records can lack theirs. */
  timeOf: (row: Row) => number | null | undefined;
};

/**
 * Pages of a list, the newest records first. One that begins with the oldest is read from its end, which is looked for
 * once: from then on, what is new comes with the latest records that are known.
 */
export function newestFirst<Row>(source: ListSource<Row>): ListSource<Row>['read'] {
  const { size, read } = source;
  /** How many records a list has that begins with the oldest. */
  let end = 0;

  async function readFirst(): Promise<Page<Row>> {
    const from = Math.max(0, end - Math.floor(size * 0.75));
    let page = await read(from);
    if (from && !page.length) {
      end = 0; // the list has become shorter
      return readFirst();
    }
    if (!from && !isOldestFirst(page, source)) {
      end = 0;
      return page;
    }
    let found = from + page.length;
    if (page.length === size) {
      found = await findEnd(source, from);
      page = await read(found - size);
    }
    end = Math.max(end, found); // a later reading may have been quicker
    return [...page].reverse();
  }

  async function readNext(startIndex: number) {
    const to = end - startIndex;
    const from = Math.max(0, to - size);
    return to > 0 ? (await read(from)).slice(0, to - from).reverse() : [];
  }

  return (startIndex) => {
    if (!startIndex) return readFirst();
    return end ? readNext(startIndex) : read(startIndex);
  };
}

/** Where nothing tells, the list is taken as it comes. */
function isOldestFirst<Row>(page: Page<Row>, { timeOf }: ListSource<Row>) {
  const times = page.map((row) => row && timeOf(row)).filter((time) => !!time);
  return Number(times[0]) < Number(times.at(-1));
}

/** In pages, more than any list has: the search ends even if the server always answers with the same page. */
const MOST = 2 ** 16;

/** Where a list ends of which a full page begins at `from`. Its length hardly counts: each step is twice the last. */
async function findEnd<Row>({ size, read }: ListSource<Row>, from: number) {
  let full = 0;
  let empty = MOST;
  for (let page = 1; empty - full > 1; page = empty === MOST ? full * 2 : Math.floor((full + empty) / 2)) {
    const { length } = await read(from + page * size);
    if (length === size) full = page;
    else if (length) return from + page * size + length;
    else empty = page;
  }
  return from + empty * size;
}
