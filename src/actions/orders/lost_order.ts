import type { OrderRequest } from '@/services/engine_calls';
import type { EngineOrder } from '@/services/trading/engine_order';
import { OrderSide } from '@/services/trading/order_vocabulary';
import type { AppStore } from '@/stores/app_store';
import { NotificationType } from '@/stores/notification';
import { decimal } from '@/utils/decimal';
import { onceConnected } from '../once_connected';
import { tell } from '../tell';
import { PLACED } from './order_events';
import { readLatestOrders } from './read_orders';

type Fate = 'placed' | 'not_sent' | 'unknown';

/**
 * For an order whose reply got lost: it may have been carried out, and is never sent again. Says so, looks the
 * order up once the engine can be asked, and tells what became of it. One that may still be on its way
 * (`mayArrive`) isn't called lost because it can't be found.
 */
export async function followLostOrder(
  appStore: AppStore,
  order: OrderRequest,
  earlier: ReadonlyMap<number, unknown> | undefined,
  mayArrive = false,
): Promise<Fate> {
  const { tradingStore, userStore, utilsStore } = appStore;
  const { AccountId } = order;
  const isConcerned = () => appStore.isActive(AccountId);
  const isAmong = (orders: Iterable<EngineOrder>) =>
    [...orders].some((one) => !earlier?.has(one.OrderId) && isSame(one, order));
  if (!isConcerned()) return 'unknown'; // the next person reads nothing of it
  await tell('lost_order:unknown_title', 'lost_order:unknown');
  const orders = await onceConnected(appStore, AccountId, () => readLatestOrders(AccountId));
  if (!isConcerned()) return 'unknown';
  if (!orders || !earlier) {
    await tell('lost_order:unknown_title', 'lost_order:unread');
    return 'unknown';
  }
  if (isAmong(orders)) {
    userStore.getAccountPosition(AccountId);
    utilsStore.setTopNotification({ type: NotificationType.successful, messageKey: PLACED });
    return 'placed';
  }
  if (mayArrive) {
    await tell('lost_order:unknown_title', 'lost_order:may_arrive');
    return isAmong(tradingStore.latestOrders?.values() ?? []) ? 'placed' : 'unknown'; // it may have come meanwhile
  }
  await tell('lost_order:not_placed_title', 'lost_order:not_placed');
  return 'not_sent';
}

/** A refused order is as good as none. */
const isSame = ({ Instrument, Side, OrigQuantity, OrderState }: EngineOrder, order: OrderRequest) =>
  OrderState !== 'Rejected' &&
  Instrument === order.InstrumentId &&
  Side === OrderSide[order.Side] &&
  decimal(OrigQuantity).eq(decimal(order.Quantity));
