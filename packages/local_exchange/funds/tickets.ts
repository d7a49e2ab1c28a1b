import type { DepositTicketStatus, WithdrawTicketStatus } from 'engine_model/back_office/ticket_status';
import { BigNumber } from '@/utils/decimal';
import { sendMail } from '../mails';
import { getRecords } from '../records';
import type { World } from '../types';
import { addLedgerEntry } from './ledger';

interface Ticket {
  id: number;
  accountId: number;
  productId: number;
  amount: BigNumber;
  createdAt: number;
}

export interface DepositTicket extends Ticket {
  status: keyof typeof DepositTicketStatus;
  /** Details about the deposit. The keys are the engine's field names, for example "TXId" for the transaction id. */
  info: object;
}

export interface WithdrawTicket extends Ticket {
  status: keyof typeof WithdrawTicketStatus;
  /** Id by which clients refer to this withdrawal in requests. */
  requestCode: string;
  /** Withdrawal fee, charged in addition to the amount. */
  fee: BigNumber;
  /** Details about the recipient. The keys are the engine's field names, for example "ExternalAddress". */
  details: object;
  /** The withdrawal form as the customer sent it. */
  form: object;
}

interface TicketRequest<Status> {
  accountId: number;
  productId: number;
  amount: BigNumber.Value;
  status?: Status;
  /** Time of the request in ms. By default, the current time. */
  createdAt?: number;
}

/** Final states of a withdrawal. In every other state, its amount and fee are on hold. */
const ENDED: WithdrawTicket['status'][] = [
  'FullyProcessed',
  'Rejected',
  'UserCancelled',
  'AdminCancelled',
  'AmlRejected',
  'LimitsRejected',
];

const getTickets = (world: World) =>
  getRecords(world, 'tickets', () => ({
    count: 4000,
    deposits: [] as DepositTicket[],
    withdrawals: [] as WithdrawTicket[],
  }));

/** Creates a deposit. Adds its amount to the balance only if its status is "FullyProcessed", which is the default. */
export function deposit(world: World, request: TicketRequest<DepositTicket['status']> & { info?: object }) {
  const all = getTickets(world);
  all.count += 1;
  const ticket: DepositTicket = {
    status: 'FullyProcessed',
    createdAt: world.now(),
    info: {},
    ...request,
    id: all.count,
    amount: new BigNumber(request.amount),
  };
  all.deposits.push(ticket);
  if (ticket.status !== 'FullyProcessed') return ticket;
  const { accountId, productId, amount, createdAt: at } = ticket;
  world.accounts.credit(accountId, productId, amount);
  addLedgerEntry(world, { accountId, productId, amount, at, reference: 'Deposit' });
  return ticket;
}

type Withdrawal = TicketRequest<WithdrawTicket['status']> & {
  fee: BigNumber.Value;
  details?: object;
  form?: object;
};

/**
 * Creates a withdrawal, puts its amount and fee on hold, and sends a confirmation link to the owner by email. The money
 * leaves the account when the withdrawal is confirmed. Returns undefined if the balance is too low. Sends no email if
 * `createdAt` is given, because the withdrawal then belongs to the initial history of the account.
 */
export function withdraw(world: World, request: Withdrawal): WithdrawTicket | undefined {
  const { accountId, productId, status = 'Pending2Fa', createdAt, details = {}, form = {} } = request;
  const [amount, fee] = [new BigNumber(request.amount), new BigNumber(request.fee)];
  if (!amount.gt(0) || world.accounts.available(accountId, productId).lt(amount.plus(fee))) return undefined;
  world.accounts.hold(accountId, productId, amount.plus(fee));

  const all = getTickets(world);
  all.count += 1;
  const ticket: WithdrawTicket = {
    id: all.count,
    requestCode: `withdrawal-${all.count}`,
    accountId,
    productId,
    amount,
    fee,
    status: 'Pending2Fa',
    createdAt: createdAt ?? world.now(),
    details,
    form,
  };
  all.withdrawals.push(ticket);
  if (createdAt === undefined) mailConfirmation(world, ticket);
  else changeStatus(world, ticket, status, createdAt);
  return ticket;
}

/** Confirms a withdrawal, like the link in the confirmation email. The money leaves the account. */
export const confirmWithdrawal = (world: World, ticket: WithdrawTicket) =>
  changeStatus(world, ticket, 'FullyProcessed');

/** Cancels a withdrawal, as a customer can do in the app. Its money becomes available again. */
export const cancelWithdrawal = (world: World, ticket: WithdrawTicket) =>
  changeStatus(world, ticket, 'UserCancelled');

/** Returns an account's deposits, newest first. */
export const getDeposits = (world: World, accountId: number) =>
  filterNewestFirst(getTickets(world).deposits, accountId);
export const getWithdrawals = (world: World, accountId: number) =>
  filterNewestFirst(getTickets(world).withdrawals, accountId);

const filterNewestFirst = <Kind extends Ticket>(all: Kind[], accountId: number): Kind[] =>
  all.filter((ticket) => ticket.accountId === accountId).reverse();

function changeStatus(
  world: World,
  ticket: WithdrawTicket,
  status: WithdrawTicket['status'],
  at = world.now(),
) {
  const { accountId, productId, amount, fee } = ticket;
  ticket.status = status;
  if (!ENDED.includes(status)) return;
  world.accounts.release(accountId, productId, amount.plus(fee));
  if (status !== 'FullyProcessed') return;
  for (const [type, part] of [['Other', amount] as const, ['Fee', fee] as const]) {
    world.accounts.debit(accountId, productId, part);
    addLedgerEntry(world, { accountId, productId, amount: part.negated(), at, reference: 'Withdraw', type });
  }
}

function mailConfirmation(world: World, { accountId, productId, amount }: WithdrawTicket) {
  const owner = world.users.find(({ accountIds }) => accountIds.includes(accountId));
  const product = world.config.products.find((one) => one.productId === productId);
  sendMail(world, {
    to: owner?.email ?? '',
    subject: 'Confirm your withdrawal',
    text: `${amount.toFixed()} ${product?.symbol} leave your account once you have confirmed this.`,
  });
}
