/*
 * Describes the calls with which a user looks for or reports a deposit that has not arrived, by
 * crypto, Interac or wire transfer, and derives the four API exports from the table.
 */
import { apiClass, factory, functionalLayer, paramCreator } from '../layers';
import type {
  MissingCryptoDepositReport,
  MissingInteracDepositReport,
  WireTransferDepositReport,
} from '../records/missing_deposits';
import { op, optionalBody, query } from './operation';

/**
 * The three submissions need an `accountId` in the query and take the report as the body, while
 * the crypto search takes only a body. The wire transfer call uses a path outside
 * /user/missing-deposits, so a common prefix cannot be assumed.
 */
export const missingDepositsOperations = {
  missingDepositsFindCryptoDeposit: op<[body?: object]>(
    'POST',
    '/user/missing-deposits/crypto/find',
    optionalBody,
  ),
  missingDepositsSubmitInteracETransfer: op<[accountId: number, body?: MissingInteracDepositReport]>(
    'POST',
    '/user/missing-deposits/interac',
    query('accountId'),
    optionalBody,
  ),
  missingDepositsSubmitMissingCryptoDeposit: op<[accountId: number, body?: MissingCryptoDepositReport]>(
    'POST',
    '/user/missing-deposits/crypto',
    query('accountId'),
    optionalBody,
  ),
  missingDepositsSubmitWireTransferDepositInfo: op<[accountId: number, body?: WireTransferDepositReport]>(
    'POST',
    '/user/deposits/confirm',
    query('accountId'),
    optionalBody,
  ),
};

export const MissingDepositsApiParamCreator = paramCreator(missingDepositsOperations);
export const MissingDepositsApiFp = functionalLayer(missingDepositsOperations);
export const MissingDepositsApiFactory = factory(missingDepositsOperations);
export class MissingDepositsApi extends apiClass(missingDepositsOperations) {}
