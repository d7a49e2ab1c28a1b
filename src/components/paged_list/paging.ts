import { recordsOf } from '@/services/parse_list';
import type { AnyText } from '@/translations';
import { eachOnce } from '@/utils/each_once';
import type { Page } from '@/utils/newest_first';

/** What of a list has been loaded, and what it is doing. */
export type Pages<Row> = {
  rows: readonly Row[];
  /** How many records have come, those that were listed already included: the next page starts there. */
  received: number;
  isLoading: boolean;
  /** There is nothing behind the last row. */
  isWhole: boolean;
  /** Why the latest page could not be loaded, in words. */
  problem?: AnyText;
};

export const NO_PAGES: Pages<never> = { rows: [], received: 0, isLoading: true, isWhole: false };

type KeyOf<Row> = (row: Row) => string;

/** Each record of a page once. */
const rowsOf = <Row>(page: Page<Row>, keyOf: KeyOf<Row>): Row[] => eachOnce(recordsOf(page), keyOf);

/** It is never taken for the whole list, however short: the next page tells. */
export const firstPage = <Row>(page: Page<Row>, keyOf: KeyOf<Row>): Pages<Row> => ({
  rows: rowsOf(page, keyOf),
  received: page.length,
  isLoading: false,
  isWhole: false,
});

/**
 * The first page once more: its records take the places of those that are listed, what is new stands where the server
 * puts it, and the rows behind it stay. Begins anew when the two have nothing in common.
 */
export function renewed<Row>(pages: Pages<Row>, page: Page<Row>, keyOf: KeyOf<Row>): Pages<Row> {
  const records = rowsOf(page, keyOf);
  const keys = new Set(records.map(keyOf));
  const others = pages.rows.filter((row) => !keys.has(keyOf(row)));
  const known = pages.rows.length - others.length;
  if (!known) return firstPage(page, keyOf);
  return {
    rows: [...records, ...others],
    received: pages.received + records.length - known,
    isLoading: false,
    isWhole: pages.isWhole,
  };
}

/** After a failure it is the person who asks for more. */
export const wantsMore = ({ isLoading, isWhole, problem }: Pages<unknown>) =>
  !isLoading && !isWhole && !problem;

export const waiting = <Row>(pages: Pages<Row>): Pages<Row> => ({
  ...pages,
  isLoading: true,
  problem: undefined,
});

/** What is new at the top pushes records on into the next page, where they come a second time. */
export function nextPage<Row>(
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
    isWhole: page.length < size,
  };
}

export const failed = <Row>(pages: Pages<Row>, problem: AnyText): Pages<Row> => ({
  ...pages,
  isLoading: false,
  problem,
});
