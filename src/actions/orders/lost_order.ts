import { when } from 'mobx';
import { alert } from '@/platform/alert';
import type { OrderRequest } from '@/services/engine_calls';
import type { EngineOrder } from '@/services/trading/engine_order';
import { OrderSide } from '@/services/trading/market_vocabulary';
import type { AppStore } from '@/stores/app_store';
import { NotificationType } from '@/stores/notification';
import { type EN_TEXTS, i18n } from '@/translations';
import { decimal } from '@/utils/decimal';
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
  const { authStore, tradingStore, userStore, utilsStore } = appStore;
  const isConcerned = () => appStore.isActive(order.AccountId);
  const isAmong = (orders: Iterable<EngineOrder>) =>
    [...orders].some((one) => !earlier?.has(one.OrderId) && isSame(one, order));
  if (!isConcerned()) return 'unknown'; // the next person reads nothing of it
  await tell('unknown_title', 'unknown');
  await when(() => authStore.isSocketSessionConnected || !isConcerned());
  if (!isConcerned()) return 'unknown';

  const orders = await readLatestOrders(order.AccountId);
  if (!isConcerned()) return 'unknown';
  if (!orders || !earlier) {
    await tell('unknown_title', 'unread');
    return 'unknown';
  }
  if (isAmong(orders)) {
    userStore.getAccountPosition(order.AccountId);
    utilsStore.setTopNotification({ type: NotificationType.successful, messageKey: PLACED });
    return 'placed';
  }
  if (mayArrive) {
    await tell('unknown_title', 'may_arrive');
    return isAmong(tradingStore.latestOrders?.values() ?? []) ? 'placed' : 'unknown'; // it may have come meanwhile
  }
  await tell('not_placed_title', 'not_placed');
  return 'not_sent';
}

/** A refused order is as good as none. */
const isSame = ({ Instrument, Side, OrigQuantity, OrderState }: EngineOrder, order: OrderRequest) =>
  OrderState !== 'Rejected' &&
  Instrument === order.InstrumentId &&
  Side === OrderSide[order.Side] &&
  decimal(OrigQuantity).eq(decimal(order.Quantity));

type Words = keyof typeof EN_TEXTS.lost_order;

const tell = (title: Words, message: Words) =>
  new Promise<void>((done) => {
    const buttons = [{ text: i18n.t('common:ok'), onPress: done }];
    alert(i18n.t(`lost_order:${title}`), i18n.t(`lost_order:${message}`), buttons);
  });
