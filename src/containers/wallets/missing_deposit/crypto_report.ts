import type { MissingCryptoDepositReport } from '@/api/records/missing_deposits';
import { decimal } from '@/utils/decimal';

/**
 * Empty form for reporting a missing crypto deposit. `path` is the location of the receipt's image on the phone, and
 * `file` is the image itself as a data URL.
 */
export const EMPTY_REPORT = { amount: '', txId: '', comment: '', path: '', file: '' };

/** Returns the report for the back end. Undefined until the form is complete. */
export function buildCryptoReport(
  { comment, file, ...entered }: typeof EMPTY_REPORT,
  productId: number,
): MissingCryptoDepositReport | undefined {
  const sum = decimal(entered.amount);
  const txId = entered.txId.trim(); // pasted text may contain spaces
  if (!sum.gt(0) || !txId || !file) return undefined;
  return {
    amount: sum.toNumber(),
    ...(comment && { comment }),
    file,
    productId,
    txId,
    accountProviderId: 0,
  };
}
