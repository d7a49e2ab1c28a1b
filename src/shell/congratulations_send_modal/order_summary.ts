import { timeText } from '@/components/list_items/base_row/time_text';
import { orderTime } from '@/components/list_items/order_item/order_texts';
import { OmsService } from '@/services/oms_service';
import { priceText } from '@/services/trading/decimals';
import { type EngineOrder, type EngineTrade, getOrderPrice } from '@/services/trading/engine_order';
import { orderSideName, orderTypeName } from '@/services/trading/order_options';
import { i18n, phrase, type TextKey } from '@/translations';
import { amountText } from '@/utils/amount_text';
import { orDash } from '@/utils/or_dash';

/**
 * Returns the executed quantity and the average price. If nothing has been executed, returns the ordered quantity and
 * price.
 */
function getSizeAndPrice(order: EngineOrder | EngineTrade) {
  if (!('OrigOrderId' in order)) return [order.Quantity, order.Price];
  if (order.QuantityExecuted) return [order.QuantityExecuted, order.AvgPrice];
  return [order.Quantity || order.OrigQuantity, getOrderPrice(order)];
}

/**
 * Returns the time at which a limit or stop order was placed. For trades and other orders, returns the time of the
 * latest trade.
 */
const getTime = (order: EngineOrder | EngineTrade) =>
  'OrigOrderId' in order && ['Limit', 'StopMarket'].includes(order.OrderType)
    ? timeText(order.ReceiveTime)
    : orderTime(order);

/**
 * Returns the details of an order or a trade as rows with a title and a value. Leaves out the currency symbols if the
 * app has no configuration for the instrument.
 */
export function getOrderSummary(order: EngineOrder | EngineTrade) {
  const instrument = OmsService.getInstrument('OrigOrderId' in order ? order.Instrument : order.InstrumentId);
  const { product1Id, product1Symbol = '', product2Symbol = '' } = instrument ?? {};
  const [quantity, price] = getSizeAndPrice(order);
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
    ['advanced_trading:order_rows.date', getTime(order)],
  ];
  return rows.map(([title, value]) => ({ title: phrase(`${i18n.t(title)}:`), value }));
}
