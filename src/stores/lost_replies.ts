import { makeAutoObservable, observableRef, runInAction } from 'mobx';
import type { OrderRequest } from '@/services/engine_calls';
import type { Withdrawal } from '@/services/trading/engine_tickets';
import type { Balances, Quote } from '@/services/trading/quote';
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
  order: OrderRequest;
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
  before: Balances;
};

export type LostOrder = Lost<'order', SentOrder>;
export type LostWithdrawal = Lost<'withdrawal', SentWithdrawal>;
export type LostConversion = Lost<'conversion', SentConversion>;
export type LostReply = LostOrder | LostWithdrawal | LostConversion;

/** Key under which the phone stores pending withdrawals. */
const KEY = 'withdrawals';

const isWithdrawal = (one?: Partial<LostReply> | null): one is LostWithdrawal =>
  one?.kind === 'withdrawal' && Boolean(one.withdrawal) && Array.isArray(one.known);

/**
 * Requests that move money and whose outcome is unknown. They stay in this list until the outcome is known, even if the
 * user signs out or switches accounts. Withdrawals are also stored on the phone before they are sent, because the app
 * may be closed at any moment.
 */
export class LostReplies {
  list: readonly LostReply[] = [];
  private claimed: readonly LostReply[] = [];

  constructor(private storage: Storage) {
    makeAutoObservable<this, 'claimed' | 'storage'>(
      this,
      { list: observableRef, claimed: observableRef, storage: false },
      { autoBind: true },
    );
  }

  /** Restores the withdrawals that were pending when the app was closed. */
  async restore(report: (...details: unknown[]) => void) {
    const stored = await getStored<unknown>(KEY, this.storage, report);
    if (!Array.isArray(stored)) return;
    runInAction(() => {
      this.list = [...stored.filter(isWithdrawal), ...this.list];
    });
  }

  /**
   * Stores a withdrawal on the phone before the withdrawal is sent. Rejects if the phone can't store it. In that case,
   * the withdrawal must not be sent.
   */
  async save(lost: LostWithdrawal) {
    this.claim(lost);
    try {
      await this.write();
    } catch (failure) {
      this.settle(lost);
      throw failure;
    }
  }

  private write() {
    return this.storage.set(KEY, JSON.stringify(this.list.filter(isWithdrawal)));
  }

  /** Marks a request as being looked up, so that no other lookup starts. */
  claim(lost: LostReply) {
    if (!this.list.includes(lost)) this.list = [...this.list, lost];
    this.claimed = [...this.claimed, lost];
  }

  /** Allows another lookup of the request, because its outcome is still unknown. */
  release(lost: LostReply) {
    this.claimed = this.claimed.filter((one) => one !== lost);
  }

  settle(lost: LostReply) {
    this.list = this.list.filter((one) => one !== lost);
    this.release(lost);
    // If writing fails, the app looks up the withdrawal once more after the next start.
    if (isWithdrawal(lost)) this.write().catch(() => undefined);
  }

  isUnsettled(kind: LostReply['kind'], accountId: number): boolean {
    return this.list.some((one) => one.kind === kind && one.accountId === accountId);
  }

  /** Returns the account's requests whose outcome is unknown and isn't being looked up. */
  getUnclaimed(accountId: number): readonly LostReply[] {
    return this.list.filter((one) => one.accountId === accountId && !this.claimed.includes(one));
  }
}
