/*
 * Creates the users that the seeds need. `createUser` adds a new, unverified user to the world;
 * `createCustomer` builds on it, fills in the verified profile and then deposits funds. The
 * profile has to be complete before the deposits, because they take their date from its
 * `createdAt`.
 */
import type { UserProfile } from '@/api/records/user';
import { deposit } from '../funds/tickets';
import { findProduct } from '../lookup';
import { createSecret } from '../two_factor';
import type { User, World } from '../types';
import { createProfile, verified } from './profiles';

/**
 * Applies to each user whose seed doesn't set a different password.
 */
const PASSWORD = 'Maple2027!';

export interface NewUser {
  userName: string;
  firstName: string;
  lastName: string;
}

/** Creates an unverified user with one account. */
export function createUser(
  world: World,
  { firstName, lastName, ...initialUser }: NewUser & Partial<User>,
): User {
  // The first user gets id 101 and account 1001. Ids stay unique only as long as no user is
  // removed from the list.
  const userId = 101 + world.users.length;
  // `initialUser` is spread last, so a seed can override any default, such as `twoFactorOn`. The
  // names are taken out beforehand because they belong in the profile.
  const user: User = {
    userId,
    email: `${initialUser.userName}@example.com`,
    password: PASSWORD,
    accountIds: [userId + 900],
    emailVerified: true,
    closed: false,
    twoFactorSecret: createSecret(world),
    twoFactorOn: false,
    verificationLevel: 0,
    enginePermissions: ['Deposit', 'Trading', 'Withdraw'],
    deviceKeys: [],
    profile: {
      ...createProfile(world.now()),
      userId,
      firstName,
      lastName,
      affiliateLink: `https://qova.example/invite/${Buffer.from(initialUser.userName).toString('base64')}`,
    },
    ...initialUser,
  };
  world.users.push(user);
  return user;
}

interface Content {
  profile?: Partial<UserProfile>;
  funds?: Funds;
}

/** Creates a verified user, and deposits funds if `funds` is given. */
export function createCustomer(
  world: World,
  newUser: NewUser & Partial<User>,
  { profile, funds = {} }: Content = {},
): { user: User; accountId: number } {
  // The level comes before `newUser`, so a seed can still choose a different one.
  const user = createUser(world, { verificationLevel: 2, ...newUser });
  // Later sources win: a given `profile` overrides the verified defaults, for example to set a
  // questionnaire back to PENDING.
  Object.assign(user.profile, verified, profile);
  // Funds go to the user's first account only. A seed that adds another account has to call
  // `depositFunds` for it.
  const [accountId = 0] = user.accountIds;
  depositFunds(world, accountId, funds);
  return { user, accountId };
}

/** Amounts by the symbols of products, for example { BTC: "0.5" }. */
export type Funds = Record<string, string>;

/** Deposits the funds that an account has when the exchange starts. */
export function depositFunds(world: World, accountId: number, funds: Funds) {
  const owner = world.users.find(({ accountIds }) => accountIds.includes(accountId));
  // Dates the deposits to the creation of the owner's profile, so they don't look newer than the
  // user.
  const createdAt = Date.parse(owner?.profile.createdAt ?? '');
  for (const [symbol, amount] of Object.entries(funds))
    deposit(world, { accountId, productId: findProduct(world, symbol).productId, amount, createdAt });
}
