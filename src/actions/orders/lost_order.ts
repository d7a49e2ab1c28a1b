import type { OrderRequest } from '@/services/engine_calls';
import type { EngineOrder } from '@/services/trading/engine_order';
import { OrderSide } from '@/services/trading/order_vocabulary';
import type { AppStore } from '@/stores/app_store';
import type { LostOrder } from '@/stores/lost_replies';
import { NotificationType } from '@/stores/notification';
import { decimal } from '@/utils/decimal';
import { followLost } from '../lost_reply';
import { tell } from '../tell';
import { PLACED } from './order_events';
import { readLatestOrders } from './read_orders';

type Fate = 'placed' | 'not_sent' | 'unknown';

/** Tells what became of an order whose reply got lost. It gives `unknown` also when that is looked up later. */
export async function followLostOrder(appStore: AppStore, lost: LostOrder, isLater = false): Promise<Fate> {
  const lookUp = {
    unknown: { title: 'lost_order:unknown_title', message: 'lost_order:unknown' } as const,
    read: () => readLatestOrders(lost.accountId),
    conclude: (orders?: EngineOrder[]) => conclude(appStore, lost, orders, isLater),
  };
  return (await followLost(appStore, lost, lookUp, isLater)) ?? 'unknown';
}

async function conclude(
  { tradingStore, userStore, utilsStore }: AppStore,
  { accountId, order, known, mayArrive }: LostOrder,
  orders: EngineOrder[] | undefined,
  isLater: boolean,
): Promise<Fate> {
  const isAmong = (list: Iterable<EngineOrder>) =>
    [...list].some((one) => !known?.includes(one.OrderId) && isSame(one, order));
  if (!orders || !known) {
    await tell('lost_order:unknown_title', 'lost_order:unread');
    return 'unknown';
  }
  if (isAmong(orders)) {
    userStore.getAccountPosition(accountId);
    if (isLater) await tell('lost_order:placed_title', 'lost_order:placed');
    else utilsStore.setTopNotification({ type: NotificationType.successful, messageKey: PLACED });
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
