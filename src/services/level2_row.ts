/** One level of an order book, as the engine's arrays of ten are read. */
export type Level2Row = {
  MDUpdateID: number;
  AccountId: number;
  ActionDateTime: number;
  ActionType: number;
  LastTradePrice: number;
  OrderId: number;
  Price: number;
  /** The instrument's id. */
  ProductPairCode: number;
  Quantity: number;
  Side: number;
};
