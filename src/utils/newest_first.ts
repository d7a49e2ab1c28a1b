import type { ListSource, Page } from './list_source';

type DatedSource<Row> = ListSource<Row> & {
  /** Returns the time of a record in ms, or 0 if unknown. */
  timeOf: (row: Row) => number;
};

/**
 * Returns a function that loads a list page by page, newest records first. If the server starts with the oldest
 * records, the function first searches for the last page.
 */
export function newestFirst<Row>(source: DatedSource<Row>): ListSource<Row>['fetchPage'] {
  const { size, fetchPage } = source;
  /**
   * Number of records on the server if the server sends the oldest records first, because pages are then counted from
   * the end. Otherwise, 0.
   */
  let end = 0;

  return async (startIndex) => {
    if (!startIndex) {
      const page = await fetchPage(0);
      if (!isOldestFirst(page, source)) return page;
      end = page.length < size ? page.length : await findEnd(source);
    }
    if (!end) return fetchPage(startIndex);
    const to = end - startIndex;
    const from = Math.max(0, to - size);
    return to > 0 ? (await fetchPage(from)).slice(0, to - from).reverse() : [];
  };
}

/**
 * Returns true if the records of a page are mostly sorted from the oldest to the newest. Compares all neighbouring
 * records, because a single record can be out of order.
 */
function isOldestFirst<Row>(page: Page<Row>, { timeOf }: DatedSource<Row>) {
  const times = page.flatMap((row) => (row && timeOf(row)) || []);
  let steps = 0;
  times.forEach((time, index) => {
    steps += Math.sign(time - (times[index - 1] ?? time));
  });
  return steps > 0;
}

/**
 * Maximum number of pages in a list. Without this limit, the search for the last page would never end if the server
 * always returned the same page.
 */
const MAX_PAGES = 2 ** 16;

/**
 * Returns the number of records on the server. The server doesn't report this number, so the function requests pages
 * until it finds the last one. It assumes that the first page is full.
 */
async function findEnd<Row>({ size, fetchPage }: ListSource<Row>) {
  let full = 0;
  let empty = MAX_PAGES;
  let page = 1;
  while (empty - full > 1) {
    const { length } = await fetchPage(page * size);
    if (length === size) full = page;
    else if (length) return page * size + length;
    else empty = page;
    page = empty === MAX_PAGES ? full * 2 : Math.floor((full + empty) / 2);
  }
  return empty * size;
}
