import { when } from 'mobx';
import type { EngineOrder, EngineTrade } from '@/services/trading/engine_order';
import { NotificationType, type TopNotificationData } from './notification';
import { ORDER_NOT_FILLED, type OrderUpdate, orderUpdateText } from './order_update';
import type { TradingStore } from './trading_store';
import type { UserStore } from './user_store';
import type { UtilsStore } from './utils_store';

type OrderEvent = { order: EngineOrder } | { trade: EngineTrade };
type Stores = { tradingStore: TradingStore; userStore: UserStore; utilsStore: UtilsStore };

/**
 * Delay in ms before a banner appears. One change to an order causes several events, and the delay lets them share one
 * banner.
 */
const COLLECT_MS = 200;

/** Orders that are placed within this time, in ms, share one banner. */
const SAME_TIME_MS = 500;

/** Shows banners about changes to the active account's orders, one after the other. */
export class OrderBanners {
  private updates = new Map<number, OrderUpdate>();
  private timer?: ReturnType<typeof setTimeout>;

  /** Banners that haven't been shown yet, with only the latest one for each order. */
  private queue = new Map<number, TopNotificationData>();
  private shown: { orderId: number; at: number; banner?: TopNotificationData } = { orderId: 0, at: 0 };
  private isShowing = false;

  constructor(private stores: Stores) {}

  add(event: OrderEvent) {
    this.timer ??= setTimeout(() => this.announce(), COLLECT_MS);
    const { OrderId } = 'order' in event ? event.order : event.trade;
    // Ignores a trade without the id of its order. The engine sends a later event that contains this id.
    if (OrderId === undefined) return;
    const known = this.updates.get(OrderId);
    const before = known?.before ?? (known?.order ? undefined : this.findOpenOrder(event));
    this.updates.set(OrderId, { ...known, ...event, before });
  }

  /**
   * Shows a banner for an order that the app has looked up, because no event has reported the order. `replacedId` is
   * the id of the earlier order that this order replaces, if any.
   */
  addFound(order: EngineOrder, replacedId?: number) {
    this.timer ??= setTimeout(() => this.announce(), COLLECT_MS);
    const before = replacedId === undefined ? undefined : { ...order, OrderId: replacedId };
    this.updates.set(order.OrderId, { order, before });
  }

  /** Discards all events and banners, including the visible one, because they belong to the previous account. */
  clear() {
    const { utilsStore } = this.stores;
    if (utilsStore.topNotification === this.shown.banner) utilsStore.setTopNotification(null);
    clearTimeout(this.timer);
    this.timer = undefined;
    this.updates.clear();
    this.queue.clear();
  }

  /** Returns the open order that an event changes or replaces. */
  private findOpenOrder(event: OrderEvent) {
    return this.stores.tradingStore.openOrders.find((open) =>
      'order' in event ? open.OrigOrderId === event.order.OrigOrderId : open.OrderId === event.trade.OrderId,
    );
  }

  private announce() {
    const { tradingStore, userStore, utilsStore } = this.stores;
    const updates = [...this.updates];
    this.updates.clear();
    this.timer = undefined;
    for (const [orderId, update] of updates) {
      const messageKey = orderUpdateText(update);
      if (!messageKey) continue;
      const callback = () => tradingStore.setShownUpdate(update);
      this.queue.delete(orderId); // move the order's banner to the end of the queue
      this.queue.set(
        orderId,
        messageKey === ORDER_NOT_FILLED
          ? { type: NotificationType.unsuccessful, messageKey }
          : { type: NotificationType.successful, messageKey, callback },
      );
    }
    const isSameTime = Date.now() - this.shown.at < SAME_TIME_MS;
    this.dropRepeated(utilsStore.topNotification, (orderId) => isSameTime || orderId === this.shown.orderId);
    void this.showInTurn();
    if (updates.some(([, { trade, order }]) => trade || order?.OrderState === 'FullyExecuted'))
      userStore.getAccountPosition(userStore.accountId);
  }

  /** Removes queued banners with the same text as the visible one. */
  private dropRepeated(visible: TopNotificationData | null, isRepeated = (_orderId: number) => true) {
    for (const [orderId, { messageKey }] of this.queue)
      if (messageKey === visible?.messageKey && isRepeated(orderId)) this.queue.delete(orderId);
  }

  /**
   * Shows the queued banners one after the other, each as soon as no banner is visible. The queue can't be left to the
   * class `BannerMessages`, which keeps only the newest waiting banner.
   */
  private async showInTurn() {
    if (this.isShowing) return;
    this.isShowing = true;
    const { utilsStore } = this.stores;
    while (this.queue.size) {
      await when(() => !utilsStore.topNotification);
      if (utilsStore.topNotification) continue; // another banner has just appeared
      const [next] = this.queue;
      if (!next) break; // `clear` has emptied the queue while another banner was visible
      const [orderId, banner] = next;
      this.shown = { orderId, at: Date.now(), banner };
      utilsStore.setTopNotification(banner);
      this.dropRepeated(banner);
    }
    this.isShowing = false;
  }
}
