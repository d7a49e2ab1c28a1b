import { alert } from '@/platform/alert';
import type { Asks } from '@/services/engine_calls';
import { OrderSide } from '@/services/trading/order_vocabulary';
import { type EngineFailure, WebSocketManager } from '@/services/web_socket_manager';
import type { AppStore } from '@/stores/app_store';
import { i18n } from '@/translations';
import { exceedsInvestmentLimit } from './exceeds_investment_limit';
import { followLostOrder } from './lost_order';
import { loadLatestOrders } from './read_orders';
import { dropRejections, hasHeardRejection, holdRejections, releaseRejections } from './rejections';

/** The engine's request for an order, or for one that takes another's place. */
export type NewOrder = Asks<'SendOrder'> | Asks<'CancelReplaceOrder'>;

/** What became of an order. All but `placed` and `over_limit` has been told to the person by then. */
export type OrderOutcome =
  | { kind: 'placed' }
  | { kind: 'refused'; reason: string }
  /** The account may hold no more of the asset: `InvestmentLimit` explains it. */
  | { kind: 'over_limit' }
  /** Nothing was placed. */
  | { kind: 'not_sent' }
  /** It may have been placed. */
  | { kind: 'unknown' };

/** How long after a reply the screen still takes no touch; the event of a refused order comes within it. */
const SETTLE_MS = 600;

let isSending = false;

/** Sends an order, once. While another one is on its way it sends nothing and gives nothing. */
export async function sendOrder(appStore: AppStore, order: NewOrder): Promise<OrderOutcome | undefined> {
  if (!appStore.authStore.isSocketSessionConnected) return tellNotSent();
  if (isSending) return undefined;
  isSending = true;
  try {
    return await send(appStore, order);
  } finally {
    isSending = false;
  }
}

export function tellNotSent(): OrderOutcome {
  alert(i18n.t('common:no_connection'), i18n.t('lost_order:not_sent'));
  return { kind: 'not_sent' };
}

async function send(appStore: AppStore, order: NewOrder): Promise<OrderOutcome> {
  const { tradingStore, utilsStore } = appStore;
  const unblock = () => utilsStore.setIsAppBlocked(false);
  utilsStore.setIsAppBlocked(true);
  if (!tradingStore.latestOrders) await loadLatestOrders(appStore);
  const earlier = tradingStore.latestOrders;
  holdRejections();
  try {
    const reply = await request(order);
    setTimeout(unblock, SETTLE_MS);
    if (reply?.status === 'Accepted') return { kind: 'placed' };
    return await explain(order, reply?.errormsg ?? '');
  } catch (error) {
    unblock();
    const failure = error as EngineFailure;
    if (failure.isLost) {
      return followLostOrder(appStore, order, earlier, failure.mayArrive).then((kind) => ({ kind }));
    }
    if (!appStore.authStore.isSocketSessionConnected) return tellNotSent();
    alert(i18n.t('default_errors:unexpected_error'), failure.msg);
    return { kind: 'not_sent' };
  } finally {
    releaseRejections();
  }
}

const request = (order: NewOrder) =>
  'OrderIdToReplace' in order
    ? WebSocketManager.request('CancelReplaceOrder', order)
    : WebSocketManager.request('SendOrder', order);

/** Says why an order was refused, unless the engine's event does: that of a sale is left to it. */
async function explain(order: NewOrder, reason: string): Promise<OrderOutcome> {
  const { AccountId, InstrumentId, Quantity } = order;
  const isBuy = order.Side === OrderSide.Buy;
  const [isOverLimit] = await Promise.all([
    isBuy && exceedsInvestmentLimit(AccountId, InstrumentId, Quantity),
    new Promise((resolve) => setTimeout(resolve, SETTLE_MS)),
  ]);
  if (isBuy) dropRejections();
  if (isOverLimit) return { kind: 'over_limit' };
  if (!hasHeardRejection()) alert(i18n.t('advanced_trading:orders.rejected'), reason);
  return { kind: 'refused', reason };
}
