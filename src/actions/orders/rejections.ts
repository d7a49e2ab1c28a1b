import { alert } from '@/platform/alert';
import type { OrderRejection } from '@/services/trading/engine_order';
import { i18n } from '@/translations';

/** Events that wait for the outcome of a pending order. Undefined if there is none. */
let held: OrderRejection[] | undefined;

/** The latest event since an order was sent, as JSON. Some networks deliver an event twice. */
let latest: string | undefined;

/** Shows why the engine refused an order, unless `sendOrder` explains it. */
export function tellRejection(event: OrderRejection) {
  const text = JSON.stringify(event);
  if (text === latest) return;
  latest = text;
  if (held) held.push(event);
  else show(event);
}

const show = ({ Status, RejectReason }: OrderRejection) =>
  alert(Status || i18n.t('advanced_trading:orders.rejected'), RejectReason?.replaceAll('_', ' '));

export function holdRejections() {
  held = [];
  latest = undefined;
}

export const hasHeardRejection = () => Boolean(held?.length);

/** Discards the held events, as the user has been told the reason. */
export function dropRejections() {
  held = [];
}

export function releaseRejections() {
  const events = held ?? [];
  held = undefined;
  events.forEach(show);
}
