import type { UserProfile } from '@/api/records/user';
import type { User, World } from '../types';
import { createUser, depositFunds, type Funds, type NewUser } from './create_user';
import { verified } from './profiles';

const FUNDS = { CAD: '25000', USD: '3200', BTC: '0.185', ETH: '2.4', SOL: '31.5', XRP: '1800', USDC: '940' };

interface Seed {
  about: NewUser & Partial<User>;
  profile?: Partial<UserProfile>;
  funds?: Funds;
}

/** Users with accounts in the most common states, such as new, verified or closed. They all have the same password. */
const SEEDS: Seed[] = [
  {
    // A verified user with funds, but without two-factor codes.
    about: { userName: 'olivia', firstName: 'Olivia', lastName: 'Tremblay', verificationLevel: 2 },
    profile: { ...verified, favoriteInstruments: [1, 3], favoriteProducts: [1, 5] },
    funds: { ...FUNDS, ATOM: '120', DOGE: '4200', MAPL: '40' },
  },
  {
    // A verified user with funds and two-factor codes.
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
  // A new user who hasn't been verified yet.
  { about: { userName: 'emma', firstName: 'Emma', lastName: 'Roy' } },
  {
    // A user who must accept two policies before using the app.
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

export function seedUsers(world: World) {
  for (const { about, profile, funds = {} } of SEEDS) {
    const user = createUser(world, about);
    Object.assign(user.profile, profile);
    depositFunds(world, user.accountIds[0] ?? 0, funds);
  }
}
