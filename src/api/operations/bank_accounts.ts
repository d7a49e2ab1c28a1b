import { apiClass, factory, functionalLayer, paramCreator } from '../layers';
import type { CreateBankAccountRequest, SavedBankAccount } from '../records/bank_accounts';
import { body, op, path } from './operation';

export const bankAccountsOperations = {
  bankAccountsCreate: op<[createBankAccountRequest: CreateBankAccountRequest]>(
    'POST',
    '/user/bank-accounts',
    body('createBankAccountRequest'),
  ),
  bankAccountsDelete: op<[id: string]>('DELETE', '/user/bank-accounts/{id}', path('id')),
  bankAccountsGet: op<[], SavedBankAccount[]>('GET', '/user/bank-accounts'),
  bankAccountsToggleAsFavourite: op<[id: string]>('PATCH', '/user/bank-accounts/{id}/favourite', path('id')),
  bankAccountsUpdate: op<[id: string, updateBankAccountRequest: object]>(
    'PATCH',
    '/user/bank-accounts/{id}',
    path('id'),
    body('updateBankAccountRequest'),
  ),
};

export const BankAccountsApiParamCreator = paramCreator(bankAccountsOperations);
export const BankAccountsApiFp = functionalLayer(bankAccountsOperations);
export const BankAccountsApiFactory = factory(bankAccountsOperations);
export class BankAccountsApi extends apiClass(bankAccountsOperations) {}
