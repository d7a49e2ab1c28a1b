import type { UserProfile } from '@/api/records/user';
import { deposit } from '../funds/tickets';
import { productNamed } from '../lookup';
import { newSecret } from '../two_factor';
import type { User, World } from '../types';
import { newProfile, verified } from './profiles';

const PASSWORD = 'Maple2027!';

export interface Person {
  userName: string;
  firstName: string;
  lastName: string;
}

/** Opens an account for a new, unverified person. */
export function createUser(world: World, { firstName, lastName, ...given }: Person & Partial<User>): User {
  const userId = 101 + world.users.length;
  const user: User = {
    userId,
    email: `${given.userName}@example.com`,
    password: PASSWORD,
    accountIds: [userId + 900],
    emailVerified: true,
    closed: false,
    twoFactorSecret: newSecret(world),
    twoFactorOn: false,
    verificationLevel: 0,
    enginePermissions: ['Deposit', 'Trading', 'Withdraw'],
    deviceKeys: [],
    profile: {
      ...newProfile(world.now()),
      userId,
      firstName,
      lastName,
      affiliateLink: `https://qova.example/invite/${Buffer.from(given.userName).toString('base64')}`,
    },
    ...given,
  };
  world.users.push(user);
  return user;
}

interface About {
  profile?: Partial<UserProfile>;
  funds?: Funds;
}

/** The same for somebody who has been verified, and may have brought something in. */
export function createCustomer(
  world: World,
  person: Person & Partial<User>,
  { profile, funds = {} }: About = {},
): { user: User; accountId: number } {
  const user = createUser(world, { verificationLevel: 2, ...person });
  Object.assign(user.profile, verified, profile);
  const [accountId = 0] = user.accountIds;
  fund(world, accountId, funds);
  return { user, accountId };
}

/** Amounts by the symbols of what they are. */
export type Funds = Record<string, string>;

/** What an account was opened with. */
export function fund(world: World, accountId: number, funds: Funds) {
  const owner = world.users.find(({ accountIds }) => accountIds.includes(accountId));
  const createdAt = Date.parse(owner?.profile.createdAt ?? '');
  for (const [symbol, amount] of Object.entries(funds))
    deposit(world, { accountId, productId: productNamed(world, symbol).productId, amount, createdAt });
}
