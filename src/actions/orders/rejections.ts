import { alert } from '@/platform/alert';
import type { OrderRejection } from '@/services/trading/engine_order';
import { WebSocketManager } from '@/services/web_socket_manager';
import type { AppStore } from '@/stores/app_store';
import { i18n } from '@/translations';
import { isOwnEvent } from './order_events';

/** Rejection events received while an order is being sent. Undefined if no order is being sent. */
let heldEvents: OrderRejection[] | undefined;

/** Latest rejection since an order was sent, as JSON. Used to ignore duplicates, because an event can arrive twice. */
let latest: string | undefined;

/**
 * Shows the reason each time the engine rejects an order of the active account. A trading screen calls this in each
 * engine session, and thereby replaces the handlers of the previous screen. Returns a function that removes the
 * handler.
 */
export const listenForRejections = (appStore: AppStore): (() => void) =>
  WebSocketManager.setHandlers({
    onMessage: ({ method, data }) =>
      method === 'NewOrderRejectEvent' && isOwnEvent(appStore, data) && showRejection(data),
  });

/**
 * Shows why the engine has rejected an order. While an order is being sent, holds back the engine's rejection event
 * until the reply has arrived, because the reply may already contain the reason.
 */
function showRejection(event: OrderRejection) {
  const text = JSON.stringify(event);
  if (text === latest) return;
  latest = text;
  if (heldEvents) heldEvents.push(event);
  else alertRejection(event);
}

const alertRejection = ({ Status, RejectReason }: OrderRejection) =>
  alert(Status || i18n.t('advanced_trading:orders.rejected'), RejectReason?.replaceAll('_', ' '));

export function holdRejections() {
  heldEvents = [];
  latest = undefined;
}

export const hasHeldRejection = () => Boolean(heldEvents?.length);

/**
 * Discards the rejection events that were held back while an order was being sent. Used if the app shows the reason in
 * a different way, for example with the reply's text.
 */
export function discardRejections() {
  heldEvents = [];
}

export function showHeldRejections() {
  const events = heldEvents ?? [];
  heldEvents = undefined;
  events.forEach(alertRejection);
}
