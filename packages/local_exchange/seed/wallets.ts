/*
 * Builds one customer with two wallet histories, a short one in solana and a long one in ether.
 * Deposits and withdrawals go through the ticket functions, while trades are booked here by
 * changing the balances and then recording the trade. The long history advances in equal steps
 * towards the world's current time, and after the tickets of each step it adds trades until the
 * ledger reaches its planned length.
 */
import { DepositTicketStatus, WithdrawTicketStatus } from 'engine_model/back_office/ticket_status';
import { BigNumber } from '@/utils/decimal';
import { FEES } from '../engine/matching';
import { getLedgerOfAccount } from '../funds/ledger';
import { deposit, withdraw } from '../funds/tickets';
import { recordTrade } from '../funds/trades';
import { OMS_ID } from '../gateway/records';
import { findMarket, findProduct } from '../lookup';
import type { World } from '../types';
import type { Market } from '../web_config';
import { createCustomer } from './create_user';

const DAY = 86_400_000;
/** Number of deposits in the wallet with a long history. The wallet has the same number of withdrawals. */
const TICKETS = 70;
/** Number of account transactions in the wallet with a long history. */
const ENTRIES = 1000;

/**
 * A numeric enum also maps its values back to names, so its keys include numbers. Dropping those
 * leaves the state names, which the loop below cycles through by remainder.
 */
const getNames = <Name extends string>(states: Record<Name, number>) =>
  Object.keys(states).filter((name) => Number.isNaN(Number(name))) as Name[];
const DEPOSITS = getNames(DepositTicketStatus);
const WITHDRAWALS = getNames(WithdrawTicketStatus);

/** Creates a user with a long history: deposits and withdrawals of ether in every state, and 30 deposits of solana. */
export function seedWallets(world: World) {
  const mia = { userName: 'mia', firstName: 'Mia', lastName: 'Fournier', twoFactorOn: true };
  const { user, accountId } = createCustomer(world, mia, { funds: { CAD: '40000', USD: '2500', ETH: '8' } });
  // Without a creation date, `Date.parse` would return NaN, which would carry over into the ticket
  // times.
  const start = Date.parse(user.profile.createdAt ?? '') + DAY;

  const solana = findProduct(world, 'SOL').productId;
  for (let i = 1; i <= 30; i++)
    deposit(world, { accountId, productId: solana, amount: i / 10, createdAt: start + i * DAY });
  seedBusyWallet(world, accountId, findMarket(world, 'ETH/CAD'), start + DAY);
}

function seedBusyWallet(world: World, accountId: number, market: Market, start: number) {
  const productId = market.product1Id;
  const step = (world.now() - start) / TICKETS;
  const entryCount = () =>
    getLedgerOfAccount(world, accountId).filter((entry) => entry.productId === productId).length;
  // Incremented before use, so the first trade is 2001. The number also serves as the trade's
  // execution and order ID.
  let tradeId = 2000;
  for (let i = 0; i < TICKETS; i++) {
    const createdAt = Math.round(start + i * step);
    // Creates one deposit fewer than withdrawals, because the wallet already contains the deposit of the user's initial
    // funds.
    if (i)
      deposit(world, {
        accountId,
        productId,
        amount: new BigNumber(i).div(100).plus('0.05'),
        status: DEPOSITS[i % DEPOSITS.length],
        createdAt,
        info: i % 3 ? { TXId: `0x${(i * 7919).toString(16).padStart(64, '5e')}` } : {},
      });
    withdraw(world, {
      accountId,
      productId,
      amount: '0.01',
      fee: '0.002',
      status: WITHDRAWALS[i % WITHDRAWALS.length],
      createdAt: createdAt + 60_000,
      details: i % 4 ? { ExternalAddress: `0x${(i * 104729).toString(16).padStart(40, 'c4')}` } : {},
    });
    // Target for the whole ledger, not for this round: 14 after the first round, 29 after the
    // second and 1000 after the last. Adding a rounded 14 each time would end at 980.
    const due = Math.round(((i + 1) * ENTRIES) / TICKETS);
    // The ledger is counted once, after this round's tickets, and `count` then follows the trades.
    // A sale adds one entry here, because its fee is charged in the other product.
    for (let count = entryCount(), k = 1; count < due; k++) {
      // A purchase adds two transactions to the wallet: the purchase itself and its fee.
      const isBuy = k % 2 === 0 && count + 2 <= due;
      seedTrade(world, accountId, market, isBuy, ++tradeId, Math.round(createdAt + (k * step) / 20));
      count += isBuy ? 2 : 1;
    }
  }
}

function seedTrade(
  world: World,
  AccountId: number,
  market: Market,
  isBuy: boolean,
  TradeId: number,
  TradeTimeMS: number,
) {
  const { instrumentId, product1Id, product2Id, product1Symbol, priceDecimals } = market;
  // Purchases are larger than sales, so a sale and a purchase together add 0.008 to the wallet
  // before fees.
  const quantity = new BigNumber(isBuy ? '0.02' : '0.012');
  const price = new BigNumber(world.prices.valueAt(product1Symbol, TradeTimeMS)).dp(priceDecimals);
  const value = quantity.times(price);
  // The fee is taken from what the customer receives: the base product for a purchase, the quote
  // product for a sale.
  const income = isBuy ? quantity : value;
  const fee = income.times(FEES.Taker).dp(8);
  const [sold, bought] = isBuy ? [product2Id, product1Id] : [product1Id, product2Id];
  world.accounts.debit(AccountId, sold, isBuy ? value : quantity);
  world.accounts.credit(AccountId, bought, income.minus(fee));
  recordTrade(world, {
    OMSId: OMS_ID,
    AccountId,
    InstrumentId: instrumentId,
    TradeId,
    ExecutionId: TradeId,
    OrderId: TradeId,
    ClientOrderId: 0,
    Side: isBuy ? 'Buy' : 'Sell',
    OrderType: 'Market',
    Quantity: quantity.toNumber(),
    RemainingQuantity: 0,
    Price: price.toNumber(),
    Value: value.toNumber(),
    Fee: fee.toNumber(),
    FeeProductId: bought,
    MakerTaker: 'Taker',
    TradeTimeMS,
    IsBlockTrade: false,
  });
}
