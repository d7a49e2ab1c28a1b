import { alert } from '@/platform/alert';
import { i18n } from '@/translations';

/** The engine's word of an order that it refused. */
type RejectEvent = { Status?: string; RejectReason?: string };

/** Events that wait until the order on its way is dealt with. */
let held: (RejectEvent | undefined)[] | undefined;

/** The latest event since an order went out, as text: networks bring some twice. */
let latest: string | undefined;

/** For screens that hear of refused orders. What `sendOrder` explains itself isn't told a second time. */
export function tellRejection(event?: RejectEvent) {
  const text = JSON.stringify(event);
  if (text && text === latest) return;
  latest = text;
  if (held) held.push(event);
  else show(event);
}

const show = (event?: RejectEvent) =>
  alert(
    event?.Status || i18n.t('advanced_trading:orders.rejected'),
    event?.RejectReason?.replaceAll('_', ' '),
  );

export function holdRejections() {
  held = [];
  latest = undefined;
}

export const hasHeardRejection = () => Boolean(held?.length);

/** They have been explained. */
export function dropRejections() {
  held = [];
}

export function releaseRejections() {
  const events = held ?? [];
  held = undefined;
  events.forEach(show);
}
