import type { SavedBankAccount } from '@/api/records/bank_accounts';
import { recordParser, requiredText } from '@/utils/parse_record';
import { parseReply } from './parse_list';
import { RestApiService } from './rest_api_service';

/**
 * Parses a bank account number. Accepts only strings, because a JSON number loses leading zeros. The money would then
 * go to the wrong account.
 */
const digits = (value: unknown) => (typeof value === 'string' && value ? value : undefined);

const parseAccount = recordParser<SavedBankAccount, '_id' | 'accountNumber' | 'transitNumber'>({
  _id: requiredText,
  accountNumber: digits,
  transitNumber: digits,
});

/** Fetches the user's saved bank accounts. Includes accounts to which no money can be sent. */
export const fetchBankAccounts = async (): Promise<SavedBankAccount[]> =>
  parseReply(await RestApiService.bankAccountsApi.bankAccountsGet(), parseAccount, '_id');
