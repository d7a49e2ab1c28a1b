/**
 * One page of a list. Invalid records are undefined but stay in the page, because the position of the next page depends
 * on the number of received records.
 */
export type Page<Row> = (Row | undefined)[];

export type ListSource<Row> = {
  /** Number of records in a full page. A page with fewer records is the last one. */
  size: number;
  fetchPage: (startIndex: number) => Promise<Page<Row>>;
};
