import { records } from '../records';
import type { RestArea, RestCall } from '../types';
import { accountOf } from './caller';
import { requireFields } from './refuse';

/** Reports of money that has not arrived. Someone would look into them. */
export const missingDeposits: RestArea = {
  missingDepositsSubmitInteracETransfer: (call) => report(call, ['amount', 'code', 'email', 'name']),
  missingDepositsSubmitMissingCryptoDeposit: (call) => report(call, ['amount', 'file', 'productId', 'txId']),
  missingDepositsSubmitWireTransferDepositInfo: (call) =>
    report(call, ['fileName', 'file', 'depositMethod', 'amount', 'productId']),
};

function report(call: RestCall, needed: string[]) {
  const accountId = accountOf(call);
  requireFields(call.body, needed);
  records<unknown[]>(call.world, 'deposit reports', () => []).push({ accountId, ...call.body });
}
