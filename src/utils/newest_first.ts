/**
 * One page of a list. Invalid records are undefined but stay in the page, because the position of the next page depends
 * on the number of received records.
 */
export type Page<Row> = (Row | undefined)[];

export type ListSource<Row> = {
  /** Number of records in a full page. A page with fewer records is the last one. */
  size: number;
  fetchPage: (startIndex: number) => Promise<Page<Row>>;
  timeOf: (row: Row) => number | null | undefined;
};

/**
 * Returns a function that loads a list page by page, newest records first. If the server starts with the oldest
 * records, the function first searches for the last page.
 */
export function newestFirst<Row>(source: ListSource<Row>): ListSource<Row>['fetchPage'] {
  const { size, fetchPage } = source;
  /**
   * Length of the list if the server starts with the oldest record, otherwise 0. Pages of such a list are counted from
   * its end.
   */
  let end = 0;

  async function fetchFirst(): Promise<Page<Row>> {
    const from = Math.max(0, end - Math.floor(size * 0.75));
    let page = await fetchPage(from);
    if (from && !page.length) {
      end = 0; // The list is now shorter than at the previous call, so its end has to be searched again.
      return fetchFirst();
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
    end = Math.max(end, found); // a parallel call may have found more records
    return [...page].reverse();
  }

  async function fetchNext(startIndex: number) {
    const to = end - startIndex;
    const from = Math.max(0, to - size);
    return to > 0 ? (await fetchPage(from)).slice(0, to - from).reverse() : [];
  }

  return (startIndex) => {
    if (!startIndex) return fetchFirst();
    return end ? fetchNext(startIndex) : fetchPage(startIndex);
  };
}

/**
 * Returns true if the first record of a page is older than the last one. Returns false if the times are missing or
 * equal.
 */
function isOldestFirst<Row>(page: Page<Row>, { timeOf }: ListSource<Row>) {
  const times = page.map((row) => row && timeOf(row)).filter((time) => !!time);
  return Number(times[0]) < Number(times.at(-1));
}

/** Maximum number of pages. It ends the search for the last page if the server always returns the same page. */
const MAX_PAGES = 2 ** 16;

/**
 * Returns the length of a list, found with an exponential search. The page that starts at index `from` must be full.
 */
async function findEnd<Row>({ size, fetchPage }: ListSource<Row>, from: number) {
  let full = 0;
  let empty = MAX_PAGES;
  let page = 1;
  while (empty - full > 1) {
    const { length } = await fetchPage(from + page * size);
    if (length === size) full = page;
    else if (length) return from + page * size + length;
    else empty = page;
    page = empty === MAX_PAGES ? full * 2 : Math.floor((full + empty) / 2);
  }
  return from + empty * size;
}
