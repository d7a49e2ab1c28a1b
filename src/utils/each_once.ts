/** The records of a list, each once by its id: of two the later counts. What has no id can't be told from others, and stays. */
export const eachOnce = <Item>(list: readonly Item[], idOf: (item: Item) => unknown): Item[] => [
  ...new Map(list.map((item) => [idOf(item) ?? item, item])).values(),
];
