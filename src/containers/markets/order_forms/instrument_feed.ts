import { reaction } from 'mobx';
import { coverUntil } from '@/actions/orders/cover_until';
import { type FollowedBook, followBook } from '@/actions/orders/order_book';
import { isOwnEvent } from '@/actions/orders/order_events';
import { readOpenOrders } from '@/actions/orders/read_orders';
import { tellRejection } from '@/actions/orders/rejections';
import { ALPHAPOINT_CONFIG } from '@/config/alphapoint_config';
import { QOVA_CONFIG } from '@/config/qova_config';
import { platformOS } from '@/platform/os';
import type { EngineOrder } from '@/services/trading/engine_order';
import { WebSocketManager } from '@/services/web_socket_manager';
import type { AppStore } from '@/stores/app_store';
import { NotificationType } from '@/stores/notification';
import { endTrades } from './recent_trades';

const { NewOrderRejectEvent, OrderStateEvent } = ALPHAPOINT_CONFIG;

/** How often the books of the trading screens are drawn. */
export const TIMEOUT_ORDERBOOK = platformOS.isIOS ? 400 : 1000;

/**
 * The market data of one instrument, for as long as its trading screen stays in the stack. The order screens that are
 * opened on top follow the same book, and refused orders are told here, whichever of them has sent them.
 */
export class InstrumentFeed {
  private followed?: FollowedBook;
  private stopSession?: () => void;
  private stopListening?: () => void;

  constructor(
    private appStore: AppStore,
    readonly instrumentId: number,
  ) {}

  /** Nothing before the start. */
  get book() {
    return this.followed?.book;
  }

  start() {
    const { authStore } = this.appStore;
    this.stopSession = reaction(
      () => authStore.isSocketSessionConnected,
      (isUp) => {
        if (isUp) this.listen();
      },
      { fireImmediately: true },
    );
    this.followed = followBook(this.appStore, this.instrumentId);
  }

  /** A new socket knows no listener and no subscription. */
  private listen() {
    void this.ask('SubscribeLevel1');
    this.stopListening = WebSocketManager.setHandlers({
      onMessage: ({ method, data }) => {
        if (method === NewOrderRejectEvent && isOwnEvent(this.appStore, data)) tellRejection(data);
        if (method === OrderStateEvent) this.tellUnfilled(data);
      },
    });
  }

  /** The market can end an order that was accepted: one that takes what there is at once finds nothing. */
  private tellUnfilled({ Account, OrderState, ChangeReason, QuantityExecuted }: EngineOrder) {
    const { userStore, utilsStore } = this.appStore;
    if (Account !== userStore.accountId || OrderState !== 'Canceled' || ChangeReason === 'UserModified')
      return;
    void readOpenOrders(this.appStore);
    if (QuantityExecuted) return;
    const messageKey = 'advanced_trading:orders.not_filled';
    utilsStore.setTopNotification({ type: NotificationType.unsuccessful, messageKey });
  }

  /** The app takes no touch until the engine has let go, so that a next feed begins after this one. */
  end(): Promise<void> {
    const { authStore } = this.appStore;
    this.stopSession?.();
    this.stopListening?.();
    const answers = [
      this.followed?.release(),
      authStore.isSocketSessionConnected && this.ask('UnsubscribeLevel1'),
      endTrades(this.appStore, this.instrumentId),
    ];
    return coverUntil(this.appStore, Promise.all(answers));
  }

  /** Whatever the answer: prices come with the book. */
  private ask(method: 'SubscribeLevel1' | 'UnsubscribeLevel1') {
    const request = { OMSId: QOVA_CONFIG.apConfig.omsId, InstrumentId: this.instrumentId };
    return WebSocketManager.request(method, request).catch(() => undefined);
  }
}
