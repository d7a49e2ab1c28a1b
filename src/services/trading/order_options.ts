/*
 * Supplies the choices of the order forms and turns the engine's names for order types and sides
 * into display text. Each option pairs a translation key with the enum value that the rest of the
 * order code works with. The same list of order types serves the forms and the name lookup, so an
 * entry removed from it also loses its translated name.
 */
import { i18n, type TextKey } from '@/translations';
import { orDash } from '@/utils/or_dash';
import type { OrderSideStr, OrderTypeStr } from './engine_order';
import { OrderType, PegPriceType, TimeInForce } from './order_vocabulary';

type Option<Type> = { title: TextKey; type: Type };

/** Order types in the order in which the forms list them. */
export const ORDERS: Option<OrderType>[] = [
  { title: 'advanced_trading:exchange_modal.orders_buy_types.market', type: OrderType.Market },
  { title: 'advanced_trading:exchange_modal.orders_buy_types.limit', type: OrderType.Limit },
  { title: 'advanced_trading:exchange_modal.orders_buy_types.stop', type: OrderType.Stop },
  { title: 'advanced_trading:exchange_modal.orders_buy_types.stop_limit', type: OrderType.StopLimit },
  {
    title: 'advanced_trading:exchange_modal.orders_buy_types.trailing_stop_market',
    type: OrderType.TrailingStopMarket,
  },
  {
    title: 'advanced_trading:exchange_modal.orders_buy_types.trailing_stop_limit',
    type: OrderType.TrailingStopLimit,
  },
  { title: 'advanced_trading:exchange_modal.orders_buy_types.fill_or_kill', type: OrderType.FillOrKill },
  { title: 'advanced_trading:exchange_modal.orders_buy_types.ioc', type: OrderType.IOC },
  { title: 'advanced_trading:exchange_modal.orders_buy_types.reserve', type: OrderType.ReserveOrder },
];

/** Returns the displayed name of an order type, or the engine's name if the app has none. */
export function orderTypeName(name: OrderTypeStr): string {
  // The engine sends the enum member's name, while the options hold its value, so the name is
  // converted first. A name without an option finds nothing and is displayed untranslated.
  const option = ORDERS.find(({ type }) => type === OrderType[name]);
  return option ? i18n.t(option.title) : nameOrDash(name);
}

/**
 * A missing side is treated like the engine's `Unknown`. Other names are displayed as the engine
 * spells them, without translation.
 */
export const orderSideName = (name: OrderSideStr = 'Unknown'): string => nameOrDash(name);

/**
 * `Unknown` becomes an empty text first, so that `orDash` handles it as a missing name and the
 * word itself isn't displayed.
 */
const nameOrDash = (name: OrderTypeStr | OrderSideStr) => orDash(name === 'Unknown' ? '' : name);

export const TIME_IN_FORCE_ITEMS: Option<TimeInForce>[] = [
  { title: 'advanced_trading:exchange_modal.time_in_force.gtc', type: TimeInForce.GTC },
  { title: 'advanced_trading:exchange_modal.time_in_force.ioc', type: TimeInForce.IOC },
  { title: 'advanced_trading:exchange_modal.time_in_force.fok', type: TimeInForce.FOK },
];

export const PEG_PRICE: Option<PegPriceType>[] = [
  { title: 'advanced_trading:peg_price_options.last', type: PegPriceType.Last },
  { title: 'advanced_trading:peg_price_options.ask', type: PegPriceType.Ask },
  { title: 'advanced_trading:peg_price_options.bid', type: PegPriceType.Bid },
];
