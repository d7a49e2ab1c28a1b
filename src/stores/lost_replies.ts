import { makeAutoObservable, observableRef, runInAction } from 'mobx';
import type { OrderRequest } from '@/services/engine_calls';
import type { Withdrawal } from '@/services/trading/engine_tickets';
import type { Balances, Quote } from '@/services/trading/quote';
import { getStored, type Storage } from './persisted';

/** What was sent for an account, and what was there before: by this it can be found out whether it was carried out. */
type Lost<Kind extends string, What> = {
  kind: Kind;
  accountId: number;
  /** When it was sent. */
  at: number;
  /** It was written to a line that the app let go, and may yet reach the exchange. */
  mayArrive?: boolean;
} & What;

export type LostOrder = Lost<'order', { order: OrderRequest /** Their ids. */; known?: number[] }>;
export type LostWithdrawal = Lost<
  'withdrawal',
  { withdrawal: Withdrawal /** Their numbers or request codes. */; known: (number | string)[] }
>;
export type LostConversion = Lost<
  'conversion',
  {
    quote: Quote /** The products of both currencies. */;
    pair: { usd: number; cad: number };
    before: Balances;
  }
>;
export type LostReply = LostOrder | LostWithdrawal | LostConversion;

/** Of the record on the phone. */
const KEY = 'withdrawals';

const isWithdrawal = (one?: Partial<LostReply> | null): one is LostWithdrawal =>
  one?.kind === 'withdrawal' && Boolean(one.withdrawal) && Array.isArray(one.known);

/**
 * What moves money and was left without an answer. It stays here until its outcome is known, also while its account is
 * not in front or nobody is signed in. Withdrawals are kept on the phone from before they leave: the app may be closed
 * at any moment.
 */
export class LostReplies {
  list: readonly LostReply[] = [];
  private held: readonly LostReply[] = [];

  constructor(private storage: Storage) {
    makeAutoObservable<this, 'held' | 'storage'>(
      this,
      { list: observableRef, held: observableRef, storage: false },
      { autoBind: true },
    );
  }

  /** Brings back the withdrawals upon which the app was closed. */
  async restore(report: (...what: unknown[]) => void) {
    const stored = await getStored<unknown>(KEY, this.storage, report);
    if (!Array.isArray(stored)) return;
    runInAction(() => {
      this.list = [...stored.filter(isWithdrawal), ...this.list];
    });
  }

  /** For a withdrawal that is about to leave. Rejects when the phone can't keep it: then it has to stay. */
  async keep(lost: LostWithdrawal) {
    this.hold(lost);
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

  /** For whoever looks it up now. */
  hold(lost: LostReply) {
    if (!this.list.includes(lost)) this.list = [...this.list, lost];
    this.held = [...this.held, lost];
  }

  /** Its outcome isn't known yet, and whoever comes next goes on. */
  release(lost: LostReply) {
    this.held = this.held.filter((one) => one !== lost);
  }

  settle(lost: LostReply) {
    this.list = this.list.filter((one) => one !== lost);
    this.release(lost);
    if (isWithdrawal(lost)) this.write().catch(() => undefined); // it would only be looked up once more
  }

  isUnsettled(kind: LostReply['kind'], accountId: number): boolean {
    return this.list.some((one) => one.kind === kind && one.accountId === accountId);
  }

  /** Of the account, those that nobody looks up. */
  leftOf(accountId: number): readonly LostReply[] {
    return this.list.filter((one) => one.accountId === accountId && !this.held.includes(one));
  }
}
