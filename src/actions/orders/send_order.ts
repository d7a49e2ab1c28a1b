import { when } from 'mobx';
import { alert } from '@/platform/alert';
import type { OrderReply, RequestOf } from '@/services/engine_calls';
import { OrderSide } from '@/services/trading/order_vocabulary';
import { type EngineFailure, WebSocketManager } from '@/services/web_socket_manager';
import type { AppStore } from '@/stores/app_store';
import type { LostOrder } from '@/stores/lost_replies';
import { i18n } from '@/translations';
import { within } from '@/utils/within';
import { canTrade } from '../gates/trading_problem';
import { mustWaitForOutcome, sendRecorded } from '../requests/lost_reply';
import type { MoneyResult } from '../requests/money_result';
import { oneAtATime } from '../requests/one_at_a_time';
import { withLoader } from '../requests/with_loader';
import { exceedsInvestmentLimit } from './exceeds_investment_limit';
import { loadLatestOrders } from './load_orders';
import { hasBeenReported, lookUpLostOrder, showMissedOrder } from './lost_order';
import { discardRejections, hasHeldRejection, holdRejections, showHeldRejections } from './rejections';

/** Payload of a new order, or of one that replaces an open order. */
export type NewOrder = RequestOf<'SendOrder'> | RequestOf<'CancelReplaceOrder'>;

/** Result of an order. The app has already shown a message, unless the kind is `placed` or `over_limit`. */
export type OrderOutcome =
  | { kind: 'placed' }
  | { kind: 'refused'; reason: string }
  /** The order would exceed the account's investment limit. `InvestmentLimit` explains the limit. */
  | { kind: 'over_limit' }
  /** No order was placed. */
  | { kind: 'not_sent' }
  /** The reply was lost, so the app doesn't know whether the order was placed. */
  | { kind: 'unknown' };

/** Maximum time in ms to wait for the data that an order needs. It is short, because the market price can change. */
export const PRELOAD_MS = 2000;

/**
 * Time in ms after which the app no longer waits only for the engine's reply to an order. From then on, it also accepts
 * an event that reports the order as placed.
 */
const REPLY_MS = 3000;

/**
 * Time in ms for which the screen stays blocked after a reply, because the engine's event about the order arrives a
 * little later.
 */
const SETTLE_MS = 600;

/**
 * Sends an order if the user may trade. While another order is being sent, does nothing and returns undefined. While
 * the outcome of an earlier order is being looked up, asks the user to wait.
 */
export async function sendOrder(appStore: AppStore, order: NewOrder): Promise<OrderOutcome | undefined> {
  if (!canSendOrder(appStore)) return { kind: 'not_sent' };
  const result = await oneAtATime(`order of ${order.AccountId}`, () => sendAndExplain(appStore, order));
  if (result?.kind === 'lost') return { kind: await lookUpLostOrder(appStore, result.lost) };
  return result?.kind === 'done' ? { kind: 'placed' } : result;
}

/**
 * Returns true if the app is connected to the exchange and knows the outcome of all earlier orders. Otherwise, shows
 * why the user can't send an order now.
 */
export function canSendOrder(appStore: AppStore): boolean {
  if (appStore.authStore.isSocketSessionConnected)
    return !mustWaitForOutcome(appStore, 'order', 'lost_order:unsettled');
  alertNotSent();
  return false;
}

export function alertNotSent(): { kind: 'not_sent' } {
  alert(i18n.t('common:no_connection'), i18n.t('lost_order:not_sent'));
  return { kind: 'not_sent' };
}

/** Sends an order, and blocks the screen until the user can see whether the order was placed. */
const sendAndExplain = (appStore: AppStore, order: NewOrder) =>
  withLoader(
    appStore,
    async () => {
      try {
        const result = await send(appStore, order);
        if (result.kind === 'done') setTimeout(appStore.utilsStore.showLoader(true), SETTLE_MS);
        return result.kind === 'refused' ? await explain(appStore, order, result.reason) : result;
      } finally {
        showHeldRejections();
      }
    },
    { isInvisible: true },
  );

async function send(appStore: AppStore, order: NewOrder): Promise<MoneyResult<LostOrder>> {
  const { tradingStore, userStore } = appStore;
  const { AccountId: accountId, InstrumentId, Side, Quantity } = order;
  // If the verification level is unknown, the engine decides whether the user may trade.
  const isLevelKnown = () => userStore.verificationLevel !== undefined;
  if (!tradingStore.latestOrders || !isLevelKnown())
    await within(PRELOAD_MS, Promise.all([loadLatestOrders(appStore), when(isLevelKnown)]));
  if (!appStore.isActive(accountId) || !canTrade(appStore)) return { kind: 'not_sent' };

  const { latestOrders, openOrders } = tradingStore;
  const lost: LostOrder = {
    kind: 'order',
    accountId,
    at: Date.now(),
    mayArrive: true, // until a reply arrives, assume that the exchange may still get the order
    order: { InstrumentId, Side, Quantity },
    replacedId: 'OrderIdToReplace' in order ? order.OrderIdToReplace : undefined,
    // Ids of all earlier orders. If the reply is lost, the app looks for an order that isn't in this list. Open orders
    // are added because old ones can be missing from `latestOrders`.
    known: latestOrders && [...latestOrders.keys(), ...openOrders.map(({ OrderId }) => OrderId)],
  };
  // The phone also stores a record of the order. Don't wait for this, because the market price can change.
  return sendRecorded(appStore, lost, () => requestOrder(appStore, order, lost));
}

async function requestOrder(
  appStore: AppStore,
  order: NewOrder,
  lost: LostOrder,
): Promise<MoneyResult<LostOrder>> {
  holdRejections();
  try {
    const reply = await waitForReply(appStore, request(order), lost);
    const { status, errormsg = '', OrderId } = reply;
    if (status !== 'Accepted') return { kind: 'refused', reason: errormsg };
    if (OrderId) setTimeout(() => showMissedOrder(appStore, OrderId, lost), SETTLE_MS);
    return { kind: 'done' };
  } catch (error) {
    const { isLost, mayArrive, msg } = error as EngineFailure;
    if (isLost) {
      lost.mayArrive = mayArrive;
      return { kind: 'lost', lost };
    }
    if (!appStore.authStore.isSocketSessionConnected) return alertNotSent();
    alert(i18n.t('default_errors:unexpected_error'), msg);
    return { kind: 'not_sent' };
  }
}

/**
 * Settles with the engine's reply. If the reply is lost or takes longer than `REPLY_MS`, an event that reports the
 * order as placed counts as the reply.
 */
async function waitForReply(
  appStore: AppStore,
  reply: Promise<OrderReply>,
  lost: LostOrder,
): Promise<OrderReply> {
  const accepted: OrderReply = { status: 'Accepted' };
  let isReported = false;
  const report = when(() => hasBeenReported(appStore, lost));
  const reported = report.then(
    () => {
      isReported = true;
    },
    () => undefined, // ignore the rejection that `report.cancel()` causes
  );
  try {
    return (await within(REPLY_MS, reply)) ?? (await Promise.race([reply, reported.then(() => accepted)]));
  } catch (failure) {
    if (!(failure as EngineFailure).isLost) throw failure;
    // After an unreadable reply, the engine may still send an event that reports the order as placed. After a lost
    // connection, no event can arrive.
    if (appStore.authStore.isSocketSessionConnected) await within(SETTLE_MS, reported);
    if (isReported) return accepted;
    throw failure;
  } finally {
    report.cancel();
  }
}

const request = (order: NewOrder) =>
  'OrderIdToReplace' in order
    ? WebSocketManager.request('CancelReplaceOrder', order)
    : WebSocketManager.request('SendOrder', order);

/** Shows why an order was refused, unless an event from the engine explains the refusal. */
async function explain(appStore: AppStore, order: NewOrder, reason: string): Promise<OrderOutcome> {
  // Reload the latest orders, so that they include the refused order. If the reply to the user's next order is lost,
  // the app looks for an order that isn't in this list, and must not find the refused order.
  appStore.tradingStore.setLatestOrders(undefined);
  void loadLatestOrders(appStore);

  const { AccountId, InstrumentId, Quantity } = order;
  const isBuy = order.Side === OrderSide.Buy;
  const [isOverLimit] = await Promise.all([
    isBuy && within(PRELOAD_MS, exceedsInvestmentLimit(AccountId, InstrumentId, Quantity)),
    new Promise((resolve) => setTimeout(resolve, SETTLE_MS)),
  ]);
  if (isOverLimit || (isBuy && reason)) discardRejections();
  if (isOverLimit) return { kind: 'over_limit' };
  if (!hasHeldRejection()) alert(i18n.t('advanced_trading:orders.rejected'), reason);
  return { kind: 'refused', reason };
}
