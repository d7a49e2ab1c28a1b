import type { OrderRequest } from '@/services/engine_calls';
import type { EngineOrder } from '@/services/trading/engine_order';
import { OrderSide } from '@/services/trading/order_vocabulary';
import type { AppStore } from '@/stores/app_store';
import type { LostOrder } from '@/stores/lost_replies';
import { NotificationType } from '@/stores/notification';
import { ORDER_PLACED } from '@/stores/order_update';
import { isAmountSent } from '@/utils/decimal';
import { lookUpLostReply } from '../requests/lost_reply';
import { showDialog } from '../show_dialog';
import { fetchLatestOrders } from './load_orders';

type Outcome = 'placed' | 'not_sent' | 'unknown';

/** Returns true if the engine's events have reported the order as placed. */
export const hasBeenReported = ({ isActive, tradingStore }: AppStore, lost: LostOrder): boolean =>
  isActive(lost.accountId) && includesLostOrder(tradingStore.latestOrders?.values(), lost);

/** Looks up an order whose reply was lost, and shows the outcome. Returns `unknown` if the outcome isn't known yet. */
export async function lookUpLostOrder(
  appStore: AppStore,
  lost: LostOrder,
  isResumed = false,
): Promise<Outcome> {
  if (!isResumed && hasBeenReported(appStore, lost)) return 'placed';
  const lookup = {
    unknownOutcome: { title: 'lost_order:unknown_title', message: 'lost_order:unknown' } as const,
    fetchRecords: () => fetchLatestOrders(lost.accountId, new Set(lost.known)),
    showOutcome: (orders?: EngineOrder[]) => showOutcome(appStore, lost, orders, isResumed),
  };
  return (await lookUpLostReply(appStore, lost, lookup, isResumed)) ?? 'unknown';
}

async function showOutcome(
  { tradingStore, userStore, utilsStore }: AppStore,
  lost: LostOrder,
  orders: EngineOrder[] | undefined,
  isResumed: boolean,
): Promise<Outcome> {
  const { accountId, known, mayArrive } = lost;
  const isPlaced = () =>
    includesLostOrder(orders, lost) || includesLostOrder(tradingStore.latestOrders?.values(), lost);
  if (isPlaced()) {
    userStore.getAccountPosition(accountId);
    if (isResumed) await showDialog('lost_order:placed_title', 'lost_order:placed');
    else utilsStore.setTopNotification({ type: NotificationType.successful, messageKey: ORDER_PLACED });
    return 'placed';
  }
  if (!orders || !known) {
    await showDialog('lost_order:unknown_title', 'lost_order:unread');
    return 'unknown';
  }
  if (mayArrive) {
    await showDialog('lost_order:unknown_title', 'lost_order:may_arrive');
    return isPlaced() ? 'placed' : 'unknown'; // an event may have reported the order while the dialog was open
  }
  await showDialog('lost_order:not_placed_title', 'lost_order:not_placed');
  return 'not_sent';
}

/**
 * Returns true if `orders` include the order whose reply was lost. Returns false if the account's earlier orders are
 * unknown, because one of them could then be mistaken for the lost order.
 */
function includesLostOrder(orders: Iterable<EngineOrder> = [], { known, order }: LostOrder) {
  const earlier = new Set(known);
  return Boolean(known) && [...orders].some((one) => !earlier.has(one.OrderId) && isSame(one, order));
}

/** A missing field counts as a match. Otherwise a placed order could be reported as not placed, and sent again. */
const isSame = ({ Instrument, Side, OrigQuantity, OrderState }: EngineOrder, order: OrderRequest) =>
  OrderState !== 'Rejected' &&
  (Instrument === undefined || Instrument === order.InstrumentId) &&
  (Side === 'Unknown' || Side === OrderSide[order.Side]) &&
  (OrigQuantity === undefined || isAmountSent(order.Quantity, OrigQuantity));
