/*
 * Describes trades as the engine reports them, and the requests that list, subscribe to or submit
 * them. Most shapes are keyed records built from field definitions, while `RecentTrade` reads its
 * values by position from a list. The block-trade request and its response form a pair, with
 * `BlockTradeStatus` naming the possible outcomes.
 */
import { OmsOption } from './core/base_records';
import { boolean, number, text } from './core/fields';
import { record } from './core/record';
import { toNumber } from './core/to_number';
import { TransformApEnum } from './core/transform_ap_enum';
import { OrderSide, OrderType } from './orders/enumerations';
import { executionFields } from './orders/execution';

/**
 * The shared execution fields come first, so an entry below replaces one of the same name.
 * `orderType` and `side` also get an enum transform, unlike the plain numeric `side` of
 * `SubmitBlockTradeRequest`.
 */
export class Trade extends record({
  ...executionFields,
  omsId: number('OMSId'),
  clientOrderId: number('ClientOrderId'),
  insideAsk: number('InsideAsk'),
  insideAskSize: number('InsideAskSize'),
  insideBid: number('InsideBid'),
  insideBidSize: number('InsideBidSize'),
  isQuote: boolean('IsQuote'),
  orderId: number('OrderId'),
  orderType: number('OrderType', TransformApEnum(OrderType)),
  price: number('Price'),
  quantity: number('Quantity'),
  side: number('Side', TransformApEnum(OrderSide)),
  accountName: text('AccountName'),
  username: text('UserName'),
}) {}

/** A public trade, which the engine sends as a list of ten values. Amounts can be strings. */
export class RecentTrade {
  tradeId?: number;
  productPairCode?: number;
  quantity?: number;
  price?: number;
  order1?: number;
  order2?: number;
  tradeTime?: number;
  direction?: number;
  side?: number;
  isBlockTrade?: boolean;

  constructor(row?: readonly number[] | null) {
    // Without a row, every field stays undefined. An empty list passes this check, and
    // `isBlockTrade` then becomes false instead.
    if (!row) return;
    // The index alone decides the meaning of a value. Almost all fields are numbers, so the type
    // checker wouldn't notice two swapped positions.
    this.tradeId = row[0];
    this.productPairCode = row[1];
    // Only quantity and price are converted, because they can arrive as strings despite the
    // parameter's type. The other numbers are copied as they come.
    this.quantity = toNumber(row[2]);
    this.price = toNumber(row[3]);
    this.order1 = row[4];
    this.order2 = row[5];
    this.tradeTime = row[6];
    this.direction = row[7];
    this.side = row[8];
    // Turns 1 into true, and 0 or a missing tenth value into false.
    this.isBlockTrade = Boolean(row[9]);
  }
}

export class GetAccountTradesRequest extends record({
  ...OmsOption.fields,
  accountId: number('AccountId'),
  depth: number('Depth'),
  startIndex: number('StartIndex'),
  instrumentId: number('InstrumentId'),
  startTimestamp: number('StartTimestamp'),
  endTimestamp: number('EndTimestamp'),
}) {}

export class GetTradesHistoryRequest extends record({
  ...OmsOption.fields,
  accountId: number('AccountId'),
  startIndex: number('StartIndex'),
  instrumentId: number('InstrumentId'),
  tradeId: number('TradeId'),
  orderId: number('OrderId'),
  userId: number('UserId'),
  startTimestamp: number('StartTimestamp'),
  endTimestamp: number('EndTimestamp'),
  depth: number('Depth'),
  executionId: number('ExecutionId'),
}) {}

export class SubscribeTradesRequest extends record({}) {}

export class UnsubscribeTradesRequest extends record({}) {}

/**
 * The values match the text in `SubmitBlockTradeResponse.status`, so the two can be compared
 * directly.
 */
export enum BlockTradeStatus {
  Accepted = 'Accepted',
  Rejected = 'Rejected',
}

export class SubmitBlockTradeRequest extends record({
  ...OmsOption.fields,
  instrumentId: number('InstrumentId'),
  accountId: number('AccountId'),
  counterPartyId: text('CounterPartyId'),
  side: number('Side'), // Number from `OrderSide`, for example 0 for a purchase.
  quantity: number('Quantity'),
  limitPrice: number('LimitPrice'),
  lockedIn: boolean('LockedIn'),
  timestamp: number('Timestamp'),
}) {}

/**
 * The keys mix lower case and capitals, so copy their spelling exactly.
 */
export class SubmitBlockTradeResponse extends record({
  status: text('status'), // Result of a request for a block trade: "Accepted" or "Rejected".
  errormsg: text('errormsg'),
  orderId: number('OrderId'),
}) {}
