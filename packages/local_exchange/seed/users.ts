import type { UserProfile } from '@/api/records/user';
import { deposit } from '../funds/tickets';
import type { User, World } from '../types';
import { newProfile, verified } from './profiles';

export const PASSWORD = 'Maple2027!';

const FUNDS = { CAD: '25000', USD: '3200', BTC: '0.185', ETH: '2.4', SOL: '31.5', XRP: '1800', USDC: '940' };

interface Seed {
  about: Person & Partial<User>;
  profile?: Partial<UserProfile>;
  funds?: Record<string, string>;
}

/** The README names them. All have the same password. */
const SEEDS: Seed[] = [
  {
    // verified, with money, without two-factor codes
    about: { userName: 'olivia', firstName: 'Olivia', lastName: 'Tremblay', verificationLevel: 2 },
    profile: { ...verified, favoriteInstruments: [1, 3], favoriteProducts: [1, 5] },
    funds: { ...FUNDS, ATOM: '120', DOGE: '4200', MAPL: '40' },
  },
  {
    // the same with two-factor codes
    about: {
      userName: 'noah',
      firstName: 'Noah',
      lastName: 'Singh',
      verificationLevel: 2,
      twoFactorOn: true,
      twoFactorSecret: 'MAPLELEAFMAPLE27',
    },
    profile: verified,
    funds: FUNDS,
  },
  // new, not verified
  { about: { userName: 'emma', firstName: 'Emma', lastName: 'Roy' } },
  {
    // has policies to agree to
    about: { userName: 'liam', firstName: 'Liam', lastName: 'Chen', verificationLevel: 2 },
    profile: {
      ...verified,
      unacknowledgedPolicies: ['RISK_DISCLOSURE', 'WITHDRAWAL_CRYPTO_RISK_DISCLOSURE'],
    },
    funds: { CAD: '1500', LTC: '3' },
  },
  { about: { userName: 'sofia', firstName: 'Sofia', lastName: 'Gagnon', closed: true } },
  { about: { userName: 'lucas', firstName: 'Lucas', lastName: 'Martin', emailVerified: false } },
];

export function createUsers(world: World) {
  for (const { about, profile, funds = {} } of SEEDS) {
    const user = createUser(world, { password: PASSWORD, ...about });
    Object.assign(user.profile, profile);
    for (const [symbol, amount] of Object.entries(funds)) {
      const product = world.config.products.find((one) => one.symbol === symbol);
      const [accountId = 0] = user.accountIds;
      const createdAt = Date.parse(user.profile.createdAt ?? '');
      if (product) deposit(world, { accountId, productId: product.productId, amount, createdAt });
    }
  }
}

interface Person {
  userName: string;
  firstName: string;
  lastName: string;
}

/** Opens an account for a new, unverified person. */
export function createUser(
  world: World,
  { firstName, lastName, ...given }: Person & Partial<User> & { password: string },
): User {
  const userId = 101 + world.users.length;
  const user: User = {
    userId,
    email: `${given.userName}@example.com`,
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
      affiliateLink: `https://qova.example/invite/${given.userName}`,
    },
    ...given,
  };
  world.users.push(user);
  return user;
}

/** 80 random bits in Base32. */
export function newSecret(world: World): string {
  const letters = 'ABCDEFGHIJKLMNOPQRSTUVWXYZ234567';
  return Array.from({ length: 16 }, () => letters[Math.floor(world.random() * 32)]).join('');
}
