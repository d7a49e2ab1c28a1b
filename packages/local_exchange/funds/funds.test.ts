/** @jest-environment node */
import type { EngineMethod } from '@/config/alphapoint_config';
import { createControl } from '../control/control';
import { Payload } from '../gateway/payload';
import { tickets } from '../gateway/tickets';
import type { Session, User } from '../types';
import { createWorld } from '../world';
import { withdraw } from './tickets';

const [ETH, SOL, LTC] = [2, 3, 7];

/**
 * All tests share this world and run in order. The first test has to see the LTC wallet empty,
 * because the last one deposits into it and relies on a starting balance of 0.
 */
const world = createWorld('http://exchange', { frozen: true });
const mia = world.users.find(({ userName }) => userName === 'mia') as User;
const [AccountId = 0] = mia.accountIds;

// biome-ignore lint/suspicious/noExplicitAny: replies of any method
const request = (method: EngineMethod, payload: object): any =>
  tickets[method]?.(new Payload({ AccountId, ...payload }), {} as Session, world);
const count = (method: EngineMethod, productId: number) => request(method, { productId, limit: 5000 }).length;
const funds = (productId: number) => {
  const { amount, hold } = world.accounts.position(AccountId, productId);
  return [amount.toNumber(), hold.toNumber()];
};

test('creates one wallet with a long history, one with 30 deposits, and one without any history', () => {
  const lists = ['GetAccountTransactions', 'GetDepositTickets', 'GetWithdrawTickets'] as const;
  expect(lists.map((method) => count(method, ETH))).toEqual([1000, 70, 70]);
  expect(count('GetDepositTickets', SOL)).toBe(30);
  expect(lists.map((method) => count(method, LTC))).toEqual([0, 0, 0]);

  // Of the 1000 entries, those from index 975 on are 25, so a depth of 30 returns a short last
  // page.
  const page = request('GetAccountTransactions', { productId: ETH, startIndex: 975, depth: 30 });
  expect(page).toHaveLength(25);
  const times = request('GetAccountTrades', { ProductId: ETH, depth: 5000 }).map(
    (trade: { TradeTimeMS: number }) => trade.TradeTimeMS,
  );
  expect(times).toEqual([...times].sort((a, b) => b - a));
});

test.each([
  ['ETH', ETH],
  ['CAD', 5],
])('the transactions of the %s wallet add up to its balance', (_, productId) => {
  // Replies come newest first. The running sum needs the oldest entry first, so that it can be
  // compared with the balance stored in each entry.
  const entries = request('GetAccountTransactions', { productId, depth: 5000 }).reverse();
  let sum = 0;
  for (const { CR, DR, Balance } of entries) {
    sum += CR - DR;
    expect(sum).toBeCloseTo(Balance, 6);
  }
  // The ledger and the account positions are stored separately, so this catches a balance that
  // changed without a ledger entry.
  expect(sum).toBeCloseTo(funds(productId)[0] ?? 0, 6);
});

test('holds the money of a withdrawal until the user cancels or confirms it', () => {
  const control = createControl(world);
  control.deposit('mia', 'LTC', 3);
  const order = { accountId: AccountId, productId: LTC, amount: '1', fee: '0.25' };
  // The amount alone would fit into the balance of 3, but 2.8 + 0.25 = 3.05 does not. The refusal
  // comes before any money is held or a ticket is created.
  expect(withdraw(world, { ...order, amount: '2.8' })).toBeUndefined();

  const RequestCode = withdraw(world, order)?.requestCode;
  expect(control.mails(mia.email)[0]?.text).toContain('1 LTC');
  // The hold is 1 + 0.25 = 1.25. The balance itself stays at 3 until the confirmation.
  expect(funds(LTC)).toEqual([3, 1.25]);
  expect(request('CancelWithdraw', { RequestCode })).toMatchObject({ result: true });
  expect(funds(LTC)).toEqual([3, 0]);
  // The first cancellation already released the 1.25, so a repeated one has to be refused rather
  // than release it again.
  expect(request('CancelWithdraw', { RequestCode })).toMatchObject({ result: false });

  withdraw(world, order);
  control.confirmWithdrawal('mia');
  // Confirming releases the hold and then debits amount and fee: 3 - 1 - 0.25 = 1.75.
  expect(funds(LTC)).toEqual([1.75, 0]);
  const states = request('GetWithdrawTickets', { productId: LTC }).map(
    (one: { Status: string }) => one.Status,
  );
  // Newest first: the confirmed withdrawal precedes the cancelled one, and the refused attempt
  // over 2.8 left no ticket.
  expect(states).toEqual(['FullyProcessed', 'UserCancelled']);
});
