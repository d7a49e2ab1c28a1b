import { BigNumber } from '@/utils/decimal';
import type { Side } from '../engine/order';
import { deposit } from '../funds/tickets';
import { accountDetails } from '../gateway/accounts';
import { openSubscription } from '../rest/staking_ledger';
import type { World } from '../types';
import { verified } from './profiles';
import { PLANS } from './staking';
import { createUser, PASSWORD } from './users';

const DAY = 86_400_000;

interface Content {
  funds: Record<string, string>;
  order: { pair: string; side: Side; quantity: string; percent: number };
  stake?: { planId: number; amount: string };
}

const OWN: Content = {
  funds: { CAD: '8400', BTC: '0.25', ETH: '3' },
  order: { pair: 'BTC/CAD', side: 'Buy', quantity: '0.02', percent: 92 },
  stake: { planId: 1, amount: '1.5' },
};
const COMPANY: Content = {
  funds: { CAD: '150000', LTC: '80', SOL: '200' },
  order: { pair: 'LTC/CAD', side: 'Sell', quantity: '12', percent: 108 },
  stake: { planId: 3, amount: '40' },
};

/** Somebody with an account of their own and one for their company, and somebody whose yearly review is due. */
export function seedAccounts(world: World) {
  const common = { password: PASSWORD, verificationLevel: 2, twoFactorOn: true };
  const owner = createUser(world, { ...common, userName: 'grace', firstName: 'Grace', lastName: 'Bergeron' });
  Object.assign(owner.profile, verified);
  const [own = 0] = owner.accountIds;
  const company = own + 1000;
  owner.accountIds.push(company);
  accountDetails(world).set(company, { name: 'Bergeron Holdings', verificationLevel: 1 });
  fill(world, own, OWN);
  fill(world, company, COMPANY);

  const late = createUser(world, { ...common, userName: 'oscar', firstName: 'Oscar', lastName: 'Pelletier' });
  Object.assign(late.profile, verified, {
    createdAt: new Date(world.now() - 800 * DAY).toISOString(),
    userInfoCheckedAt: new Date(world.now() - 396 * DAY).toISOString(),
  });
}

function fill(world: World, accountId: number, { funds, order, stake }: Content) {
  const createdAt = world.now() - 90 * DAY;
  for (const { productId, symbol } of world.config.products) {
    const amount = funds[symbol];
    if (amount) deposit(world, { accountId, productId, amount, createdAt });
  }

  const market = world.markets.find((one) => `${one.product1Symbol}/${one.product2Symbol}` === order.pair);
  const price = market && world.engine.book(market.instrumentId)?.lastPrice;
  if (!price) throw new Error(`No market ${order.pair}`);
  world.engine.send({
    accountId,
    instrumentId: market.instrumentId,
    side: order.side,
    type: 'Limit',
    timeInForce: 'GTC',
    quantity: new BigNumber(order.quantity),
    limitPrice: price.times(order.percent / 100).dp(market.priceDecimals),
  });

  const plan = PLANS.find(({ id }) => id === stake?.planId);
  if (plan && stake) openSubscription(world, accountId, plan).amount = new BigNumber(stake.amount);
}
