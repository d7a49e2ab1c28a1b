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
  /** Distance between the market and a trailing stop. The next field is the distance between the stop and its limit. */
  trailingAmount?: BigNumber;
  limitOffset?: BigNumber;
  /** The price that a trailing stop follows. Without it, stops use the last trade. */
  peg?: Peg;
  /** Visible quantity of a reserve order. */
  displayQuantity?: BigNumber;
}

export interface Order extends OrderRequest {
  orderId: number;
  /** Id of the first order in a chain of replacements. */
  origOrderId: number;
  /** The remaining quantity. `quantity` is the original one. */
  open: BigNumber;
  /** Paid or received so far in the quote product, without fees. */
  value: BigNumber;
  /** Amount on hold for this order. */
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
  /** The side whose order matched an existing one. */
  taker: Side;
  time: number;
  /** Compared with the previous trade: 0 same price, 1 higher, 2 lower. */
  direction: 0 | 1 | 2;
}
