/** An invalid record is `undefined` instead of missing, because the next page starts after all received records. */
export type Page<Row> = (Row | undefined)[];

export type ListSource<Row> = {
  /** Number of records per page. A page with fewer is the last one. */
  size: number;
  fetchPage: (startIndex: number) => Promise<Page<Row>>;
  timeOf: (row: Row) => number | null | undefined;
};

/**
 * Returns pages with the newest records first, whether the server starts with the newest or with the oldest ones. In the
 * second case it searches the end of the list once. Later calls start near the known end.
 */
export function newestFirst<Row>(source: ListSource<Row>): ListSource<Row>['fetchPage'] {
  const { size, fetchPage } = source;
  /** Known length of a list that starts with the oldest records, otherwise 0. */
  let end = 0;

  async function readFirst(): Promise<Page<Row>> {
    const from = Math.max(0, end - Math.floor(size * 0.75));
    let page = await fetchPage(from);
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
      page = await fetchPage(found - size);
    }
    end = Math.max(end, found); // a concurrent call may have found a later end
    return [...page].reverse();
  }

  async function readNext(startIndex: number) {
    const to = end - startIndex;
    const from = Math.max(0, to - size);
    return to > 0 ? (await fetchPage(from)).slice(0, to - from).reverse() : [];
  }

  return (startIndex) => {
    if (!startIndex) return readFirst();
    return end ? readNext(startIndex) : fetchPage(startIndex);
  };
}

/** Returns false if the times are missing or equal. */
function isOldestFirst<Row>(page: Page<Row>, { timeOf }: ListSource<Row>) {
  const times = page.map((row) => row && timeOf(row)).filter((time) => !!time);
  return Number(times[0]) < Number(times.at(-1));
}

/** Upper limit of pages, so that the search ends even if the server always returns the same page. */
const MAX_PAGES = 2 ** 16;

/** Returns the length of a list that has a full page at `from`. Doubles the step until it is past the end, then bisects. */
async function findEnd<Row>({ size, fetchPage }: ListSource<Row>, from: number) {
  let full = 0;
  let empty = MAX_PAGES;
  for (
    let page = 1;
    empty - full > 1;
    page = empty === MAX_PAGES ? full * 2 : Math.floor((full + empty) / 2)
  ) {
    const { length } = await fetchPage(from + page * size);
    if (length === size) full = page;
    else if (length) return from + page * size + length;
    else empty = page;
  }
  return from + empty * size;
}
