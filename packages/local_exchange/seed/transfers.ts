import { deposit } from '../funds/tickets';
import type { World } from '../types';
import { verified } from './profiles';
import { createUser, PASSWORD } from './users';

const FUNDS = { CAD: '12000', BTC: '0.4', LTC: '25', XRP: '900', ATOM: '60', USDC: '1500', HBAR: '5000' };

/** Somebody who sends assets of every kind, and has yet to read about the risk of it. */
export function seedTransfers(world: World) {
  const { accountIds, profile } = createUser(world, {
    password: PASSWORD,
    userName: 'ava',
    firstName: 'Ava',
    lastName: 'Martel',
    verificationLevel: 2,
    twoFactorOn: true,
  });
  Object.assign(profile, verified, { unacknowledgedPolicies: ['WITHDRAWAL_CRYPTO_RISK_DISCLOSURE'] });
  const [accountId = 0] = accountIds;
  const createdAt = Date.parse(profile.createdAt ?? '');
  for (const [symbol, amount] of Object.entries(FUNDS)) {
    const product = world.config.products.find((one) => one.symbol === symbol);
    if (product) deposit(world, { accountId, productId: product.productId, amount, createdAt });
  }
}
