import { type BigNumber, decimal } from '@/utils/decimal';
import { confirmWithdrawal, deposit, getWithdrawals, withdraw } from '../funds/tickets';
import { findProduct } from '../lookup';
import type { World } from '../types';

export const walletsControl = (world: World) => ({
  /** Deposits an amount into the user's wallet. Example: deposit("olivia", "BTC", 0.5). */
  deposit(userName: string, symbol: string, amount: BigNumber.Value) {
    const { productId } = findProduct(world, symbol);
    deposit(world, { accountId: findAccountId(world, userName), productId, amount: decimal(amount) });
  },
  /** Requests a withdrawal, which then waits for the user's confirmation by email. */
  withdraw(userName: string, symbol: string, amount: BigNumber.Value) {
    const { productId } = findProduct(world, symbol);
    withdraw(world, { accountId: findAccountId(world, userName), productId, amount, fee: 0 });
  },
  /** Confirms the user's latest withdrawal, like the link in the confirmation email. The money leaves the account. */
  confirmWithdrawal(userName: string) {
    const ticket = getWithdrawals(world, findAccountId(world, userName)).find(
      (one) => one.status === 'Pending2Fa',
    );
    if (!ticket) throw new Error(`${userName} has no withdrawal to confirm`);
    confirmWithdrawal(world, ticket);
  },
  /** Sets whether withdrawals require a two-factor code. The app loads this setting the next time it starts. */
  requireWithdrawCodes(areRequired: boolean) {
    world.config.withdrawRequire2FA = areRequired;
  },
});

function findAccountId(world: World, userName: string): number {
  const [accountId] = world.users.find((one) => one.userName === userName)?.accountIds ?? [];
  if (!accountId) throw new Error(`No user ${userName}`);
  return accountId;
}
