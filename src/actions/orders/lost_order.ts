import { when } from 'mobx';
import type { EngineOrder } from '@/services/trading/engine_order';
import { OrderSide } from '@/services/trading/order_vocabulary';
import type { AppStore } from '@/stores/app_store';
import type { LostOrder } from '@/stores/lost_replies';
import { isAmountSent } from '@/utils/decimal';
import { lookUpLostReply, mayStillArrive } from '../requests/lost_reply';
import { showDialog } from '../show_dialog';
import { fetchLatestOrders, loadLatestOrders, loadOpenOrders } from './load_orders';

type Outcome = 'placed' | 'not_sent' | 'unknown';

/** Returns true if the engine's events have reported the order as placed. */
export const hasBeenReported = ({ isActive, tradingStore }: AppStore, lost: LostOrder): boolean =>
  isActive(lost.accountId) && Boolean(findLostOrder(tradingStore.latestOrders?.values(), lost));

/** Looks up an order whose reply was lost, and shows the outcome. Returns `unknown` if the outcome isn't known yet. */
export async function lookUpLostOrder(
  appStore: AppStore,
  lost: LostOrder,
  isResumed = false,
): Promise<Outcome> {
  const lookup = {
    unknownOutcome: { title: 'lost_order:unknown_title', message: 'lost_order:unknown' } as const,
    fetchRecords: () => fetchLatestOrders(lost.accountId, lost.known && new Set(lost.known)),
    showOutcome: (orders?: EngineOrder[]) => showOutcome(appStore, lost, orders, isResumed),
  };
  return (await lookUpLostReply(appStore, lost, lookup, isResumed)) ?? 'unknown';
}

/**
 * Shows that an accepted order was placed if no event has reported this order, for example because the connection was
 * lost after the reply. Otherwise, the user might order again.
 */
export async function showMissedOrder(
  appStore: AppStore,
  orderId: number,
  { accountId, replacedId }: LostOrder,
) {
  const { orderBanners, tradingStore } = appStore;
  if (tradingStore.latestOrders?.has(orderId)) return;
  tradingStore.setLatestOrders(undefined);
  void loadLatestOrders(appStore);
  void loadOpenOrders(appStore);
  // If the connection is lost, `followOrders` loads the latest orders in the next engine session.
  await when(() => tradingStore.latestOrders !== undefined || !appStore.isActive(accountId));
  const order = tradingStore.latestOrders?.get(orderId);
  if (order) orderBanners.addFound(order, replacedId);
}

async function showOutcome(
  { orderBanners, tradingStore, userStore }: AppStore,
  lost: LostOrder,
  orders: EngineOrder[] | undefined,
  isResumed: boolean,
): Promise<Outcome> {
  const findOrder = () =>
    findLostOrder(orders, lost) ?? findLostOrder(tradingStore.latestOrders?.values(), lost);
  const placed = findOrder();
  if (placed) {
    userStore.getAccountPosition(lost.accountId);
    if (!isResumed) orderBanners.addFound(placed, lost.replacedId);
    else if (lost.replacedId) await showDialog('lost_order:edited_title', 'lost_order:edited');
    else await showDialog('lost_order:placed_title', 'lost_order:placed');
    return 'placed';
  }
  if (!orders || !lost.known) {
    await showDialog('lost_order:unknown_title', 'lost_order:unread');
    return 'unknown';
  }
  if (mayStillArrive(lost) && !findLostOrder(orders, lost, { isRejected: true })) {
    await showDialog('lost_order:unknown_title', 'lost_order:may_arrive');
    // While the dialog about the unknown order status was open, an event may have reported the order as placed.
    return findOrder() ? 'placed' : 'unknown';
  }
  await showDialog('lost_order:not_placed_title', 'lost_order:not_placed');
  return 'not_sent';
}

/**
 * Returns the order whose reply was lost. Returns undefined if the account's earlier orders are unknown, because one of
 * them could then be mistaken for the lost order.
 */
function findLostOrder(
  orders: Iterable<EngineOrder> = [],
  { known, order }: LostOrder,
  { isRejected } = { isRejected: false },
) {
  const earlier = new Set(known);
  const isFound = (one: EngineOrder) =>
    !earlier.has(one.OrderId) && (one.OrderState === 'Rejected') === isRejected && isSame(one, order);
  return known && [...orders].find(isFound);
}

/**
 * Returns true if an order from the engine has the same instrument, side and quantity as an order whose reply was lost.
 * Fields that the engine's order lacks count as equal. Otherwise, the app could report a placed order as not placed,
 * and the user would order again.
 */
const isSame = ({ Instrument, Side, OrigQuantity }: EngineOrder, order: LostOrder['order']) =>
  (Instrument === undefined || Instrument === order.InstrumentId) &&
  (Side === 'Unknown' || Side === OrderSide[order.Side]) &&
  (OrigQuantity === undefined || isAmountSent(order.Quantity, OrigQuantity));
