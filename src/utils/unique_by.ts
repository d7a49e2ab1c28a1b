/** Removes duplicates by id and keeps the last one. Items without an id are all kept. */
export const uniqueBy = <Item>(list: readonly Item[], idOf: (item: Item) => unknown): Item[] => [
  ...new Map(list.map((item) => [idOf(item) ?? item, item])).values(),
];
