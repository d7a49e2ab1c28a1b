import type { BigNumber } from '@/utils/decimal';

export type Side = 'Buy' | 'Sell';

export type OrderType =
  | 'Market'
  | 'Limit'
  | 'StopMarket'
  | 'StopLimit'
  | 'TrailingStopMarket'
  | 'TrailingStopLimit';

/** How long an order stays open: good till cancelled, immediate or cancel, or fill or kill. */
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
  /** Distance between the market price and the stop price of a trailing order. */
  trailingAmount?: BigNumber;
  /** Distance between the stop price and the limit price of a trailing order. */
  limitOffset?: BigNumber;
  /** The price that a trailing order follows. By default, the price of the last trade. */
  peg?: Peg;
  /** The part of a reserve order's quantity that other customers can see. */
  displayQuantity?: BigNumber;
}

export interface Order extends OrderRequest {
  orderId: number;
  /** Id of the first order in a chain of replacements. */
  origOrderId: number;
  /** Quantity that hasn't been filled yet. `quantity` is the order's whole quantity. */
  open: BigNumber;
  /** Amount paid or received so far, without fees, in the currency of the price. */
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
  /** Side of the newer order, which matched an order in the book. */
  taker: Side;
  time: number;
  /** Price movement since the previous trade: 0 unchanged, 1 up, 2 down. */
  direction: 0 | 1 | 2;
}
