import type { OrderRequest } from '@/services/engine_calls';
import type { EngineOrder } from '@/services/trading/engine_order';
import { OrderSide } from '@/services/trading/order_vocabulary';
import type { AppStore } from '@/stores/app_store';
import type { LostOrder } from '@/stores/lost_replies';
import { NotificationType } from '@/stores/notification';
import { ORDER_PLACED } from '@/stores/order_update';
import { isAmountSent } from '@/utils/decimal';
import { followLost } from '../requests/lost_reply';
import { tell } from '../tell';
import { fetchLatestOrders } from './load_orders';

type Fate = 'placed' | 'not_sent' | 'unknown';

/** Returns true if the engine's events have reported the order as placed. */
export const hasBeenReported = ({ isActive, tradingStore }: AppStore, lost: LostOrder): boolean =>
  isActive(lost.accountId) && isAmong(tradingStore.latestOrders?.values(), lost);

/**
 * Looks up an order whose reply was lost, and shows the outcome unless an event has done so. Returns `unknown` if the
 * lookup continues later.
 */
export async function followLostOrder(appStore: AppStore, lost: LostOrder, isLater = false): Promise<Fate> {
  if (!isLater && hasBeenReported(appStore, lost)) return 'placed';
  const lookUp = {
    unknown: { title: 'lost_order:unknown_title', message: 'lost_order:unknown' } as const,
    read: () => fetchLatestOrders(lost.accountId, new Set(lost.known)),
    conclude: (orders?: EngineOrder[]) => conclude(appStore, lost, orders, isLater),
  };
  return (await followLost(appStore, lost, lookUp, isLater)) ?? 'unknown';
}

async function conclude(
  { tradingStore, userStore, utilsStore }: AppStore,
  lost: LostOrder,
  orders: EngineOrder[] | undefined,
  isLater: boolean,
): Promise<Fate> {
  const { accountId, known, mayArrive } = lost;
  /** The engine's events may have reported the order meanwhile. */
  const isThere = () => isAmong(orders, lost) || isAmong(tradingStore.latestOrders?.values(), lost);
  if (isThere()) {
    userStore.getAccountPosition(accountId);
    if (isLater) await tell('lost_order:placed_title', 'lost_order:placed');
    else utilsStore.setTopNotification({ type: NotificationType.successful, messageKey: ORDER_PLACED });
    return 'placed';
  }
  if (!orders || !known) {
    await tell('lost_order:unknown_title', 'lost_order:unread');
    return 'unknown';
  }
  if (mayArrive) {
    await tell('lost_order:unknown_title', 'lost_order:may_arrive');
    return isThere() ? 'placed' : 'unknown'; // it may have come meanwhile
  }
  await tell('lost_order:not_placed_title', 'lost_order:not_placed');
  return 'not_sent';
}

/** Returns false if the earlier orders are unknown, as an old order could then be taken for this one. */
function isAmong(orders: Iterable<EngineOrder> = [], { known, order }: LostOrder) {
  const earlier = new Set(known);
  return Boolean(known) && [...orders].some((one) => !earlier.has(one.OrderId) && isSame(one, order));
}

/** A missing field counts as a match. Otherwise a placed order could be reported as not placed, and sent again. */
const isSame = ({ Instrument, Side, OrigQuantity, OrderState }: EngineOrder, order: OrderRequest) =>
  OrderState !== 'Rejected' &&
  (Instrument === undefined || Instrument === order.InstrumentId) &&
  (Side === 'Unknown' || Side === OrderSide[order.Side]) &&
  (OrigQuantity === undefined || isAmountSent(order.Quantity, OrigQuantity));
