import { when } from 'mobx';
import type { EngineOrder, EngineTrade } from '@/services/trading/engine_order';
import type { AppStore } from '@/stores/app_store';
import { NotificationType, type TopNotificationData } from '@/stores/notification';
import type { OrderNews } from '@/stores/trading_store';
import type { TextKey } from '@/translations';

export const PLACED = 'advanced_trading:orders.placed';

/** An order is told of in many events: each part of it that is filled, and the whole. */
const MOMENT_MS = 200;

type OrderEvent = { order: EngineOrder } | { trade: EngineTrade };

let gathered: Map<number, OrderNews> | undefined;

/** Says once what all that is told of an order in a moment comes to. A tap on the banner shows the order. */
export function gatherNews(appStore: AppStore, event: OrderEvent) {
  if (!gathered) {
    gathered = new Map();
    const { accountId } = appStore.userStore;
    setTimeout(() => tellNews(appStore, accountId), MOMENT_MS);
  }
  const { OrderId } = 'order' in event ? event.order : event.trade;
  if (OrderId === undefined) return; // the order's own event tells as much
  const known = gathered.get(OrderId);
  const before = known?.before ?? (known?.order ? undefined : standing(appStore, event));
  gathered.set(OrderId, { ...known, ...event, before });
}

/** The open order that an event is about, or whose place the new one takes. */
const standing = ({ tradingStore }: AppStore, event: OrderEvent) =>
  tradingStore.openOrders.find((one) =>
    'order' in event ? one.OrigOrderId === event.order.OrigOrderId : one.OrderId === event.trade.OrderId,
  );

function tellNews(appStore: AppStore, accountId: number) {
  const { tradingStore, userStore, utilsStore } = appStore;
  const news = [...(gathered ?? [])];
  gathered = undefined;
  if (!appStore.isActive(accountId)) return;
  for (const [orderId, one] of news) {
    const messageKey = newsText(one);
    const shown = one.order ?? one.trade;
    if (!messageKey || !shown) continue;
    const callback = () => tradingStore.setShownNews(one);
    const banner =
      messageKey === NOT_FILLED
        ? { type: NotificationType.unsuccessful, messageKey }
        : { type: NotificationType.successful, messageKey, callback };
    waiting.delete(orderId);
    waiting.set(orderId, { accountId, banner });
  }
  const isJustSaid = Date.now() - said.at < AT_ONCE_MS;
  dropSaid(utilsStore.topNotification, (orderId) => isJustSaid || orderId === said.orderId);
  void tellInTurn(appStore);
  if (news.some(([, { trade, order }]) => trade || order?.OrderState === 'FullyExecuted'))
    userStore.getAccountPosition(accountId);
}

/** Banners by order: the latest word on one takes the place of what hasn't been shown. */
const waiting = new Map<number, { accountId: number; banner: TopNotificationData }>();
let isTelling = false;

/** Of the latest banner. */
let said = { orderId: 0, at: 0 };

/** Two orders that were placed at once need one banner; whoever places another one later waits for a word on it. */
const AT_ONCE_MS = 500;

function dropSaid(shown: TopNotificationData | null, isSaidOf = (_orderId: number) => true) {
  for (const [orderId, { banner }] of waiting)
    if (banner.messageKey === shown?.messageKey && isSaidOf(orderId)) waiting.delete(orderId);
}

/** A banner that comes while another one is shown is dropped, and people must read what became of each order. */
async function tellInTurn(appStore: AppStore) {
  if (isTelling) return;
  isTelling = true;
  while (waiting.size) {
    await when(() => !appStore.utilsStore.topNotification);
    const [next] = waiting;
    if (!next) break;
    const [orderId, { accountId, banner }] = next;
    if (!appStore.isActive(accountId)) {
      waiting.delete(orderId); // alone: the account in front may wait for the same words
      continue;
    }
    said = { orderId, at: Date.now() };
    appStore.utilsStore.setTopNotification(banner);
    dropSaid(banner);
  }
  isTelling = false;
}

const NOT_FILLED = 'advanced_trading:orders.not_filled';

/** Nothing for what people did themselves, or have heard before. */
export function newsText({ before, order, trade }: OrderNews): TextKey | undefined {
  const isAnnounced = before && before.OrderId === (order ?? trade)?.OrderId;
  if (order?.OrderState === 'Canceled') {
    if (order.ChangeReason === 'UserModified' || order.QuantityExecuted === undefined) return undefined;
    return order.QuantityExecuted ? 'advanced_trading:orders.rest_cancelled' : NOT_FILLED;
  }
  if (order && order.OrderState !== 'Working' && order.OrderState !== 'FullyExecuted') return undefined;
  if (isAnnounced) {
    const isFilled = order ? order.OrderState === 'FullyExecuted' : trade?.RemainingQuantity === 0;
    return isFilled ? 'advanced_trading:orders.filled' : trade && 'advanced_trading:orders.partly_filled';
  }
  return before ? 'advanced_trading:orders.edited' : PLACED;
}
