type Source<Row> = {
  /** Records of a page; a shorter one is the last. */
  size: number;
  read: (startIndex: number) => Promise<Row[]>;
  timeOf: (row: Row) => number;
};

/** Pages of a list, the newest records first. One that begins with the oldest is read whole, for its end comes first. */
export function newestFirst<Row>({ size, read, timeOf }: Source<Row>): Source<Row>['read'] {
  let whole: Row[] | undefined;
  return async (startIndex) => {
    if (startIndex > 0) return whole?.slice(startIndex, startIndex + size) ?? read(startIndex);
    let page = await read(0);
    const [first, last] = [page[0], page.at(-1)];
    const isOldestFirst = first && last && timeOf(first) < timeOf(last);
    whole = isOldestFirst ? [...page] : undefined;
    if (!whole) return page;
    while (page.length === size) {
      page = await read(whole.length);
      whole.push(...page);
    }
    return whole.reverse().slice(0, size);
  };
}
