import type { SavedBankAccount } from '@/api/records/bank_accounts';
import { recordParser, requiredText } from '@/utils/parse_record';
import { parseReply } from './parse_list';
import { RestApiService } from './rest_api_service';

/** What came as a number may have lost the zeros before it, and money would go astray. */
const digits = (value: unknown) => (typeof value === 'string' && value ? value : undefined);

const parseAccount = recordParser<SavedBankAccount, '_id' | 'accountNumber' | 'transitNumber'>({
  _id: requiredText,
  accountNumber: digits,
  transitNumber: digits,
});

/** Fetches the user's saved bank accounts, including those to which no money can be sent. */
export const fetchBankAccounts = async (): Promise<SavedBankAccount[]> =>
  parseReply(await RestApiService.bankAccountsApi.bankAccountsGet(), parseAccount, '_id');
