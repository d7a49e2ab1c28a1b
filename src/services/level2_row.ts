/** One price level of an order book. The engine sends it as an array of ten values. */
export type Level2Row = {
  MDUpdateID: number;
  AccountId: number;
  ActionDateTime: number;
  ActionType: number;
  LastTradePrice: number;
  OrderId: number;
  Price: number;
  /** Id of the instrument. */
  ProductPairCode: number;
  Quantity: number;
  Side: number;
};
