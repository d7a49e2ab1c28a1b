import { QOVA_CONFIG } from '@/config/qova_config';
import type { EngineOrder } from '@/services/trading/engine_order';
import { WebSocketManager } from '@/services/web_socket_manager';
import type { AppStore } from '@/stores/app_store';
import { onSessionStart } from '../on_session_start';
import { coverUntil } from '../orders/cover_until';
import { loadOpenOrders } from '../orders/load_orders';
import { isOwnEvent } from '../orders/order_events';
import { tellRejection } from '../orders/rejections';
import { type FollowedBook, followBook } from './order_book';
import { endTrades } from './recent_trades';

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
    this.stopSession = onSessionStart(this.appStore, () => this.listen());
    this.followed = followBook(this.appStore, this.instrumentId);
  }

  private listen() {
    void this.ask('SubscribeLevel1');
    this.stopListening = WebSocketManager.setHandlers({
      onMessage: ({ method, data }) => {
        if (method === 'NewOrderRejectEvent' && isOwnEvent(this.appStore, data)) tellRejection(data);
        if (method === 'OrderStateEvent') this.hearOfOrder(data);
      },
    });
  }

  /** An order can be cancelled on another device. */
  private hearOfOrder({ Account, OrderState }: EngineOrder) {
    if (Account === this.appStore.userStore.accountId && OrderState === 'Canceled')
      void loadOpenOrders(this.appStore);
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
