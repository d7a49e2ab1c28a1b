import type { DraftField } from '@/services/trading/order_draft';
import { OrderSide, OrderType } from '@/services/trading/order_vocabulary';
import type { TextKey } from '@/translations';

/** Describes the fields and rows in the order form of one order type. */
export type FormKind = {
  /** Fields below the size field, from top to bottom. */
  fields: Exclude<DraftField, 'size'>[];
  choices?: ('timeInForce' | 'peg')[];
  /** Sides (buy or sell) for which the user can choose a percentage of the balance. */
  shares?: OrderSide[];
  /** Field whose price appears in the order confirmation, and the title of this price. */
  price?: { title: TextKey; field: DraftField };
  /** Rows that the form shows above the fee. */
  rows?: ('marketPrice' | 'total')[];
};

const { Buy, Sell } = OrderSide;

const AT_LIMIT_PRICE: FormKind = {
  fields: ['limitPrice'],
  price: { title: 'advanced_trading:order_rows.limit_price', field: 'limitPrice' },
  rows: ['total'],
};

const LIMIT: FormKind = {
  fields: ['limitPrice', 'total'],
  choices: ['timeInForce'],
  shares: [Buy, Sell],
  price: { title: 'advanced_trading:order_rows.limit_price', field: 'limitPrice' },
};

const FORM_KINDS: { [type in OrderType]?: FormKind } = {
  [OrderType.Market]: { fields: ['total'], shares: [Buy, Sell], rows: ['marketPrice', 'total'] },
  [OrderType.Limit]: LIMIT,
  [OrderType.Stop]: {
    fields: ['stopPrice'],
    shares: [Sell],
    price: { title: 'advanced_trading:order_rows.stop_price', field: 'stopPrice' },
    rows: ['total'],
  },
  [OrderType.StopLimit]: {
    fields: ['limitPrice', 'stopPrice'],
    choices: ['timeInForce'],
    price: { title: 'advanced_trading:order_rows.limit_price', field: 'limitPrice' },
    rows: ['total'],
  },
  [OrderType.TrailingStopMarket]: { fields: ['trailingAmount'], choices: ['peg'], rows: ['total'] },
  [OrderType.TrailingStopLimit]: {
    fields: ['trailingAmount', 'limitOffset'],
    choices: ['peg', 'timeInForce'],
    price: { title: 'advanced_trading:order_rows.limit_offset', field: 'limitOffset' },
    rows: ['total'],
  },
  [OrderType.FillOrKill]: AT_LIMIT_PRICE,
  [OrderType.IOC]: AT_LIMIT_PRICE,
  [OrderType.ReserveOrder]: { ...AT_LIMIT_PRICE, fields: ['limitPrice', 'displayQuantity'] },
};

/** Returns the form description of an order type. Types without their own description use the limit order form. */
export const formKind = (type: OrderType): FormKind => FORM_KINDS[type] ?? LIMIT;
