import type { EditedOrder } from '@/actions/orders/edited_order';
import type { InstrumentConfig } from '@/config/web_config';
import type { Level2Row } from '@/services/level2_row';
import { cutToPriceSteps, getTotalDecimals, toFixed } from '@/services/trading/decimals';
import { DEFAULT_CHOICES, EMPTY_AMOUNTS, type OrderEntry } from '@/services/trading/order_entry';
import { type OrderSide, OrderType } from '@/services/trading/order_vocabulary';
import type { Balances } from '@/services/trading/positions';
import { BigNumber } from '@/utils/decimal';

/** Name of an amount field in the order forms. */
export type Field = keyof typeof EMPTY_AMOUNTS | 'total';

/** Everything that the user has entered in an order form. */
export type OrderDraft = OrderEntry & {
  total: string;
  /** Selected part of the balance, from 0 to 1. Undefined if the user typed the amount. */
  share?: number;
  /** True while the size or the price is calculated from the total. Otherwise, the total is calculated from them. */
  isTotalLeading: boolean;
  /** Defined while the user types a total. */
  typedTotal?: {
    /** Field that is calculated from the total. */
    follower: 'size' | 'limitPrice';
    /** True if the total stays the same when the user changes the size or the limit price later. */
    leads: boolean;
  };
};

/** Current market data and balances that an order's amounts depend on. */
export type OrderMarket = {
  instrument: InstrumentConfig;
  /** Latest price levels of the order book. */
  levels: readonly Level2Row[];
  lastPrice: number;
  /** Available balances, including the amount that an edited order holds. Undefined until the balances have loaded. */
  available?: Balances;
};

export const emptyDraft = (type: OrderType, side: OrderSide): OrderDraft => ({
  type,
  side,
  ...EMPTY_AMOUNTS,
  ...DEFAULT_CHOICES,
  total: '',
  isTotalLeading: false,
});

/**
 * Empties all amounts after an order was sent or the user has switched between buying and selling. Keeps the selected
 * options, except for trailing stop-limit orders.
 */
export function clearDraft({ type, timeInForce, peg }: OrderDraft, side: OrderSide): OrderDraft {
  const empty = emptyDraft(type, side);
  return type === OrderType.TrailingStopLimit ? empty : { ...empty, timeInForce, peg };
}

/** Returns the initial contents of the form for changing an open order. */
export function draftOf(
  { stored, price }: EditedOrder,
  type: OrderType,
  side: OrderSide,
  instrument: InstrumentConfig,
) {
  const newPrice = cutToPriceSteps(price, instrument);
  const total = new BigNumber(newPrice).times(stored.Quantity).dp(getTotalDecimals(instrument));
  const isStop = type === OrderType.Stop;
  return {
    ...emptyDraft(type, side),
    size: toFixed(stored.Quantity),
    [isStop ? 'stopPrice' : 'limitPrice']: newPrice,
    total: isStop ? '' : total.toFixed(),
  };
}
