/*
 * Turns an order or a trade into titled text rows for display, with a dash wherever a value can't
 * be shown.
 */
import { type EngineOrder, orderTime } from '@/components/list_items/order_item/order_texts';
import { MathService } from '@/services/math_service';
import { OmsService } from '@/services/oms_service';
import { phrase } from '@/translations';

/** An order or a trade in lines. One of an instrument that isn't configured goes without its symbols. */
export function orderSummary(order: EngineOrder) {
  const instrument = OmsService.getInstrument(order.Instrument ?? order.InstrumentId);
  const { product1Symbol = '', product2Symbol = '', quantityDecimals, priceDecimals } = instrument ?? {};
  // Zero gives a dash just like a missing value. Trimming removes the space that an empty symbol
  // would leave at the end.
  const amount = (value: number | undefined, decimals: number | undefined, symbol: string) =>
    value ? `${MathService.toFormat(value, decimals)} ${symbol}`.trim() : '-';
  // `||` also skips zeros: an order with a `Quantity` of 0 and an `OrigQuantity` of 0.5 shows 0.5.
  const rows: [title: string, value: string][] = [
    ['Pair:', instrument ? `${product1Symbol} • ${product2Symbol}` : '-'],
    ['Order Type:', [order.OrderType, order.Side].filter(Boolean).join(' ')],
    ['Quantity:', amount(order.Quantity || order.OrigQuantity, quantityDecimals, product1Symbol)],
    ['Price:', amount(order.Price || order.AvgPrice, priceDecimals, product2Symbol)],
    ['Date:', orderTime(order)],
  ];
  return rows.map(([title, value]) => ({ title: phrase(title), value }));
}
