import type { CreateBankAccountRequest, SavedBankAccount } from '@/api/records/bank_accounts';
import type { RestArea } from '../types';
import { Collection } from './collection';
import { refuse } from './refuse';

const accounts = new Collection<SavedBankAccount>('bank accounts');

export const bankAccounts: RestArea = {
  bankAccountsGet: (call) => accounts.of(call),

  bankAccountsCreate: (call) => {
    const request: CreateBankAccountRequest = call.body;
    if (!/^\d{7,12}$/.test(request.accountNumber) || !/^\d{5}$/.test(request.transitNumber))
      refuse('Check the account and transit numbers.', 'FC001');
    return accounts.add(call, request);
  },
};
