import { QOVA_CONFIG } from '@/config/qova_config';
import { WebSocketManager } from '@/services/web_socket_manager';
import type { AppStore } from '@/stores/app_store';
import { onSessionStart } from '../on_session_start';
import { listenForRejections } from '../orders/rejections';
import { blockScreenUntil } from './block_screen_until';
import { type FollowedBook, followBook } from './order_book';
import { endTrades } from './recent_trades';

/**
 * Keeps the market data of one instrument up to date for its trading screen, and for the order screens that open above
 * it. If the engine rejects an order from one of these screens, also shows the reason.
 */
export class InstrumentFeed {
  private followed?: FollowedBook;
  private stopSession?: () => void;
  private stopListening?: () => void;

  constructor(
    private appStore: AppStore,
    readonly instrumentId: number,
  ) {}

  /** Order book of the instrument. Undefined until `start` is called. */
  get book() {
    return this.followed?.book;
  }

  start() {
    this.stopSession = onSessionStart(this.appStore, () => this.listen());
    this.followed = followBook(this.appStore, this.instrumentId);
  }

  private listen() {
    void this.request('SubscribeLevel1');
    this.stopListening = listenForRejections(this.appStore);
  }

  /**
   * Ends all subscriptions. Blocks touches until the engine has replied, so that users can't open the next trading
   * screen before this feed has ended.
   */
  end(): Promise<void> {
    const { authStore } = this.appStore;
    this.stopSession?.();
    this.stopListening?.();
    const replies = [
      this.followed?.release(),
      authStore.isSocketSessionConnected && this.request('UnsubscribeLevel1'),
      endTrades(this.appStore, this.instrumentId),
    ];
    return blockScreenUntil(this.appStore, Promise.all(replies));
  }

  /**
   * Subscribes to the market's price, or unsubscribes. Ignores failures, because prices also arrive with the order
   * book.
   */
  private request(method: 'SubscribeLevel1' | 'UnsubscribeLevel1') {
    const request = { OMSId: QOVA_CONFIG.apConfig.omsId, InstrumentId: this.instrumentId };
    return WebSocketManager.request(method, request).catch(() => undefined);
  }
}
