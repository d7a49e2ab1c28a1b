import { type BigNumber, decimal } from '@/utils/decimal';

/** A request's payload. The app's callers write its keys in various capitals: OMSId, omsId, AccountId, accountId. */
export class Payload {
  private fields: Map<string, unknown>;

  /** `sent` is the payload letter for letter, for requests whose keys are checked. */
  constructor(readonly sent: unknown) {
    const entries = sent && typeof sent === 'object' ? Object.entries(sent) : [];
    this.fields = new Map(entries.map(([key, value]) => [key.toLowerCase(), value]));
  }

  /** Whose orders or balances it is about. The gateway has made sure that they are the sender's. */
  get accountId(): number {
    if (!this.has('AccountId')) throw new Error('No account is named');
    return this.number('AccountId');
  }

  has(key: string): boolean {
    return this.text(key) !== '';
  }

  text(key: string): string {
    return String(this.fields.get(key.toLowerCase()) ?? '');
  }

  /** A number, also as text and grouped: "45,123.5". Whatever else there is counts as NaN, nothing as 0. */
  decimal(key: string): BigNumber {
    return decimal(this.text(key));
  }

  number(key: string): number {
    return this.decimal(key).toNumber();
  }
}
