import { BigNumber } from '@/utils/decimal';
import { type Level, shownOf } from '../engine/book';
import type { Fill } from '../engine/matching';
import type { Order, Side, Trade } from '../engine/order';
import { worth } from '../prices';
import type { World } from '../types';

// The engine's records as they are sent: capitalised keys, names of enumeration members, amounts as numbers.

export const OMS_ID = 1;
const number = (value: BigNumber.Value = 0) => new BigNumber(value).toNumber();
const sideNumber = (side: Side) => (side === 'Buy' ? 0 : 1);

export function orderRecord(order: Order, world: World) {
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
    Quantity: number(order.open),
    OrigQuantity: number(order.quantity),
    DisplayQuantity: number(shownOf(order)),
    QuantityExecuted: number(executed),
    Price: number(order.limitPrice),
    StopPrice: number(order.stopPrice),
    AvgPrice: executed.isZero() ? 0 : number(order.value.div(executed).dp(8)),
    GrossValueExecuted: number(order.value),
    LastTradePrice: number(world.engine.book(order.instrumentId)?.lastPrice),
    ReceiveTime: order.receiveTime,
    LastUpdatedTime: order.updateTime,
    // only executed orders have a trade time
    TradeTimeMS: executed.isZero() ? undefined : order.updateTime,
  };
}

export function fillRecord({ order, trade, fee, feeProductId, role }: Fill) {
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
    Quantity: number(trade.quantity),
    RemainingQuantity: number(order.open),
    Price: number(trade.price),
    Value: number(trade.price.times(trade.quantity)),
    Fee: number(fee),
    FeeProductId: feeProductId,
    MakerTaker: role,
    TradeTimeMS: trade.time,
    IsBlockTrade: false,
  };
}

/** Public trades are sent as rows of ten values. */
export const tradeRow = (trade: Trade) => [
  trade.tradeId,
  trade.instrumentId,
  number(trade.quantity),
  number(trade.price),
  trade.buyOrderId,
  trade.sellOrderId,
  trade.time,
  trade.direction,
  sideNumber(trade.taker),
  0,
];

/** Change of one price level: 0 new, 1 changed, 2 removed. */
export type LevelChange = 0 | 1 | 2;

export const levelRow = (
  change: LevelChange,
  level: Level & { side: Side },
  market: { updateId: number; time: number; lastPrice: BigNumber; instrumentId: number },
) => [
  market.updateId,
  level.orders,
  market.time,
  change,
  number(market.lastPrice),
  level.orders,
  number(level.price),
  market.instrumentId,
  change === 2 ? 0 : number(level.quantity),
  sideNumber(level.side),
];

export function positionRecord(world: World, accountId: number, productId: number) {
  const { amount, hold } = world.accounts.position(accountId, productId);
  const symbol = world.config.products.find((product) => product.productId === productId)?.symbol ?? '';
  return {
    OMSId: OMS_ID,
    AccountId: accountId,
    ProductId: productId,
    ProductSymbol: symbol,
    NotionalProductSymbol: 'CAD',
    NotionalValue: number(amount.times(worth(world, symbol, 'CAD')).dp(2)),
    Amount: number(amount),
    Hold: number(hold),
    PendingDeposits: 0,
    PendingWithdraws: 0,
  };
}

export const rejectionRecord = (order: Order) => ({
  OMSId: OMS_ID,
  AccountId: order.accountId,
  InstrumentId: order.instrumentId,
  OrderId: order.orderId,
  ClientOrderId: 0,
  Status: 'Rejected',
  RejectReason: order.rejectReason,
});
