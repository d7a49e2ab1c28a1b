import { when } from 'mobx';
import { alert } from '@/platform/alert';
import type { Asks } from '@/services/engine_calls';
import { OrderSide } from '@/services/trading/order_vocabulary';
import { type EngineFailure, WebSocketManager } from '@/services/web_socket_manager';
import type { AppStore } from '@/stores/app_store';
import type { LostOrder } from '@/stores/lost_replies';
import { i18n } from '@/translations';
import { within } from '@/utils/within';
import { canTrade } from '../gates/trading_problem';
import { mustWait } from '../lost_reply';
import { oneAtATime } from '../one_at_a_time';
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

/** A confirmed order waits no longer for what is read before it: the market moves on. */
export const LOOK_MS = 2000;

/** How long after a reply the screen still takes no touch; the event of a refused order comes within it. */
const SETTLE_MS = 600;

/**
 * Sends an order, once, for whoever may trade. While another one is on its way it sends nothing and gives nothing; while
 * the outcome of one is being looked up, the person is told to wait.
 */
export async function sendOrder(appStore: AppStore, order: NewOrder): Promise<OrderOutcome | undefined> {
  if (!appStore.authStore.isSocketSessionConnected) return tellNotSent();
  if (mustWait(appStore, 'order', 'lost_order:unsettled')) return { kind: 'not_sent' };
  const sent = await oneAtATime(`order of ${order.AccountId}`, () => send(appStore, order));
  return sent?.kind === 'order' ? { kind: await followLostOrder(appStore, sent) } : sent;
}

export function tellNotSent(): OrderOutcome {
  alert(i18n.t('common:no_connection'), i18n.t('lost_order:not_sent'));
  return { kind: 'not_sent' };
}

async function send(appStore: AppStore, order: NewOrder): Promise<OrderOutcome | LostOrder> {
  const { tradingStore, userStore, utilsStore } = appStore;
  const unblock = utilsStore.cover(true);
  const isLevelKnown = () => userStore.verificationLevel !== undefined; // else the engine alone judges
  if (!tradingStore.latestOrders || !isLevelKnown())
    await within(LOOK_MS, Promise.all([loadLatestOrders(appStore), when(isLevelKnown)]));
  const isWanted = appStore.isActive(order.AccountId); // nobody else is told anything
  if (!isWanted || !canTrade(appStore)) {
    unblock();
    return { kind: 'not_sent' };
  }
  const { latestOrders, openOrders } = tradingStore;
  // an open order may be older than the latest ones, and change while this one is looked up
  const known = latestOrders && [...latestOrders.keys(), ...openOrders.map(({ OrderId }) => OrderId)];
  const at = Date.now();
  holdRejections();
  try {
    const reply = await request(order);
    setTimeout(unblock, SETTLE_MS);
    if (reply?.status === 'Accepted') return { kind: 'placed' };
    return await explain(order, reply?.errormsg ?? '');
  } catch (error) {
    unblock();
    const { isLost, mayArrive, msg } = error as EngineFailure;
    if (isLost) return { kind: 'order', accountId: order.AccountId, at, mayArrive, order, known };
    if (!appStore.authStore.isSocketSessionConnected) return tellNotSent();
    alert(i18n.t('default_errors:unexpected_error'), msg);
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
