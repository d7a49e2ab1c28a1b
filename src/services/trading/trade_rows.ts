type Amount = number | string;

/** A public trade as the engine sends it. */
export type TradeValues = readonly [
  tradeId: number,
  instrumentId: number,
  quantity: Amount,
  price: Amount,
  order1: number,
  order2: number,
  tradeTime: number,
  direction: number,
  side: number,
  isBlockTrade: number | boolean,
];

export type TradeRow = {
  TradeId: number;
  /** Id of the instrument. */
  ProductPairCode: number;
  Quantity: number;
  Price: number;
  Order1: number;
  Order2: number;
  TradeTime: number;
  Direction: number;
  Side: number;
  IsBlockTrade: boolean;
};

/** Converts public trades and sorts them, latest first. */
export const convertTrades = (trades?: readonly (TradeValues | null | undefined)[] | null): TradeRow[] =>
  (trades ?? [])
    .filter((trade) => trade !== null && trade !== undefined)
    .map((trade) => ({
      TradeId: trade[0],
      ProductPairCode: trade[1],
      Quantity: Number(trade[2]),
      Price: Number(trade[3]),
      Order1: trade[4],
      Order2: trade[5],
      TradeTime: trade[6],
      Direction: trade[7],
      Side: trade[8],
      IsBlockTrade: Boolean(trade[9]),
    }))
    .sort((a, b) => b.TradeId - a.TradeId);
