import { alert } from '@/platform/alert';
import type { OrderRejection } from '@/services/trading/engine_order';
import { i18n } from '@/translations';

/** Rejections that have arrived while an order is pending. Undefined if no order is pending. */
let heldEvents: OrderRejection[] | undefined;

/** Latest rejection since an order was sent, as JSON. Used to ignore duplicates, because an event can arrive twice. */
let latest: string | undefined;

/**
 * Shows why the engine refused an order. While an order is pending, holds the event until `sendOrder` knows whether the
 * reply explains the refusal.
 */
export function showRejection(event: OrderRejection) {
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

/** Discards the held events, because the user sees the reason for the refusal in another way. */
export function discardRejections() {
  heldEvents = [];
}

export function showHeldRejections() {
  const events = heldEvents ?? [];
  heldEvents = undefined;
  events.forEach(alertRejection);
}
