import type { InstrumentConfig } from '@/config/web_config';
import { settings } from '@/platform/settings';
import { ORDERS } from '@/services/trading/order_options';
import type { OrderSide, OrderType } from '@/services/trading/order_vocabulary';

const { CHART_PAGE_ORIGIN } = settings;

/** What the app and the chart page tell each other; each message is the JSON of its type and a value. */
export enum TradingViewMessageType {
  ChartLoaded = 'CHART_LOADED',
  ChangeInterval = 'CHANGE_INTERVAL',
  ToggleIndicator = 'TOGGLE_INDICATOR',
  ShowIndicatorsMenu = 'SHOW_INDICATORS_MENU',
  SetChartType = 'SET_CHART_TYPE',
  ShowOpenOrders = 'SHOW_OPEN_ORDERS',
  PlaceOrder = 'PLACE_ORDER',
  CancelReplaceOrder = 'CANCEL_REPLACE_ORDER',
  CancelOrder = 'CANCEL_ORDER',
  ShowSettingsMenu = 'SHOW_SETTINGS_MENU',
}

/** How an order is to begin. */
export type OrderPrefill = { side: OrderSide; type: OrderType; price?: number };

/** An open order was dragged to other prices. */
export type OrderMove = { orderId: number; limitPrice?: number; stopPrice?: number };

/** What the page reports, as far as it makes sense. */
export type ChartReport =
  | { type: TradingViewMessageType.ChartLoaded }
  | { type: TradingViewMessageType.PlaceOrder; prefill: OrderPrefill }
  | { type: TradingViewMessageType.CancelOrder; orderId: number }
  | { type: TradingViewMessageType.CancelReplaceOrder; move: OrderMove };

type Pair = Pick<InstrumentConfig, 'product1Symbol' | 'product2Symbol'>;

/** Nothing in a build that doesn't name the chart page. */
export function chartAddress({ product1Symbol, product2Symbol }: Pair, interval?: string) {
  if (!CHART_PAGE_ORIGIN) return undefined;
  const symbol = encodeURIComponent(product1Symbol + product2Symbol);
  const address = `${CHART_PAGE_ORIGIN}/?mobileAppMode=1&symbol=${symbol}&toolbars=0`;
  return interval ? `${address}&interval=${encodeURIComponent(interval)}` : address;
}

export const chartMessage = (type: TradingViewMessageType, value: unknown = null) =>
  JSON.stringify({ type, value });

/** Only the chart page itself is believed, and only what an order can be made of. */
export function parseChartMessage(data: unknown, origin: string): ChartReport | undefined {
  if (!CHART_PAGE_ORIGIN || origin !== CHART_PAGE_ORIGIN) return undefined;
  const { type, value } = parse(data);
  switch (type) {
    case TradingViewMessageType.ChartLoaded:
      return { type };
    case TradingViewMessageType.PlaceOrder: {
      const prefill = parsePrefill(value?.prefillParams ?? {});
      return prefill && { type, prefill };
    }
    case TradingViewMessageType.CancelOrder:
      return isNumber(value?.orderId) ? { type, orderId: value.orderId } : undefined;
    case TradingViewMessageType.CancelReplaceOrder: {
      const move = value?.replaceParams;
      return isNumber(move?.orderId) ? { type, move } : undefined;
    }
    default:
      return undefined;
  }
}

// biome-ignore lint/suspicious/noExplicitAny: it comes from outside and is read field by field
type Message = { type?: unknown; value?: any };

function parse(data: unknown): Message {
  if (typeof data !== 'string' || !data.startsWith('{')) return {};
  try {
    return JSON.parse(data);
  } catch {
    return {};
  }
}

const isNumber = (value: unknown): value is number => typeof value === 'number' && Number.isFinite(value);

function parsePrefill({ side, type, price }: Partial<Record<string, unknown>>): OrderPrefill | undefined {
  const known = ORDERS.find((order) => order.type === type);
  if (!known || (side !== 0 && side !== 1)) return undefined;
  if (!price) return { side, type: known.type };
  return isNumber(price) && price > 0 ? { side, type: known.type, price } : undefined;
}
