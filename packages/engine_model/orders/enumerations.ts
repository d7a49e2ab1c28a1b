/**
 * Names the numbers and strings that describe orders. Numeric enumerations map both ways at run
 * time, so `TransformApEnum` can turn "Sell" or 1 into 1. Changing a name or number therefore
 * changes which payloads are recognized.
 */
export enum OrderSide {
  Buy = 0,
  Sell = 1,
  Short = 2,
  Unknown = 3,
}

export enum OrderType {
  Unknown = 0,
  Market = 1,
  Limit = 2,
  StopMarket = 3,
  StopLimit = 4,
  TrailingStopMarket = 5,
  TrailingStopLimit = 6,
  BlockTrade = 7,
}

export enum OrderState {
  Unknown = 0,
  Working = 1,
  Rejected = 2,
  Canceled = 3,
  Expired = 4,
  FullyExecuted = 5,
}

export enum OrderTimeInForceType {
  Unknown = 0,
  GTC = 1,
  OPG = 2,
  IOC = 3,
  FOK = 4,
  GTX = 5,
  GTD = 6,
}

/**
 * Has no member 0, so `TransformApEnum` would turn null into undefined here, not into an unknown
 * member.
 */
export enum OrderPegPriceType {
  Last = 1,
  Bid = 2,
  Ask = 3,
  Midpoint = 4,
}

export enum OrderChangeReason {
  Unknown = 0,
  NewInputAccepted = 1,
  NewInputRejected = 2,
  OtherRejected = 3,
  Expired = 4,
  Trade = 5,
  SystemCanceledNoMoreMarket = 6,
  SystemCanceledBelowMinimum = 7,
  SystemCanceledPriceCollar = 8,
  SystemCanceledMarginFailed = 9,
  UserModified = 100,
}

export enum MakerTaker {
  Unknown = 0,
  Maker = 1,
  Taker = 2,
}

export enum OrderDirection {
  NoChange = 0,
  UpTick = 1,
  DownTick = 2,
}

/**
 * Compare with the values, not the member names, which lack the underscores. `TransformApEnum`
 * skips string members like these.
 */
export enum OrderRejectReason {
  InvalidOrderTickSize = 'Invalid_Order_TickSize',
  InvalidLimitPrice = 'Invalid_Limit_Price',
  InvalidStopPrice = 'Invalid_Stop_Price',
  LessThanMinimumQuantity = 'Less_Than_Minimum_Quantity',
  InvalidOrderQuantity = 'Invalid_Order_Quantity',
  InvalidDisplayQty = 'Invalid_Display_Qty',
}

export enum SendOrderStatus {
  Rejected = 'Rejected',
  Accepted = 'Accepted',
}
