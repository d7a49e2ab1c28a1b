import type { World } from '../types';
import { createCustomer } from './create_user';

const FUNDS = { CAD: '12000', BTC: '0.4', LTC: '25', XRP: '900', ATOM: '60', USDC: '1500', HBAR: '5000' };

/** Creates a user with assets on all kinds of networks, who hasn't accepted the policy about withdrawal risks yet. */
export function seedTransfers(world: World) {
  const ava = { userName: 'ava', firstName: 'Ava', lastName: 'Martel', twoFactorOn: true };
  const profile = { unacknowledgedPolicies: ['WITHDRAWAL_CRYPTO_RISK_DISCLOSURE' as const] };
  createCustomer(world, ava, { profile, funds: FUNDS });
}
