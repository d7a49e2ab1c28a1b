import type { MissingCryptoDepositReport } from '@/api/records/missing_deposits';
import { decimal } from '@/utils/decimal';

/** As entered; `path` and `file` are the receipt's picture and its data address. */
export const EMPTY_REPORT = { amount: '', txId: '', comment: '', path: '', file: '' };

/** What is sent to the back end; nothing until all that it needs is there. */
export function cryptoReport(
  { comment, file, ...entered }: typeof EMPTY_REPORT,
  productId: number,
): MissingCryptoDepositReport | undefined {
  const sum = decimal(entered.amount);
  const txId = entered.txId.trim(); // blanks come with what is pasted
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
