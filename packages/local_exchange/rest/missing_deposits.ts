import { records } from '../records';
import type { RestArea, RestCall } from '../types';
import { accountOf } from './caller';
import { refuse } from './refuse';

/** Reports of money that has not arrived. Someone would look into them. */
export const missingDeposits: RestArea = {
  missingDepositsSubmitInteracETransfer: (call) => report(call, ['amount', 'code', 'email', 'name']),
  missingDepositsSubmitMissingCryptoDeposit: (call) => report(call, ['amount', 'file', 'productId', 'txId']),
  missingDepositsSubmitWireTransferDepositInfo: (call) =>
    report(call, ['fileName', 'file', 'comment', 'depositMethod', 'amount', 'productId']),
};

function report(call: RestCall, needed: string[]) {
  const accountId = accountOf(call);
  const missing = needed.find((field) => (call.body[field] ?? null) === null);
  if (missing) refuse(`Please fill in: ${missing}.`, 'FC002');
  records<unknown[]>(call.world, 'deposit reports', () => []).push({ accountId, ...call.body });
}
