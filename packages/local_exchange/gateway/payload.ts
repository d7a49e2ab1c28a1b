import { type BigNumber, decimal } from '@/utils/decimal';

/** Payload of a request. Its keys are case-insensitive, because the app sends both "OMSId" and "omsId". */
export class Payload {
  private fields: Map<string, unknown>;

  /** `raw` is the payload as the app sent it, for methods that check the exact spelling and order of its keys. */
  constructor(readonly raw: unknown) {
    const entries = raw && typeof raw === 'object' ? Object.entries(raw) : [];
    this.fields = new Map(entries.map(([key, value]) => [key.toLowerCase(), value]));
  }

  /** The account to which the request applies. The gateway has already checked that it belongs to the sender. */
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

  /** Parses a number, or a string such as "45,123.5". Returns 0 for a missing value and NaN for an invalid one. */
  decimal(key: string): BigNumber {
    return decimal(this.text(key));
  }

  number(key: string): number {
    return this.decimal(key).toNumber();
  }
}
