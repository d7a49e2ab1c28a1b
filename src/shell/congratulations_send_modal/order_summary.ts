import { orderTime } from '@/components/list_items/order_item/order_texts';
import { OmsService } from '@/services/oms_service';
import { priceText } from '@/services/trading/decimals';
import { type EngineOrder, type EngineTrade, priceOfOrder } from '@/services/trading/engine_order';
import { orderSideName, orderTypeName } from '@/services/trading/order_options';
import { i18n, phrase, type TextKey } from '@/translations';
import { amountText } from '@/utils/amount_text';
import { orDash } from '@/utils/or_dash';

/** What the order has bought or sold, at its average price; while that is nothing, what it asks for. */
function sizeAndPrice(order: EngineOrder | EngineTrade) {
  if (!('OrigOrderId' in order)) return [order.Quantity, order.Price];
  if (order.QuantityExecuted) return [order.QuantityExecuted, order.AvgPrice];
  return [order.Quantity || order.OrigQuantity, priceOfOrder(order)];
}

/** An order or a trade in lines. One of an instrument that isn't configured goes without its symbols. */
export function orderSummary(order: EngineOrder | EngineTrade) {
  const instrument = OmsService.getInstrument('OrigOrderId' in order ? order.Instrument : order.InstrumentId);
  const { product1Id, product1Symbol = '', product2Symbol = '' } = instrument ?? {};
  const [quantity, price] = sizeAndPrice(order);
  const rows: [title: TextKey, value: string][] = [
    ['advanced_trading:order_rows.pair', orDash(instrument && `${product1Symbol} • ${product2Symbol}`)],
    [
      'advanced_trading:order_rows.order_type',
      `${orderTypeName(order.OrderType)} ${orderSideName(order.Side)}`,
    ],
    [
      'advanced_trading:order_rows.quantity',
      amountText(quantity || undefined, OmsService.getProduct(product1Id)),
    ],
    [
      'advanced_trading:order_rows.price',
      orDash(price ? `${priceText(price, instrument)} ${product2Symbol}`.trim() : ''),
    ],
    ['advanced_trading:order_rows.date', orderTime(order)],
  ];
  return rows.map(([title, value]) => ({ title: phrase(`${i18n.t(title)}:`), value }));
}
