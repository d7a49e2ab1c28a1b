import type { BigNumber } from '@/utils/decimal';

export type Side = 'Buy' | 'Sell';

export type OrderType =
  | 'Market'
  | 'Limit'
  | 'StopMarket'
  | 'StopLimit'
  | 'TrailingStopMarket'
  | 'TrailingStopLimit';

/** Good till cancelled, immediate or cancel, fill or kill. */
export type TimeInForce = 'GTC' | 'IOC' | 'FOK';

export type Peg = 'Last' | 'Bid' | 'Ask';

export interface OrderRequest {
  accountId: number;
  instrumentId: number;
  side: Side;
  type: OrderType;
  timeInForce: TimeInForce;
  quantity: BigNumber;
  limitPrice?: BigNumber;
  stopPrice?: BigNumber;
  /** How far a trailing stop stays behind the market, and its limit behind the stop. */
  trailingAmount?: BigNumber;
  limitOffset?: BigNumber;
  /** The price that it trails; a stop without one goes by the last trade. */
  peg?: Peg;
  /** A reserve order lets the book show only this much of it at a time. */
  displayQuantity?: BigNumber;
}

export interface Order extends OrderRequest {
  orderId: number;
  /** The first of the orders that replaced one another. */
  origOrderId: number;
  /** What is still open; `quantity` is what was ordered. */
  open: BigNumber;
  /** Paid or received so far, in the quote product, fees left aside. */
  value: BigNumber;
  /** What the account has on hold for it. */
  held: BigNumber;
  state: 'Working' | 'Rejected' | 'Canceled' | 'FullyExecuted';
  changeReason: ChangeReason;
  rejectReason?: RejectReason;
  receiveTime: number;
  updateTime: number;
}

export type ChangeReason =
  | 'NewInputAccepted'
  | 'NewInputRejected'
  | 'OtherRejected'
  | 'Trade'
  | 'SystemCanceledNoMoreMarket'
  | 'UserModified';

export type RejectReason =
  | 'Invalid_Order_Quantity'
  | 'Less_Than_Minimum_Quantity'
  | 'Invalid_Limit_Price'
  | 'Invalid_Stop_Price'
  | 'Invalid_Order_TickSize'
  | 'Invalid_Display_Qty'
  | 'Not_Enough_Funds'
  | 'No_Market'
  | 'Investment_Limit_Exceeded'
  | 'Unknown_Instrument';

export interface Trade {
  tradeId: number;
  instrumentId: number;
  price: BigNumber;
  quantity: BigNumber;
  buyOrderId: number;
  sellOrderId: number;
  /** The side that came to the book and took. */
  taker: Side;
  time: number;
  /** 0 the same price as the trade before, 1 higher, 2 lower. */
  direction: 0 | 1 | 2;
}
