import { when } from 'mobx';
import { OrderState } from '@/components/list_items/order_item/order_state';
import type { EngineOrder } from '@/components/list_items/order_item/order_texts';
import { QOVA_CONFIG } from '@/config/qova_config';
import { alert } from '@/platform/alert';
import { OrderSide } from '@/services/trading/market_vocabulary';
import { WebSocketManager } from '@/services/web_socket_manager';
import type { AppStore } from '@/stores/app_store';
import { NotificationType } from '@/stores/notification';
import { type EN_TEXTS, i18n } from '@/translations';
import { decimal } from '@/utils/decimal';
import { PLACED, readOpenOrders } from '../congratulations_send_modal/order_events';

type SentOrder = { instrumentId: number; side: OrderSide; quantity: string };

/** The account's latest orders; nothing when they can't be read. */
async function readOrders(accountId: number): Promise<EngineOrder[] | undefined> {
  const orders = await WebSocketManager.request('GetOrderHistory', {
    OMSId: QOVA_CONFIG.apConfig.omsId,
    AccountId: accountId,
    StartIndex: 0,
    limit: 40,
  }).catch(() => undefined);
  return Array.isArray(orders) ? orders : undefined;
}

/** By these an order that is sent later can be told from earlier ones. */
export const readOrderIds = async (accountId: number) =>
  (await readOrders(accountId))?.map(({ OrderId }) => OrderId);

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
      return isAmong(await readOrders(accountId), order, earlierIds);
    }),
    tell('unknown_title', 'unknown'),
  ]);
  if (!isConcerned()) return false;

  if (isPlaced) {
    utilsStore.setTopNotification({ type: NotificationType.successful, messageKey: PLACED });
  } else if (isPlaced === false) {
    await tell('not_placed_title', 'not_placed');
  } else {
    await tell('unknown_title', 'unread');
  }
  return Boolean(isPlaced);
}

/** Undefined where it can't be told. A refused order is as good as none. */
function isAmong(orders: EngineOrder[] | undefined, sent: SentOrder, earlierIds?: readonly number[]) {
  if (!orders || !earlierIds) return undefined;
  return orders.some(
    ({ OrderId, Instrument, Side, OrigQuantity, OrderState: state }) =>
      !earlierIds.includes(OrderId) &&
      state !== OrderState.Rejected &&
      Instrument === sent.instrumentId &&
      Side === OrderSide[sent.side] &&
      decimal(OrigQuantity).eq(decimal(sent.quantity)),
  );
}

type Words = keyof typeof EN_TEXTS.lost_order;

const tell = (title: Words, message: Words) =>
  new Promise<void>((done) => {
    const buttons = [{ text: i18n.t('common:ok'), onPress: done }];
    alert(i18n.t(`lost_order:${title}`), i18n.t(`lost_order:${message}`), buttons);
  });
