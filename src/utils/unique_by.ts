/** Keeps only the last item with each id, and all items without an id. */
export const uniqueBy = <Item>(list: readonly Item[], idOf: (item: Item) => unknown): Item[] => [
  ...new Map(list.map((item) => [idOf(item) ?? item, item])).values(),
];
