import { AccountVerificationLevel, AppScope, isScopeAllowed } from './scopes';

const { NotVerified, UnderReview, Verified, LiquidationOnly } = AccountVerificationLevel;
const allowed = (level: number | undefined, permissions: string[]) =>
  Object.values(AppScope).filter((scope) => isScopeAllowed(scope, level, permissions));

const all = Object.values(AppScope);
const permissionOnly = all.slice(4).filter((scope) => !/CONVERT|TRANSFER_FUNDS|STAKE|PURCHASES_/.test(scope));

test.each([
  ['a new account may deposit', NotVerified, all, ['DEPOSIT', ...permissionOnly]],
  [
    'an account under review',
    UnderReview,
    all,
    [
      ...['TRADE', 'DEPOSIT', 'FIAT_WITHDRAW', ...permissionOnly],
      ...['CONVERT_FUNDS', 'STAKING_STAKE_OUT', 'RECURRING_PURCHASES_EDIT'],
    ],
  ],
  ['permissions alone', Verified, [], ['TRADE', 'DEPOSIT', 'CRYPTO_WITHDRAW', 'FIAT_WITHDRAW']],
  ['an account that may only sell off', LiquidationOnly, [], ['TRADE', 'FIAT_WITHDRAW']],
  ['a level that was not read yet', undefined, all, all],
  ['a level that nobody knows', 3, ['TRADE', 'ALERTS', 'CONVERT_FUNDS'], ['ALERTS']],
  ['capitals matter', Verified, ['transfer_funds'], ['TRADE', 'DEPOSIT', 'CRYPTO_WITHDRAW', 'FIAT_WITHDRAW']],
])('%s', (_, level, permissions, expected) => {
  expect(allowed(level, permissions).sort()).toEqual([...expected].sort());
});
