import { alert } from '@/platform/alert';

/** The engine's word of an order that it refused. */
export type RejectEvent = { Status?: string; RejectReason?: string };

/** Tells of refused orders, each once: what the screen explains itself the engine's event needn't say again. */
export class Rejections {
  private held?: (RejectEvent | undefined)[];

  tell = (event?: RejectEvent) => {
    if (this.held) this.held.push(event);
    else alert(event?.Status ?? '', (event?.RejectReason ?? '').replaceAll('_', ' '));
  };

  /** From the sending of an order on, events wait until its reply is dealt with. */
  hold() {
    this.held = [];
  }

  get hasHeard() {
    return Boolean(this.held?.length);
  }

  release(isExplained: boolean) {
    const events = this.held ?? [];
    this.held = undefined;
    if (!isExplained) events.forEach(this.tell);
  }
}
