import { saveBankAccount } from '../rest/bank_accounts';
import type { World } from '../types';
import { createCustomer } from './create_user';

/** Creates a user with Canadian and US dollars, and with a bank account for each of the two currencies. */
export function seedFiat(world: World) {
  const henry = { userName: 'henry', firstName: 'Henry', lastName: 'Lavoie', twoFactorOn: true };
  const { user } = createCustomer(world, henry, { funds: { CAD: '1864.10', USD: '2419.99' } });

  const common = { name: 'Henry Lavoie', transitNumber: '00412' };
  saveBankAccount(world, user, {
    ...common,
    accountNumber: '10052277431',
    bankCode: '003',
    bankName: 'Royal Bank of Canada',
    description: 'Household',
    type: 'EFT',
  });
  saveBankAccount(world, user, {
    ...common,
    accountNumber: '70091122',
    bankCode: '002',
    bankName: 'The Bank of Nova Scotia',
    description: 'Abroad',
    type: 'WIRE_TRANSFER',
    swiftCode: 'NOSCCATTXXX',
  });
}
