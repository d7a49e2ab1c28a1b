import type { SavedBankAccount } from '@/api/records/bank_accounts';
import { neededText, recordReader } from '@/utils/read_record';
import { readReply } from './read_list';
import { RestApiService } from './rest_api_service';

/** What came as a number may have lost the zeros before it, and money would go astray. */
const digits = (value: unknown) => (typeof value === 'string' && value ? value : undefined);

const readAccount = recordReader<SavedBankAccount, '_id' | 'accountNumber' | 'transitNumber'>({
  _id: neededText,
  accountNumber: digits,
  transitNumber: digits,
});

/** Fetches the user's saved bank accounts, including those to which no money can be sent. */
export const readBankAccounts = async (): Promise<SavedBankAccount[]> =>
  readReply(await RestApiService.bankAccountsApi.bankAccountsGet(), readAccount, '_id');
