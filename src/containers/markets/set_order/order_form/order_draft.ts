import type { EditedOrder } from '@/actions/orders/edited_order';
import type { InstrumentConfig } from '@/config/web_config';
import type { Level2Row } from '@/services/level2_row';
import { cutToPriceSteps, getTotalDecimals, toFixed } from '@/services/trading/decimals';
import { DEFAULT_CHOICES, EMPTY_AMOUNTS, type OrderEntry } from '@/services/trading/order_entry';
import { type OrderSide, OrderType } from '@/services/trading/order_vocabulary';
import type { Balances } from '@/services/trading/positions';
import { BigNumber } from '@/utils/decimal';

/** The fields of the forms. */
export type Field = keyof typeof EMPTY_AMOUNTS | 'total';

/** All that a form holds. */
export type OrderDraft = OrderEntry & {
  total: string;
  /** The part of the balance that was chosen, while its amount stands. */
  share?: number;
  /** The total is what the person wants; size or price follow from it. */
  isTotalLeading: boolean;
  /** What follows the total while it is being typed: it stays the same from the first digit to the last. */
  typedTotal?: { leads: boolean; follower: 'size' | 'limitPrice' };
};

/** What the amounts depend on, as it is now. */
export type OrderMarket = {
  instrument: InstrumentConfig;
  /** The newest rows of its book. */
  levels: readonly Level2Row[];
  lastPrice: number;
  /** What can be spent, with what an edited order holds; nothing until the engine has told. */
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

/** After an order, and with a change of side: what was chosen from lists stays, but in the longest form. */
export function clearDraft({ type, timeInForce, peg }: OrderDraft, side: OrderSide): OrderDraft {
  const empty = emptyDraft(type, side);
  return type === OrderType.TrailingStopLimit ? empty : { ...empty, timeInForce, peg };
}

/** An open order with the price that it is to get. */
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
