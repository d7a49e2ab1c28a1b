import type { InstrumentConfig } from '@/config/web_config';
import { settings } from '@/platform/settings';
import { ORDERS } from '@/services/trading/order_options';
import type { OrderSide, OrderType } from '@/services/trading/order_vocabulary';

const CHART_PAGE_ORIGIN = settings.CHART_PAGE_ORIGIN.replace(/\/$/, '');

/** Types of the messages between the app and the chart page. Each message is JSON with a type and a value. */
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

/** Initial values of an order that the user starts on the chart. */
export type OrderPrefill = { side: OrderSide; type: OrderType; price?: number };

/** New prices of an open order that the user dragged on the chart. */
export type OrderMove = { orderId: number; limitPrice?: number; stopPrice?: number };

/** A valid message from the chart page. */
export type ChartReport =
  | { type: TradingViewMessageType.ChartLoaded }
  | { type: TradingViewMessageType.PlaceOrder; prefill: OrderPrefill }
  | { type: TradingViewMessageType.CancelOrder; orderId: number }
  | { type: TradingViewMessageType.CancelReplaceOrder; move: OrderMove };

type Pair = Pick<InstrumentConfig, 'product1Symbol' | 'product2Symbol'>;

/** Returns the address of the chart page. Undefined if this build has no chart page. */
export function getChartAddress({ product1Symbol, product2Symbol }: Pair, interval?: string) {
  if (!CHART_PAGE_ORIGIN) return undefined;
  const symbol = encodeURIComponent(product1Symbol + product2Symbol);
  const address = `${CHART_PAGE_ORIGIN}/?mobileAppMode=1&symbol=${symbol}&toolbars=0`;
  return interval ? `${address}&interval=${encodeURIComponent(interval)}` : address;
}

export const formatChartMessage = (type: TradingViewMessageType, value: unknown = null) =>
  JSON.stringify({ type, value });

/**
 * Parses a message from the chart page. Returns undefined if another page sent the message or its values are invalid.
 */
export function parseChartMessage(data: unknown, origin: string): ChartReport | undefined {
  if (!CHART_PAGE_ORIGIN || origin !== CHART_PAGE_ORIGIN) return undefined;
  const { type, value } = parseJson(data);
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

// biome-ignore lint/suspicious/noExplicitAny: external data, of which each field is checked before use
type Message = { type?: unknown; value?: any };

function parseJson(data: unknown): Message {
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
