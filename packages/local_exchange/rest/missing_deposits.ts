/*
 * Takes in three kinds of report about deposits, which differ in their required fields, and
 * appends them to one list shared by all users.
 */
import { getRecords } from '../records';
import type { RestArea, RestCall } from '../types';
import { getAccountId } from './caller';
import { requireFields } from './refuse';

/** REST operations with which customers report deposits that haven't arrived. The exchange only stores the reports. */
export const missingDeposits: RestArea = {
  missingDepositsSubmitInteracETransfer: (call) => saveReport(call, ['amount', 'code', 'email', 'name']),
  missingDepositsSubmitMissingCryptoDeposit: (call) =>
    saveReport(call, ['amount', 'file', 'productId', 'txId']),
  missingDepositsSubmitWireTransferDepositInfo: (call) =>
    saveReport(call, ['fileName', 'file', 'depositMethod', 'amount', 'productId']),
};

/**
 * The account is checked first, so a call without one of the caller's account ids in its query is
 * refused before the body is looked at.
 */
function saveReport(call: RestCall, requiredFields: string[]) {
  const accountId = getAccountId(call);
  requireFields(call.body, requiredFields);
  getRecords<unknown[]>(call.world, 'deposit reports', () => []).push({ accountId, ...call.body });
}
