/*
 * Creates one customer and fills that customer's lists of alerts, recurring purchases and purchase
 * tickets. The customer has to come first, because the lists are looked up by its user ID and the
 * purchases and tickets carry its account ID. The records are pushed straight into the lists that
 * `listForUser` returns, with all dates counted back from the world's clock.
 */
import type { RecurringTicketRecord } from '@/api/records/recurring_purchases';
import { findMarket } from '../lookup';
import { createId } from '../rest/collection';
import { alerts } from '../rest/price_alerts';
import { subscriptions, tickets } from '../rest/recurring_purchases';
import type { World } from '../types';
import { createCustomer } from './create_user';
import { UNLISTED } from './instruments';

const DAY = 86_400_000;
/**
 * The 0.5 USDC is below the minimum quantity of 1 in USDC/CAD. The other crypto balances exceed
 * the minimums of their CAD markets.
 */
const FUNDS = { CAD: '9000', BTC: '0.12', ETH: '1.5', DOGE: '800', USDC: '0.5' };

type Execution = Pick<RecurringTicketRecord, 'status' | 'errorCode'> & { days: number };

/**
 * Tickets are pushed in this order, from the oldest to the newest. Only the cancelled and the
 * rejected one carry an error code.
 */
const EXECUTIONS: Execution[] = [
  { days: 8, status: 'CANCELED', errorCode: 'Subscription_Deactivated' },
  { days: 8, status: 'ACCEPTED' },
  { days: 1, status: 'REJECTED', errorCode: 'Not_Enough_Funds' },
  { days: 1, status: 'PROCESSING' },
  { days: 1, status: 'PENDING' },
];

/** Creates a user with price alerts, recurring purchases in all states, and funds for gifts. */
export function seedFeatures(world: World) {
  const jade = { userName: 'jade', firstName: 'Jade', lastName: 'Morin', twoFactorOn: true };
  const { user, accountId } = createCustomer(world, jade, { funds: FUNDS });
  const { userId } = user;

  const ago = (days: number) => new Date(world.now() - days * DAY).toISOString();
  alerts.listForUser(world, userId).push(
    {
      _id: createId(world),
      instrumentSymbol: 'DOGECAD',
      condition: { type: 'PRICE_LESS_THAN', value: 0.245 },
      status: 'WORKING',
      createdAt: ago(3),
    },
    {
      _id: createId(world),
      instrumentSymbol: 'BTCCAD',
      condition: { type: 'MOVING_UP_PERCENT', value: 7.5 },
      status: 'COMPLETED',
      createdAt: ago(40),
    },
  );

  // Finds the ID by pair, because the seed table numbers its markets by row: ETH/CAD is 2 only as
  // long as it stays in the second row.
  const idOf = (pair: string) => findMarket(world, pair).instrumentId;
  // Spread first in each record, so that a record's own fields win: the second purchase sets
  // `active` to false after this true.
  const common = { accountId, active: true, checkedAt: world.now() };
  subscriptions.listForUser(world, userId).push(
    {
      ...common,
      _id: createId(world),
      name: 'BTC, 250 CAD, 11-02-2026 10:15:20',
      amount: 250,
      interval: { type: 'MONTHLY', time: 900, period: 31 },
      items: [{ instrumentId: idOf('BTC/CAD'), percent: 100 }],
    },
    {
      ...common,
      _id: createId(world),
      active: false,
      name: 'Two assets',
      amount: 1000,
      interval: { type: 'WEEKLY', time: 870, period: 1 },
      items: [
        { instrumentId: idOf('ETH/CAD'), percent: 60 },
        { instrumentId: idOf('SOL/CAD'), percent: 40 },
      ],
    },
    {
      // A recurring purchase in a market that the web configuration doesn't contain.
      ...common,
      _id: createId(world),
      name: 'LTC, 20 CAD, 09-14-2026 08:40:05',
      amount: 20,
      interval: { type: 'DAILY', time: 300 },
      items: [{ instrumentId: idOf(UNLISTED), percent: 100 }],
    },
  );

  for (const { days, status, errorCode } of EXECUTIONS) {
    // Only the accepted ticket has a price, a quantity and a purchase date. Its 0.02095 at 4771.35
    // comes to about 99.96, just under the amount of 100.
    const isDone = status === 'ACCEPTED';
    tickets.listForUser(world, userId).push({
      _id: createId(world),
      accountId,
      instrumentId: idOf('ETH/CAD'),
      status,
      errorCode,
      amount: 100,
      price: isDone ? 4771.35 : 0,
      quantity: isDone ? 0.02095 : 0,
      purchasedAt: isDone ? ago(days) : undefined,
      createdAt: ago(days),
      updatedAt: ago(days),
    });
  }
}
