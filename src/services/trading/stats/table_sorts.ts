/** Columns of the tables of orders, deposits and withdrawals. */
export enum OrderTableColumn {
  Number = 0,
  Account = 1,
  Pair = 2,
  Type = 3,
  Order = 4,
  Size = 5,
  Price = 6,
  Fee = 7,
  Time = 8,
  Status = 9,
  Action = 10,
  Total = 11,
  ExecutionId = 12,
  Side = 13,
  Product = 14,
  Created = 15,
  Amount = 16,
  Edit = 17,
  Remove = 18,
}

export enum OrdersTableSortDirection {
  Ascending = 0,
  Descending = 1,
}

export type OrderTableSort = { sortBy: OrderTableColumn; direction?: OrdersTableSortDirection };

type Row = Record<string, unknown>;
type List<R> = readonly R[] | null | undefined;
type SortBy = <R extends Row>(list: readonly R[], field: string) => R[];

/** Creates a function that sorts rows in descending order. Rows with invalid values come last. */
const byKey =
  (keyOf: (value: unknown) => number): SortBy =>
  (list, field) => {
    // Runs for both rows of every comparison, so `keyOf` should stay cheap.
    const key = (row: Row) => keyOf(row[field]);
    // Sorts a copy, so the caller's list keeps its order. The swapped arguments make the order
    // descending, and rows with equal keys stay in their original order because the sort is
    // stable.
    return [...list].sort((a, b) => compare(key(b), key(a)));
  };

/**
 * Subtracting the keys instead would give NaN for two rows with the key -Infinity, and wouldn't
 * work for text.
 */
const compare = <Key extends number | string>(a: Key, b: Key) => (a > b ? 1 : a < b ? -1 : 0);
/**
 * NaN is neither above nor below any number, so it would count as equal to every key and make the
 * order inconsistent.
 */
const orLast = (key: number) => (Number.isNaN(key) ? Number.NEGATIVE_INFINITY : key);

export const sortByDate = byKey((value) => orLast(new Date(value as string | number).getTime()));
/**
 * `Number` turns null and "" into 0, so such rows are sorted as zeros. Only values that give NaN,
 * such as undefined or "x", come last.
 */
export const sortByNumber = byKey((value) => orLast(Number(value)));
/**
 * Compares by character code, so case matters. A missing value counts as "" and comes last.
 */
export const sortByString: SortBy = (list, field) =>
  [...list].sort((a, b) => compare((b[field] ?? '') as string, (a[field] ?? '') as string));

type Columns = { [column in OrderTableColumn]?: [sort: SortBy, field: string] };

/**
 * `Number` is not taken out of the enum here, because a constant of that name would hide the
 * global `Number` that the sort keys use.
 */
const { Time, Created, Pair, Type, Order, Size, Price, Status, Side, Total, Fee, Amount, Product } =
  OrderTableColumn;

const sortTable =
  (columns: Columns) =>
  <R extends Row>(list: List<R>, sort?: OrderTableSort): readonly R[] => {
    if (!list?.length) return [];
    // Returns the caller's own array, not a copy, which is why the result is read-only.
    if (!sort) return list;
    const [sortBy, field] = columns[sort.sortBy] ?? [];
    // A column without an entry keeps the order of the list. The copy is needed because `reverse`
    // below changes its array in place.
    const sorted = sortBy && field ? sortBy(list, field) : [...list];
    // A missing direction means descending. Ascending is the exact reverse, so invalid values come
    // first and equal rows swap their order: the prices 100, 9, x become x, 9, 100.
    return sort.direction === OrdersTableSortDirection.Ascending ? sorted.reverse() : sorted;
  };

export const sortOpenOrders = sortTable({
  [Time]: [sortByDate, 'ReceiveTime'],
  [Price]: [sortByNumber, 'Price'],
  [Size]: [sortByNumber, 'Quantity'],
  [Status]: [sortByString, 'OrderState'],
  [Order]: [sortByString, 'OrderType'],
  [Type]: [sortByString, 'Side'],
  [Pair]: [sortByNumber, 'Instrument'],
});

export const sortFilledOrders = sortTable({
  [Time]: [sortByDate, 'TradeTimeMS'],
  [Pair]: [sortByNumber, 'InstrumentId'],
  [OrderTableColumn.Number]: [sortByNumber, 'TradeId'],
  [Side]: [sortByString, 'Side'],
  [Order]: [sortByString, 'OrderType'],
  [Size]: [sortByNumber, 'Quantity'],
  [Price]: [sortByNumber, 'Price'],
  [Total]: [sortByNumber, 'Value'],
  [Fee]: [sortByNumber, 'Fee'],
  [OrderTableColumn.ExecutionId]: [sortByNumber, 'ExecutionId'],
});

/**
 * The size column uses `DisplayQuantity` here, but `Quantity` in the other two order tables.
 */
export const sortInactiveOrders = sortTable({
  [Time]: [sortByDate, 'ReceiveTime'],
  [Pair]: [sortByNumber, 'Instrument'],
  [Type]: [sortByString, 'Side'],
  [Status]: [sortByString, 'OrderState'],
  [Order]: [sortByString, 'OrderType'],
  [Size]: [sortByNumber, 'DisplayQuantity'],
  [Price]: [sortByNumber, 'Price'],
});

export const sortDeposits = sortTable({
  [Created]: [sortByDate, 'createdTimestamp'],
  [Amount]: [sortByNumber, 'amount'],
  [Status]: [sortByString, 'status'],
  [Product]: [sortByString, 'assetName'],
});

/**
 * The field names differ from those of deposits in their capitals. With a wrong name, every value
 * would be undefined and the rows would stay unsorted.
 */
export const sortWithdraws = sortTable({
  [Created]: [sortByDate, 'CreatedTimestamp'],
  [Amount]: [sortByNumber, 'Amount'],
  [Status]: [sortByString, 'Status'],
  [Product]: [sortByString, 'AssetName'],
});
