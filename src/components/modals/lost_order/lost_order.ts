import { when } from 'mobx';
import { OrderState } from '@/components/list_items/order_item/order_state';
import type { EngineOrder } from '@/components/list_items/order_item/order_texts';
import { QOVA_CONFIG } from '@/config/qova_config';
import { alert } from '@/platform/alert';
import { OrderSide } from '@/services/trading/market_vocabulary';
import { WebSocketManager } from '@/services/web_socket_manager';
import type { AppStore } from '@/stores/app_store';
import { NotificationType } from '@/stores/notification';
import { i18n, phrase } from '@/translations';
import { decimal } from '@/utils/decimal';
import { readOpenOrders } from '../congratulations_send_modal/order_events';

export type SentOrder = { instrumentId: number; side: OrderSide; quantity: string };

/** The account's latest orders. */
const readOrders = (accountId: number) =>
  WebSocketManager.request<EngineOrder[]>('GetOrderHistory', {
    OMSId: QOVA_CONFIG.apConfig.omsId,
    AccountId: accountId,
    StartIndex: 0,
    limit: 40,
  });

/** By these an order that is sent later can be told from earlier ones; nothing when they can't be read. */
export const readOrderIds = (accountId: number): Promise<number[] | undefined> =>
  readOrders(accountId).then(
    (orders) => orders.map(({ OrderId }) => OrderId),
    () => undefined,
  );

/**
 * For an order whose reply got lost: it may have been carried out, and is never sent again. Says so, looks the
 * order up as soon as the engine can be asked, and tells what became of it. Answers whether it was placed.
 */
export async function followLostOrder(appStore: AppStore, order: SentOrder, earlierIds?: readonly number[]) {
  const { authStore, userStore, utilsStore } = appStore;
  const { accountId } = userStore;
  const isConcerned = () => authStore.isAuthorized && accountId === userStore.accountId;

  const [isPlaced] = await Promise.all([
    when(() => authStore.isSocketSessionConnected || !isConcerned()).then(async () => {
      if (!isConcerned()) return undefined;
      userStore.getAccountPosition(accountId);
      readOpenOrders(appStore);
      return isAmong(await readOrders(accountId).catch(() => undefined), order, earlierIds);
    }),
    tell(
      'Order status unknown',
      'The connection was lost before the exchange answered. Your order may have been placed. It will be looked up as soon as you are connected: please don’t place it again until then.',
    ),
  ]);
  if (!isConcerned()) return false;

  if (isPlaced) {
    const messageKey = phrase('Order successfully placed');
    utilsStore.setTopNotification({ type: NotificationType.successful, messageKey });
  } else if (isPlaced === false) {
    await tell(
      'Order not placed',
      'The exchange has no record of your order. Please check your balance before you place it again.',
    );
  } else {
    await tell(
      'Order status unknown',
      'Your orders could not be read. Please check your balance and your orders before you place it again.',
    );
  }
  return Boolean(isPlaced);
}

/** Undefined where it can't be told. A refused order is as good as none. */
function isAmong(orders?: readonly EngineOrder[], sent?: SentOrder, earlierIds?: readonly number[]) {
  if (!orders || !sent || !earlierIds) return undefined;
  return orders.some(
    ({ OrderId, Instrument, Side, OrigQuantity, OrderState: state }) =>
      !earlierIds.includes(OrderId) &&
      state !== OrderState.Rejected &&
      Instrument === sent.instrumentId &&
      Side === OrderSide[sent.side] &&
      decimal(OrigQuantity).eq(decimal(sent.quantity)),
  );
}

const tell = (title: string, message: string) =>
  new Promise<void>((done) => {
    alert(title, message, [{ text: i18n.t('common:ok'), onPress: done }]);
  });
