/*
 * Seeds a user with two accounts and a user whose profile was last checked more than a year ago.
 * `fillAccount` gives an account its funds, one limit order and, if the content has one, a stake.
 * An account must belong to a user before it is filled, because `depositFunds` looks up its owner.
 */
import { BigNumber } from '@/utils/decimal';
import type { Side } from '../engine/order';
import { getAccountDetails } from '../gateway/accounts';
import { findMarket, getLastPrice } from '../lookup';
import { openSubscription } from '../rest/staking_ledger';
import type { World } from '../types';
import { createCustomer, depositFunds, type Funds } from './create_user';
import { PLANS } from './staking';

const DAY = 86_400_000;

/**
 * `percent` sets the limit price relative to the last price: with a last price of 50,000, 92 gives
 * a limit of 46,000.
 */
interface Content {
  funds: Funds;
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

/**
 * Creates two users: Grace, who has a personal and a company account, and Oscar, whose yearly profile review is due.
 */
export function seedAccounts(world: World) {
  const grace = { userName: 'grace', firstName: 'Grace', lastName: 'Bergeron', twoFactorOn: true };
  const { user, accountId: own } = createCustomer(world, grace);
  // Account ids are the user id plus 900, so a user 106 has account 1006 and gets 2006 as the
  // company account.
  const company = own + 1000;
  // Without this entry, `depositFunds` would find no owner for the company account, and the date
  // of its deposits would be NaN.
  user.accountIds.push(company);
  getAccountDetails(world).set(company, { name: 'Bergeron Holdings', verificationLevel: 1 });
  fillAccount(world, own, OWN);
  fillAccount(world, company, COMPANY);

  const oscar = { userName: 'oscar', firstName: 'Oscar', lastName: 'Pelletier', twoFactorOn: true };
  const profile = {
    createdAt: new Date(world.now() - 800 * DAY).toISOString(),
    userInfoCheckedAt: new Date(world.now() - 396 * DAY).toISOString(),
  };
  createCustomer(world, oscar, { profile });
}

function fillAccount(world: World, accountId: number, { funds, order, stake }: Content) {
  depositFunds(world, accountId, funds);
  const market = findMarket(world, order.pair);
  const price = getLastPrice(world, market);
  // The buy order lies below the last price and the sell order above it, so that they can rest in
  // the book.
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
  // `openSubscription` returns the new subscription, whose amount is then replaced with the seeded
  // one.
  if (plan && stake) openSubscription(world, accountId, plan).amount = new BigNumber(stake.amount);
}
