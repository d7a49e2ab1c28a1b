import type { InstrumentConfig } from '@/config/web_config';
import { getLevelsFor } from '@/services/trading/book';
import { getSizeText, getTotal, getTotalText } from '@/services/trading/book_amounts';
import { cutToSteps, getTotalDecimals } from '@/services/trading/decimals';
import { calculateUnitPrice, DEFAULT_CHOICES, type Prices } from '@/services/trading/order_entry';
import {
  isTrailing,
  OrderSide,
  OrderType,
  type PegPriceType,
  type TimeInForce,
} from '@/services/trading/order_vocabulary';
import { type Balances, getSpentBalance } from '@/services/trading/positions';
import { type BigNumber, decimalOrZero } from '@/utils/decimal';
import { type AdvancedOrderState, toOrderEntry } from './order_fields';

/** Current market data from which an order's amounts are calculated. */
export type AdvancedMarket = Prices & {
  instrument: InstrumentConfig;
  /** Available balances of the market's two products. Undefined until loaded. */
  balances?: Balances;
};

export type AdvancedEdit =
  | { orderSize: string }
  | { secondField: string }
  | { thirdField: string }
  | { percent: number }
  | { chosenPeg: PegPriceType }
  | { chosenTimeInForce: TimeInForce }
  /** Changing the side or the order type resets the form. */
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

/** Number of decimals of a total. Totals are in cents, even if the market's prices have more or fewer decimals. */
const TOTAL_DECIMALS = 2;

export function editOrder(
  state: AdvancedOrderState,
  edit: AdvancedEdit,
  market: AdvancedMarket,
): AdvancedOrderState {
  const { chosenOrderType, tradeSide } = { ...state, ...edit };
  const needsReset = chosenOrderType !== state.chosenOrderType || tradeSide !== state.tradeSide;
  if (needsReset) return resetFields(chosenOrderType, tradeSide);
  if ('chosenOrderType' in edit || 'tradeSide' in edit) return state;
  if ('percent' in edit) return choosePercent(state, edit.percent, market);
  if ('orderSize' in edit) return typeSize(state, edit.orderSize, market);
  if ('secondField' in edit) return typeSecond(state, edit.secondField, market);
  return withTotal({ ...state, ...edit }, market);
}

/**
 * Recalculates the order at the latest prices. If the user entered the total, updates the size. Otherwise, updates the
 * total.
 */
export const recalculateOrder = (state: AdvancedOrderState, market: AdvancedMarket) =>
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

/** Fills in a percentage of the balance, as the total of a buy order or as the size of a sell order. */
function choosePercent(state: AdvancedOrderState, activePercent: number, market: AdvancedMarket) {
  const { chosenOrderType, tradeSide } = state;
  const balance = getSpentBalance(tradeSide, market.balances);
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

/**
 * Calculates the order's size from its total. Uses the prices in the order book for a market order, and the order's
 * unit price for all other types.
 */
function withSize(state: AdvancedOrderState, market: AdvancedMarket): AdvancedOrderState {
  const { chosenOrderType, orderTotal, tradeSide } = state;
  if (chosenOrderType === OrderType.Market)
    return { ...state, orderSize: getSizeText(orderTotal, tradeSide, market) };
  const price = getUnitPrice(state, market);
  const size = price.gt(0) ? decimalOrZero(orderTotal).div(price) : undefined;
  return { ...state, orderSize: size?.gt(0) ? cutToSteps(size, market.instrument) : '' };
}

/** Calculates the total from the size and the price, unless the user entered the total. */
function withTotal(state: AdvancedOrderState, market: AdvancedMarket): AdvancedOrderState {
  const { chosenOrderType, isTotalLocked, orderSize, tradeSide } = state;
  if (isTotalLocked) return state;
  if (chosenOrderType === OrderType.Market) {
    const orderTotal = getTotalText(orderSize, tradeSide, market);
    return { ...state, orderTotal, secondField: orderTotal };
  }
  const total = getWorth(state, market)?.dp(
    isTrailing(chosenOrderType) ? getTotalDecimals(market.instrument) : TOTAL_DECIMALS,
  );
  return { ...state, orderTotal: total?.gt(0) ? total.toFixed() : '' };
}

/**
 * Returns the unrounded cost of a buy order or proceeds of a sell order. Undefined if a market order exceeds the order
 * book.
 */
export function getWorth(state: AdvancedOrderState, market: AdvancedMarket): BigNumber | undefined {
  if (state.chosenOrderType === OrderType.Market)
    return getTotal(decimalOrZero(state.orderSize), getLevelsFor(state.tradeSide, market.levels));
  return getUnitPrice(state, market).times(decimalOrZero(state.orderSize));
}

/** Returns the unit price that is used to calculate the total of a non-market order. */
export const getUnitPrice = (state: AdvancedOrderState, market: AdvancedMarket): BigNumber =>
  calculateUnitPrice(toOrderEntry(state), market);
