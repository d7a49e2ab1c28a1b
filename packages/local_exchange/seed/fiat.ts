import { deposit } from '../funds/tickets';
import { saveBankAccount } from '../rest/bank_accounts';
import type { World } from '../types';
import { CAD, USD } from './config';
import { verified } from './profiles';
import { createUser, PASSWORD } from './users';

/** Somebody with dollars of both kinds and a bank account of each. */
export function seedFiat(world: World) {
  const user = createUser(world, {
    password: PASSWORD,
    userName: 'henry',
    firstName: 'Henry',
    lastName: 'Lavoie',
    verificationLevel: 2,
    twoFactorOn: true,
  });
  Object.assign(user.profile, verified);
  const [accountId = 0] = user.accountIds;
  const createdAt = Date.parse(user.profile.createdAt ?? '');
  deposit(world, { accountId, productId: CAD, amount: '1864.10', createdAt });
  deposit(world, { accountId, productId: USD, amount: '2419.99', createdAt });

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
