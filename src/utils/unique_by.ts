/** Removes items with the same id, except for the last of them. Keeps all items without an id. */
export const uniqueBy = <Item>(list: readonly Item[], idOf: (item: Item) => unknown): Item[] => [
  ...new Map(list.map((item) => [idOf(item) ?? item, item])).values(),
];
