import { makeAutoObservable, observableRef } from 'mobx';
import type { OrderRequest } from '@/services/engine_calls';
import type { Withdrawal } from '@/services/trading/engine_tickets';
import type { Balances, Quote } from '@/services/trading/quote';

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
  { withdrawal: Withdrawal /** Their numbers. */; known: number[] }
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

/**
 * What moves money and was left without an answer. It stays here until its outcome is known, also while its account is
 * not in front or nobody is signed in.
 */
export class LostReplies {
  list: readonly LostReply[] = [];
  private held: readonly LostReply[] = [];

  constructor() {
    makeAutoObservable<this, 'held'>(this, { list: observableRef, held: observableRef }, { autoBind: true });
  }

  /** For whoever looks it up now. */
  hold(lost: LostReply) {
    if (!this.list.includes(lost)) this.list = [...this.list, lost];
    this.held = [...this.held, lost];
  }

  /** Its outcome isn't known yet, and whoever comes next goes on. */
  letGo(lost: LostReply) {
    this.held = this.held.filter((one) => one !== lost);
  }

  settle(lost: LostReply) {
    this.list = this.list.filter((one) => one !== lost);
    this.letGo(lost);
  }

  isUnsettled(kind: LostReply['kind'], accountId: number): boolean {
    return this.list.some((one) => one.kind === kind && one.accountId === accountId);
  }

  /** Of the account, those that nobody looks up. */
  leftOf(accountId: number): readonly LostReply[] {
    return this.list.filter((one) => one.accountId === accountId && !this.held.includes(one));
  }
}
