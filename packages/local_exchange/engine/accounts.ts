import { BigNumber } from '@/utils/decimal';

export interface Position {
  /** The whole balance, including the amount on hold. */
  amount: BigNumber;
  hold: BigNumber;
}

const EMPTY_POSITION: Position = { amount: new BigNumber(0), hold: new BigNumber(0) };

/**
 * Balances by account and product. Throws if a change would make a balance negative or put more on hold than the
 * account has.
 */
export class Accounts {
  private positions = new Map<string, Position>();

  constructor(private onChange: (accountId: number, productId: number) => void = () => {}) {}

  position(accountId: number, productId: number): Position {
    return this.positions.get(`${accountId}/${productId}`) ?? EMPTY_POSITION;
  }

  hasHad = (accountId: number, productId: number) => this.positions.has(`${accountId}/${productId}`);

  /** Returns the balance that isn't on hold. */
  available(accountId: number, productId: number): BigNumber {
    const { amount, hold } = this.position(accountId, productId);
    return amount.minus(hold);
  }

  credit(accountId: number, productId: number, amount: BigNumber.Value) {
    this.change(accountId, productId, amount, 0);
  }

  debit(accountId: number, productId: number, amount: BigNumber.Value) {
    this.change(accountId, productId, new BigNumber(amount).negated(), 0);
  }

  hold(accountId: number, productId: number, amount: BigNumber.Value) {
    this.change(accountId, productId, 0, amount);
  }

  release(accountId: number, productId: number, amount: BigNumber.Value) {
    this.change(accountId, productId, 0, new BigNumber(amount).negated());
  }

  private change(accountId: number, productId: number, amount: BigNumber.Value, hold: BigNumber.Value) {
    const old = this.position(accountId, productId);
    const next = { amount: old.amount.plus(amount), hold: old.hold.plus(hold) };
    if (next.hold.isNegative() || next.hold.gt(next.amount)) throw new Error('Not enough funds');
    this.positions.set(`${accountId}/${productId}`, next);
    this.onChange(accountId, productId);
  }
}
