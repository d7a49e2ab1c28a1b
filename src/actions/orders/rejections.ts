import { alert } from '@/platform/alert';

/** The engine's word of an order that it refused. */
type RejectEvent = { Status?: string; RejectReason?: string };

/** Events that wait until the order on its way is dealt with. */
let held: (RejectEvent | undefined)[] | undefined;

/** For screens that hear of refused orders. What `sendOrder` explains itself isn't told a second time. */
export function tellRejection(event?: RejectEvent) {
  if (held) held.push(event);
  else alert(event?.Status ?? '', (event?.RejectReason ?? '').replaceAll('_', ' '));
}

export function holdRejections() {
  held = [];
}

export const hasHeardRejection = () => Boolean(held?.length);

/** They have been explained. */
export const dropRejections = holdRejections;

export function releaseRejections() {
  const events = held ?? [];
  held = undefined;
  events.forEach(tellRejection);
}
