import type { SavedBankAccount } from '@/api/records/bank_accounts';
import { recordParser, requiredText } from '@/utils/parse_record';
import { parseReply } from './parse_list';
import { RestApiService } from './rest_api_service';

/**
 * Parses an account number, which must be text. A number may have lost its leading zeros, and the money would go to
 * another account.
 */
const digits = (value: unknown) => (typeof value === 'string' && value ? value : undefined);

const parseAccount = recordParser<SavedBankAccount, '_id' | 'accountNumber' | 'transitNumber'>({
  _id: requiredText,
  accountNumber: digits,
  transitNumber: digits,
});

/** Fetches the user's saved bank accounts, including those to which no money can be sent. */
export const fetchBankAccounts = async (): Promise<SavedBankAccount[]> =>
  parseReply(await RestApiService.bankAccountsApi.bankAccountsGet(), parseAccount, '_id');
