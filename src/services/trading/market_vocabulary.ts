export { OrderSide } from 'engine_model/orders/enumerations';

/** The columns by which tables of orders, deposits and withdrawals are known. */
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
