import { orderAmountText } from '@/services/trading/order_fee';
import { ORDERS, PEG_PRICE, TIME_IN_FORCE_ITEMS } from '@/services/trading/order_options';
import {
  OrderSide,
  type OrderType,
  type PegPriceType,
  type TimeInForce,
} from '@/services/trading/order_vocabulary';
import { type AnyText, i18n, phrase, type TextKey } from '@/translations';
import { addCommas } from '@/utils/number_format';

/** The order to confirm. Amounts are strings. The confirmation omits rows without an amount. */
export type ConfirmedOrder = {
  /**
   * Symbol of the traded asset, such as "BTC". `product2Symbol` is the symbol of the currency in which it is priced.
   */
  product1Symbol: string;
  product2Symbol: string;
  orderSide: OrderSide;
  orderType: OrderType;
  orderSize: string;
  /** Label of the price, such as "Limit Price". */
  priceTitle?: AnyText;
  price?: string;
  stopPrice?: string;
  displayQuantity?: string;
  trailingAmount?: string;
  timeInForce?: TimeInForce;
  pegPrice?: PegPriceType;
  orderTotal?: string;
  fees: string;
  received: string;
};

const titleOf = <Type>(options: { title: TextKey; type: Type }[], type: Type) => {
  const option = options.find((one) => one.type === type);
  return option ? i18n.t(option.title) : '';
};

/**
 * Returns the rows of the order confirmation. Fee and received amount have the same symbol, because the fee is charged
 * in the product that the user receives.
 */
export function confirmationRows(order: ConfirmedOrder) {
  const { product1Symbol, product2Symbol, orderType, timeInForce, pegPrice } = order;
  const income = order.orderSide === OrderSide.Buy ? product1Symbol : product2Symbol;
  const amount = (text = '', symbol = '') => text && orderAmountText(text, symbol);
  // A typed price can end with a decimal point, such as "5.". The confirmation omits this point.
  const price = (text = '') => text && `${addCommas(text.replace(/\.$/, ''))} ${product2Symbol}`;
  const rows: [title: AnyText, value: string][] = [
    ['advanced_trading:order_rows.order_type', titleOf(ORDERS, orderType)],
    ['advanced_trading:order_rows.order_size', amount(order.orderSize, product1Symbol)],
    [order.priceTitle ?? '', price(order.price)],
    ['advanced_trading:order_rows.stop_price', price(order.stopPrice)],
    ['advanced_trading:order_rows.display_quantity', amount(order.displayQuantity, product1Symbol)],
    ['advanced_trading:order_rows.trailing_amount', price(order.trailingAmount)],
    [
      'advanced_trading:order_rows.time_in_force',
      timeInForce ? titleOf(TIME_IN_FORCE_ITEMS, timeInForce) : '',
    ],
    ['advanced_trading:order_rows.peg_price', pegPrice ? titleOf(PEG_PRICE, pegPrice) : ''],
    ['advanced_trading:order_rows.order_total', amount(order.orderTotal, product2Symbol)],
    ['advanced_trading:order_rows.fees', `${order.fees} ${income}`],
    ['advanced_trading:order_rows.received', `${order.received} ${income}`],
  ];
  return rows
    .filter(([title, value]) => value || title === 'advanced_trading:order_rows.order_type')
    .map(([title, value]) => ({ title: phrase(`${i18n.t(title)}:`), value }));
}
