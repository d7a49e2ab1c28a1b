import { makeAutoObservable, observableRef, runInAction } from 'mobx';
import type { OrderRequest } from '@/services/engine_calls';
import type { Withdrawal } from '@/services/trading/engine_tickets';
import type { DollarBalances, Quote } from '@/services/trading/quote';
import { getStored, type Storage } from './persisted';

/**
 * Request whose reply was lost, and the state of the account before the request. The app compares that state with the
 * current one to find out whether the exchange has carried out the request.
 */
type Lost<Kind extends string, Sent> = {
  kind: Kind;
  accountId: number;
  /** Time when the request was sent. */
  at: number;
  /** True if the exchange may still carry out the request, for example after a timeout. */
  mayArrive?: boolean;
} & Sent;

type SentOrder = {
  order: Pick<OrderRequest, 'InstrumentId' | 'Side' | 'Quantity'>;
  /** Id of the open order that the user replaces with `order`. Undefined if the user places an additional order. */
  replacedId?: number;
  /** Ids of the account's earlier orders. Only an order that isn't in this list can be the one whose reply was lost. */
  known?: number[];
};
type SentWithdrawal = {
  withdrawal: Withdrawal;
  /**
   * Ticket numbers or request codes of the account's earlier withdrawals. Only a withdrawal that isn't in this list can
   * be the one whose reply was lost.
   */
  known: (number | string)[];
};
type SentConversion = {
  quote: Quote;
  /** Ids of the products for US and Canadian dollars. */
  pair: { usd: number; cad: number };
  before: DollarBalances;
};

export type LostOrder = Lost<'order', SentOrder>;
export type LostWithdrawal = Lost<'withdrawal', SentWithdrawal>;
export type LostConversion = Lost<'conversion', SentConversion>;
export type LostReply = LostOrder | LostWithdrawal | LostConversion;

/** Key under which the phone stores the requests whose outcome is unknown. */
const KEY = 'lostReplies';

function isLostReply(record?: Partial<LostReply> | null): record is LostReply {
  if (typeof record?.accountId !== 'number' || typeof record.at !== 'number') return false;
  if (record.kind === 'order') return Boolean(record.order?.Quantity);
  if (record.kind === 'withdrawal') return Boolean(record.withdrawal?.amount) && Array.isArray(record.known);
  return record.kind === 'conversion' && Boolean(record.quote && record.pair && record.before);
}

/**
 * Requests that move money and whose outcome is unknown. Their records stay until the outcome is known, even if the
 * user signs out, switches accounts or restarts the app.
 */
export class LostReplies {
  /** Requests whose replies were lost. */
  list: readonly LostReply[] = [];
  /** Requests that are still waiting for their replies. */
  private pending: readonly LostReply[] = [];
  /** Requests whose replies were lost, and whose outcome the app is looking up. */
  private claimed: readonly LostReply[] = [];

  constructor(private storage: Storage) {
    makeAutoObservable<this, 'pending' | 'claimed' | 'storage'>(
      this,
      { list: observableRef, pending: false, claimed: observableRef, storage: false },
      { autoBind: true },
    );
  }

  /** Restores the requests that were pending when the app was closed. */
  async restore(report: (...details: unknown[]) => void) {
    const stored = await getStored<unknown>(KEY, this.storage, report);
    if (!Array.isArray(stored)) return;
    runInAction(() => {
      this.list = [...stored.filter(isLostReply), ...this.list];
    });
  }

  /**
   * Stores a request on the phone. Call this before sending the request, because the app may be closed before the reply
   * arrives. Rejects if the phone can't store the request.
   */
  save(lost: LostReply): Promise<void> {
    this.pending = [...this.pending, lost];
    return this.write();
  }

  private write() {
    return this.storage.set(KEY, JSON.stringify([...this.list, ...this.pending]));
  }

  /** Marks a request whose outcome the app is looking up, so that no second lookup of the same request starts. */
  claim(lost: LostReply) {
    this.pending = this.pending.filter((one) => one !== lost);
    if (!this.list.includes(lost)) this.list = [...this.list, lost];
    this.claimed = [...this.claimed, lost];
    this.updateStorage();
  }

  /** Allows another lookup of the request, because its outcome is still unknown. */
  release(lost: LostReply) {
    this.claimed = this.claimed.filter((one) => one !== lost);
  }

  /** Deletes the record of a request, because its outcome is known. */
  settle(lost: LostReply) {
    this.pending = this.pending.filter((one) => one !== lost);
    this.list = this.list.filter((one) => one !== lost);
    this.release(lost);
    this.updateStorage();
  }

  /**
   * Saves the list of requests with an unknown outcome on the phone. If this fails, the phone keeps the previous list,
   * so the app looks up a request once more after the next start.
   */
  private updateStorage() {
    this.write().catch(() => undefined);
  }

  isUnsettled(kind: LostReply['kind'], accountId: number): boolean {
    return this.list.some((one) => one.kind === kind && one.accountId === accountId);
  }

  /** Returns the account's requests whose outcome is unknown and isn't being looked up. */
  getUnclaimed(accountId: number): readonly LostReply[] {
    return this.list.filter((one) => one.accountId === accountId && !this.claimed.includes(one));
  }
}
