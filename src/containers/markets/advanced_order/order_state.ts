import type { InstrumentConfig } from '@/config/web_config';
import type { Level2Row } from '@/services/level2_row';
import { bestPriceFor, levelsFor } from '@/services/trading/book';
import { sizeForTotal, totalForSize, totalOfQuantity } from '@/services/trading/book_amounts';
import { cutToSteps, getTotalDecimals } from '@/services/trading/decimals';
import { DEFAULT_CHOICES, pegPrice, unitPrice } from '@/services/trading/order_entry';
import {
  isTrailing,
  OrderSide,
  OrderType,
  type PegPriceType,
  type TimeInForce,
} from '@/services/trading/order_vocabulary';
import { type Balances, spentBy } from '@/services/trading/positions';
import { type BigNumber, decimalOrZero } from '@/utils/decimal';
import { type AdvancedOrderState, entryOf } from './order_fields';

/** What the amounts depend on, as it is now. */
export type AdvancedMarket = {
  instrument: InstrumentConfig;
  /** The newest rows of its book; nothing until the engine has told them. */
  levels?: readonly Level2Row[];
  /** Of the latest public trade; nothing before one is known. */
  lastTradePrice?: number;
  /** What trailing orders are measured from, where that isn't told by the book. */
  pegged?: (peg: PegPriceType) => number;
  /** What can be spent of both products; nothing until the engine has told. */
  balances?: Balances;
};

export type AdvancedEdit =
  | { orderSize: string }
  | { secondField: string }
  | { thirdField: string }
  | { percent: number }
  | { chosenPeg: PegPriceType }
  | { chosenTimeInForce: TimeInForce }
  /** Another one of these two begins anew. */
  | { tradeSide: OrderSide }
  | { chosenOrderType: OrderType };

export const resetFields = (chosenOrderType: OrderType, tradeSide: OrderSide): AdvancedOrderState => ({
  chosenOrderType,
  tradeSide,
  orderSize: '',
  secondField: '',
  thirdField: '',
  orderTotal: '',
  activePercent: 0,
  isTotalLocked: false,
  chosenPeg: DEFAULT_CHOICES.peg,
  chosenTimeInForce: DEFAULT_CHOICES.timeInForce,
});

/** Cents, whatever the market's price is counted in. */
const TOTAL_DECIMALS = 2;

export function editOrder(
  state: AdvancedOrderState,
  edit: AdvancedEdit,
  market: AdvancedMarket,
): AdvancedOrderState {
  const { chosenOrderType, tradeSide } = { ...state, ...edit };
  const isAnother = chosenOrderType !== state.chosenOrderType || tradeSide !== state.tradeSide;
  if (isAnother) return resetFields(chosenOrderType, tradeSide);
  if ('chosenOrderType' in edit || 'tradeSide' in edit) return state;
  if ('percent' in edit) return choosePercent(state, edit.percent, market);
  if ('orderSize' in edit) return typeSize(state, edit.orderSize, market);
  if ('secondField' in edit) return typeSecond(state, edit.secondField, market);
  return withTotal({ ...state, ...edit }, market);
}

/** The order as it would go out now: what follows from what was typed is worked out by the newest prices. */
export const renewOrder = (state: AdvancedOrderState, market: AdvancedMarket) =>
  state.isTotalLocked ? withSize(state, market) : withTotal(state, market);

function typeSize(state: AdvancedOrderState, orderSize: string, market: AdvancedMarket): AdvancedOrderState {
  return withTotal({ ...state, orderSize, activePercent: 0, isTotalLocked: false }, market);
}

function typeSecond(state: AdvancedOrderState, secondField: string, market: AdvancedMarket) {
  const next = { ...state, secondField };
  if (state.chosenOrderType === OrderType.Market)
    return withSize({ ...next, orderTotal: secondField, activePercent: 0, isTotalLocked: true }, market);
  return state.isTotalLocked ? withSize(next, market) : withTotal({ ...next, activePercent: 0 }, market);
}

/** A buy spends the part as money, a sale as the asset. */
function choosePercent(state: AdvancedOrderState, activePercent: number, market: AdvancedMarket) {
  const { chosenOrderType, tradeSide } = state;
  const balance = spentBy(tradeSide, market.balances);
  if (!balance) return state;
  if (tradeSide === OrderSide.Sell) {
    const size = balance.times(activePercent);
    const orderSize = size.gt(0) ? cutToSteps(size, market.instrument) : '';
    return withTotal({ ...state, orderSize, activePercent, isTotalLocked: false }, market);
  }
  const orderTotal = balance.times(activePercent).dp(getTotalDecimals(market.instrument)).toFixed();
  const secondField = chosenOrderType === OrderType.Market ? orderTotal : state.secondField;
  return withSize({ ...state, secondField, orderTotal, activePercent, isTotalLocked: true }, market);
}

/** The size that the total takes: by the book, or at the price that stands. */
function withSize(state: AdvancedOrderState, market: AdvancedMarket): AdvancedOrderState {
  const { chosenOrderType, orderTotal, tradeSide } = state;
  if (chosenOrderType === OrderType.Market)
    return { ...state, orderSize: sizeForTotal(orderTotal, tradeSide, market) };
  const price = unitPriceOf(state, market);
  const size = price.gt(0) ? decimalOrZero(orderTotal).div(price) : undefined;
  return { ...state, orderSize: size?.gt(0) ? cutToSteps(size, market.instrument) : '' };
}

/** The total that follows from the other fields. */
function withTotal(state: AdvancedOrderState, market: AdvancedMarket): AdvancedOrderState {
  const { chosenOrderType, isTotalLocked, orderSize, tradeSide } = state;
  if (isTotalLocked) return state;
  if (chosenOrderType === OrderType.Market) {
    const orderTotal = totalForSize(orderSize, tradeSide, market);
    return { ...state, orderTotal, secondField: orderTotal };
  }
  const total = worthOf(state, market)?.dp(
    isTrailing(chosenOrderType) ? getTotalDecimals(market.instrument) : TOTAL_DECIMALS,
  );
  return { ...state, orderTotal: total?.gt(0) ? total.toFixed() : '' };
}

/** What the order as it stands costs or brings, exactly; nothing where the book holds less than a market order. */
export function worthOf(state: AdvancedOrderState, market: AdvancedMarket): BigNumber | undefined {
  if (state.chosenOrderType === OrderType.Market)
    return totalOfQuantity(decimalOrZero(state.orderSize), levelsFor(state.tradeSide, market.levels));
  return unitPriceOf(state, market).times(decimalOrZero(state.orderSize));
}

/** At which an order is counted that isn't one at the market's price. */
export const unitPriceOf = (state: AdvancedOrderState, market: AdvancedMarket): BigNumber =>
  unitPrice(entryOf(state), { pegged: pegReferencePrice(state, market), levels: market.levels });

/** What trailing orders are measured from. Before a trade is known the best ask stands for it. */
export const pegReferencePrice = (
  { chosenPeg }: AdvancedOrderState,
  { levels, lastTradePrice, pegged }: AdvancedMarket,
) =>
  pegged?.(chosenPeg) ?? pegPrice(chosenPeg, levels, lastTradePrice ?? bestPriceFor(OrderSide.Buy, levels));
