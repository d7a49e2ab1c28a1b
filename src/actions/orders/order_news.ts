import type { EngineOrder, EngineTrade } from '@/services/trading/engine_order';
import type { AppStore } from '@/stores/app_store';
import { NotificationType } from '@/stores/notification';
import type { TextKey } from '@/translations';

export const PLACED = 'advanced_trading:orders.placed';

/** An order is told of in many events: each part of it that is filled, and the whole. */
const MOMENT_MS = 200;

type OrderEvent = { order: EngineOrder } | { trade: EngineTrade };

/** What has been told of one order in a moment. */
type OrderNews = {
  /** It stood among the open orders, or the one did that it replaces. */
  before?: EngineOrder;
  order?: EngineOrder;
  trade?: EngineTrade;
};

let gathered: Map<number, OrderNews> | undefined;

/** Says once what all that is told of an order in a moment comes to. A tap on the banner shows the order. */
export function gatherNews(appStore: AppStore, event: OrderEvent) {
  if (!gathered) {
    gathered = new Map();
    const { accountId } = appStore.userStore;
    setTimeout(() => tellNews(appStore, accountId), MOMENT_MS);
  }
  const { OrderId } = 'order' in event ? event.order : event.trade;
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
  const news = [...(gathered?.values() ?? [])];
  gathered = undefined;
  if (!appStore.isActive(accountId)) return;
  for (const one of news) {
    const messageKey = newsText(one);
    const callback = () => tradingStore.setShownOrder(one.order ?? one.trade);
    if (messageKey === NOT_FILLED)
      utilsStore.setTopNotification({ type: NotificationType.unsuccessful, messageKey });
    else if (messageKey)
      utilsStore.setTopNotification({ type: NotificationType.successful, messageKey, callback });
  }
  if (news.some(({ trade, order }) => trade || order?.OrderState === 'FullyExecuted'))
    userStore.getAccountPosition(accountId);
}

const NOT_FILLED = 'advanced_trading:orders.not_filled';

/** Nothing for what people did themselves, or have heard before. */
export function newsText({ before, order, trade }: OrderNews): TextKey | undefined {
  const isAnnounced = before && before.OrderId === (order ?? trade)?.OrderId;
  if (order?.OrderState === 'Canceled') {
    if (order.ChangeReason === 'UserModified') return undefined;
    return order.QuantityExecuted ? 'advanced_trading:orders.rest_cancelled' : NOT_FILLED;
  }
  if (order && order.OrderState !== 'Working' && order.OrderState !== 'FullyExecuted') return undefined;
  if (isAnnounced) {
    const isFilled = order ? order.OrderState === 'FullyExecuted' : !trade?.RemainingQuantity;
    return isFilled ? 'advanced_trading:orders.filled' : trade && 'advanced_trading:orders.partly_filled';
  }
  return before ? 'advanced_trading:orders.edited' : PLACED;
}
