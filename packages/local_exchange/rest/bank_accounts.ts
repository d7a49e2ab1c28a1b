/*
 * Lets a signed-in user list and add bank accounts, and lets seeding code add them for a given
 * user. Both ways end in the same per-user collection, but only the request handler checks fields
 * and number formats, so seed data is stored as given.
 */
import type { CreateBankAccountRequest, SavedBankAccount } from '@/api/records/bank_accounts';
import type { RestArea, RestCall, User, World } from '../types';
import { Collection } from './collection';
import { refuse, requireFields } from './refuse';

const accounts = new Collection<SavedBankAccount>('bank accounts');

const FIELDS = ['accountNumber', 'bankCode', 'bankName', 'description', 'name', 'transitNumber', 'type'];

export const bankAccounts: RestArea = {
  bankAccountsGet: (call) => accounts.list(call),

  bankAccountsCreate: (call) => {
    const request: CreateBankAccountRequest = call.body;
    requireFields(call.body, FIELDS);
    // Both patterns cover the whole value and leading zeros count: transit number `00412` passes,
    // `412` is refused.
    if (!/^\d{7,12}$/.test(request.accountNumber) || !/^\d{5}$/.test(request.transitNumber))
      refuse('Check the account and transit numbers.', 'FC001');
    return accounts.add(call, request);
  },
};

/** Adds a bank account to a user's seed data. */
export const saveBankAccount = (world: World, user: User, account: CreateBankAccountRequest) =>
  accounts.add({ world, user } as RestCall, account);
