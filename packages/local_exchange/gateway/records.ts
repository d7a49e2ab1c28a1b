/*
 * Converts orders, fills, trades, book levels and account positions to plain objects and lists
 * that can be written as JSON. The converters change nothing and keep no state. Each result is a
 * snapshot of the moment of the call, so a record must be created again after its order or
 * position has changed. Decimal amounts become ordinary numbers only here, at the last step, after
 * the arithmetic on them is done.
 */
import { BigNumber } from '@/utils/decimal';
import { getVisibleQuantity, type Level } from '../engine/book';
import type { Fill } from '../engine/matching';
import type { Order, Side, Trade } from '../engine/order';
import { getExchangeRate } from '../prices';
import type { World } from '../types';

/**
 * The functions in this file create records in the format of the engine: with capitalised keys, names of enumeration
 * members, and amounts as numbers.
 */

export const OMS_ID = 1;
/**
 * An absent amount becomes 0, which is how a market order gets a `Price` of 0.
 */
const toNumber = (value: BigNumber.Value = 0) => new BigNumber(value).toNumber();
const toSideNumber = (side: Side) => (side === 'Buy' ? 0 : 1);

export function toOrderRecord(order: Order, world: World) {
  // `open` is the part that is still unfilled. If 0.5 of an order for 2 units is open, `executed`
  // is 1.5. The record then has a `Quantity` of 0.5 and an `OrigQuantity` of 2. With a filled
  // value of 150, `AvgPrice` is 150 / 1.5 = 100. Unfilled orders skip this division, because 0 / 0
  // would give NaN.
  const executed = order.quantity.minus(order.open);
  return {
    OMSId: OMS_ID,
    Account: order.accountId,
    Instrument: order.instrumentId,
    OrderId: order.orderId,
    OrigOrderId: order.origOrderId,
    ClientOrderId: 0,
    OrigClOrdId: 0,
    Side: order.side,
    OrderType: order.type,
    OrderState: order.state,
    ChangeReason: order.changeReason,
    RejectReason: order.rejectReason ?? '',
    Quantity: toNumber(order.open),
    OrigQuantity: toNumber(order.quantity),
    DisplayQuantity: toNumber(getVisibleQuantity(order)),
    QuantityExecuted: toNumber(executed),
    Price: toNumber(order.limitPrice),
    StopPrice: toNumber(order.stopPrice),
    AvgPrice: executed.isZero() ? 0 : toNumber(order.value.div(executed).dp(8)),
    GrossValueExecuted: toNumber(order.value),
    LastTradePrice: toNumber(world.engine.book(order.instrumentId)?.lastPrice),
    ReceiveTime: order.receiveTime,
    LastUpdatedTime: order.updateTime,
    // Orders that haven't been filled at all have no trade time.
    TradeTimeMS: executed.isZero() ? undefined : order.updateTime,
  };
}

/**
 * Describes a trade from the view of one of its two orders, so the side, fee and role are those of
 * that order. `RemainingQuantity` is read from the order at the time of the call, not stored with
 * the trade.
 */
export function toFillRecord({ order, trade, fee, feeProductId, role }: Fill) {
  return {
    OMSId: OMS_ID,
    AccountId: order.accountId,
    InstrumentId: order.instrumentId,
    TradeId: trade.tradeId,
    ExecutionId: trade.tradeId,
    OrderId: order.orderId,
    ClientOrderId: 0,
    Side: order.side,
    OrderType: order.type,
    Quantity: toNumber(trade.quantity),
    RemainingQuantity: toNumber(order.open),
    Price: toNumber(trade.price),
    Value: toNumber(trade.price.times(trade.quantity)),
    Fee: toNumber(fee),
    FeeProductId: feeProductId,
    MakerTaker: role,
    TradeTimeMS: trade.time,
    IsBlockTrade: false,
  };
}

/** Converts a public trade to the list of ten values that the engine sends. */
export const toTradeRow = (trade: Trade) => [
  trade.tradeId,
  trade.instrumentId,
  toNumber(trade.quantity),
  toNumber(trade.price),
  trade.buyOrderId,
  trade.sellOrderId,
  trade.time,
  trade.direction,
  toSideNumber(trade.taker),
  0,
];

/** Change of one price in an order book: 0 added, 1 changed, 2 removed. */
export type LevelChange = 0 | 1 | 2;

/**
 * Clients read these values by position, so their order must not change. A removed price is sent
 * with the quantity 0, whatever quantity `level` still has.
 */
export const toLevelRow = (
  change: LevelChange,
  level: Level & { side: Side },
  market: { updateId: number; time: number; lastPrice: BigNumber; instrumentId: number },
) => [
  market.updateId,
  level.orders,
  market.time,
  change,
  toNumber(market.lastPrice),
  level.orders,
  toNumber(level.price),
  market.instrumentId,
  change === 2 ? 0 : toNumber(level.quantity),
  toSideNumber(level.side),
];

/**
 * The notional value is the amount times the exchange rate to Canadian dollars, rounded to cents.
 * For example, 0.5 units at a rate of 128,450 are worth 64,225. A product that isn't in the
 * configuration gets an empty symbol.
 */
export function toPositionRecord(world: World, accountId: number, productId: number) {
  const { amount, hold } = world.accounts.position(accountId, productId);
  const symbol = world.config.products.find((product) => product.productId === productId)?.symbol ?? '';
  return {
    OMSId: OMS_ID,
    AccountId: accountId,
    ProductId: productId,
    ProductSymbol: symbol,
    NotionalProductSymbol: 'CAD',
    NotionalValue: toNumber(amount.times(getExchangeRate(world, symbol, 'CAD')).dp(2)),
    Amount: toNumber(amount),
    Hold: toNumber(hold),
    PendingDeposits: 0,
    PendingWithdraws: 0,
  };
}

/**
 * Keeps the underscores in the reason, unlike the reply to the order request, which has spaces.
 */
export const toRejectionRecord = (order: Order) => ({
  OMSId: OMS_ID,
  AccountId: order.accountId,
  InstrumentId: order.instrumentId,
  OrderId: order.orderId,
  ClientOrderId: 0,
  Status: 'Rejected',
  RejectReason: order.rejectReason,
});
