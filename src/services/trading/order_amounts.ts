import type { InstrumentConfig } from '@/config/web_config';
import type { TextKey } from '@/translations';
import { getInstrumentDecimals, getTotalDecimals } from './decimals';
import type { DraftField } from './order_draft';
import type { EMPTY_AMOUNTS } from './order_entry';
import { OrderType } from './order_vocabulary';

/** Amounts that some order types need in addition to the size. */
export type OrderAmount = Exclude<keyof typeof EMPTY_AMOUNTS, 'size'>;

const AMOUNTS: { [type in OrderType]?: readonly OrderAmount[] } = {
  [OrderType.Limit]: ['limitPrice'],
  [OrderType.Stop]: ['stopPrice'],
  [OrderType.StopLimit]: ['limitPrice', 'stopPrice'],
  [OrderType.TrailingStopMarket]: ['trailingAmount'],
  [OrderType.TrailingStopLimit]: ['trailingAmount', 'limitOffset'],
  [OrderType.FillOrKill]: ['limitPrice'],
  [OrderType.IOC]: ['limitPrice'],
  [OrderType.ReserveOrder]: ['limitPrice', 'displayQuantity'],
};

/**
 * Returns the amounts that an order needs in addition to its size, such as a limit price. They are in the same order as
 * their fields in the order form.
 */
export const amountsOf = (type: OrderType): readonly OrderAmount[] => AMOUNTS[type] ?? [];

export const AMOUNT_LABELS: Record<OrderAmount, TextKey> = {
  limitPrice: 'advanced_trading:exchange_modal.limit_price',
  stopPrice: 'advanced_trading:exchange_modal.stop_price',
  trailingAmount: 'advanced_trading:exchange_modal.trailing_amount',
  limitOffset: 'advanced_trading:exchange_modal.limit_offset',
  displayQuantity: 'advanced_trading:exchange_modal.display_quantity',
};

export function getFieldDecimals(field: DraftField, instrument: InstrumentConfig): number {
  if (field === 'total') return getTotalDecimals(instrument);
  const { quantityDecimals = 0, priceDecimals = 0 } = getInstrumentDecimals(instrument) ?? {};
  return field === 'size' || field === 'displayQuantity' ? quantityDecimals : priceDecimals;
}
