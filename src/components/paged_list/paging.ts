import { recordsOf } from '@/services/parse_list';
import type { AnyText } from '@/translations';
import type { Page } from '@/utils/list_source';
import { uniqueBy } from '@/utils/unique_by';

/** Loaded rows and loading state of a list. */
export type Pages<Row> = {
  rows: readonly Row[];
  /** Number of records received, including duplicates that are not shown. The next page starts at this index. */
  received: number;
  isLoading: boolean;
  /** True once all records have been loaded. */
  isComplete: boolean;
  /** Message to the user about the latest page that failed to load. */
  problem?: AnyText;
};

export const NO_PAGES: Pages<never> = { rows: [], received: 0, isLoading: true, isComplete: false };

type KeyOf<Row> = (row: Row) => string;

/** Returns the valid records of a page without duplicates. */
const rowsOf = <Row>(page: Page<Row>, keyOf: KeyOf<Row>): Row[] => uniqueBy(recordsOf(page), keyOf);

/**
 * Creates a list from its first page. Only `appendPage` can mark a list as complete, so the app requests a second page
 * even if the first one is short.
 */
const firstPage = <Row>(page: Page<Row>, keyOf: KeyOf<Row>): Pages<Row> => ({
  rows: rowsOf(page, keyOf),
  received: page.length,
  isLoading: false,
  isComplete: false,
});

/**
 * Merges a reloaded first page into a list. Updates the records that are already in the list, adds new ones in the
 * server's order, and keeps the rows below. If the page and the list have no record in common, the page replaces the
 * whole list.
 */
export function refreshFirstPage<Row>(pages: Pages<Row>, page: Page<Row>, keyOf: KeyOf<Row>): Pages<Row> {
  const records = rowsOf(page, keyOf);
  const keys = new Set(records.map(keyOf));
  const others = pages.rows.filter((row) => !keys.has(keyOf(row)));
  const known = pages.rows.length - others.length;
  if (!known) return firstPage(page, keyOf);
  return {
    rows: [...records, ...others],
    received: pages.received + records.length - known,
    isLoading: false,
    isComplete: pages.isComplete,
  };
}

/**
 * Returns true if scrolling down may load the next page. After a failed request, returns false until the user or the
 * retry timer repeats this request.
 */
export const canLoadMore = ({ isLoading, isComplete, problem }: Pages<unknown>) =>
  !isLoading && !isComplete && !problem;

export const startLoading = <Row>(pages: Pages<Row>): Pages<Row> => ({
  ...pages,
  isLoading: true,
  problem: undefined,
});

/**
 * Adds the next page to a list. Leaves out records that are already listed, because new records at the top move older
 * ones to the next page.
 */
export function appendPage<Row>(
  pages: Pages<Row>,
  page: Page<Row>,
  size: number,
  keyOf: KeyOf<Row>,
): Pages<Row> {
  const listed = new Set(pages.rows.map(keyOf));
  return {
    rows: [...pages.rows, ...rowsOf(page, keyOf).filter((row) => !listed.has(keyOf(row)))],
    received: pages.received + page.length,
    isLoading: false,
    isComplete: page.length < size,
  };
}

export const markFailed = <Row>(pages: Pages<Row>, problem: AnyText): Pages<Row> => ({
  ...pages,
  isLoading: false,
  problem,
});
