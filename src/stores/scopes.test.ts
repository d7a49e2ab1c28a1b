/*
 * Runs each scope through `isScopeAllowed` with one verification level and one permission list per
 * table row, and compares the scopes that pass with the expected ones.
 */
import { AccountVerificationLevel, AppScope, isScopeAllowed } from './scopes';

const { NotVerified, UnderReview, Verified, LiquidationOnly } = AccountVerificationLevel;
const allowed = (level: number | undefined, permissions: string[]) =>
  Object.values(AppScope).filter((scope) => isScopeAllowed(scope, level, permissions));

const all = Object.values(AppScope);
/**
 * `slice(4)` drops the four scopes that depend on the level alone, so it relies on their being
 * declared first in the enum. The pattern drops the six that need both checks: `PURCHASES_`
 * matches `RECURRING_PURCHASES_EDIT` but keeps `RECURRING_PURCHASES`.
 */
const permissionOnly = all.slice(4).filter((scope) => !/CONVERT|TRANSFER_FUNDS|STAKE|PURCHASES_/.test(scope));

test.each([
  ['a new account', NotVerified, all, ['DEPOSIT', ...permissionOnly]],
  [
    'an account under review',
    UnderReview,
    all,
    [
      ...['TRADE', 'DEPOSIT', 'FIAT_WITHDRAW', ...permissionOnly],
      ...['CONVERT_FUNDS', 'STAKING_STAKE_OUT', 'RECURRING_PURCHASES_EDIT'],
    ],
  ],
  [
    'a verified account without permissions',
    Verified,
    [],
    ['TRADE', 'DEPOSIT', 'CRYPTO_WITHDRAW', 'FIAT_WITHDRAW'],
  ],
  ['an account that can only sell', LiquidationOnly, [], ['TRADE', 'FIAT_WITHDRAW']],
  ["a verification level that hasn't loaded yet", undefined, all, all],
  ['an unknown verification level', 3, ['TRADE', 'ALERTS', 'CONVERT_FUNDS'], ['ALERTS']],
  [
    'a permission in lower case',
    Verified,
    ['transfer_funds'],
    ['TRADE', 'DEPOSIT', 'CRYPTO_WITHDRAW', 'FIAT_WITHDRAW'],
  ],
])(
  'allows the features that fit the permissions and the verification level: %s',
  (_, level, permissions, expected) => {
    // Sorts a copy, because some rows use the shared array `all` as their expected list.
    expect(allowed(level, permissions).sort()).toEqual([...expected].sort());
  },
);
