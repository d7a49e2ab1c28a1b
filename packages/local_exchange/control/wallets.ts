import { type BigNumber, decimal } from '@/utils/decimal';
import { confirm, deposit, withdrawalsOf } from '../funds/tickets';
import { productNamed } from '../lookup';
import type { World } from '../types';

export const walletsControl = (world: World) => ({
  /** Deposits money: deposit("olivia", "BTC", 0.5). */
  deposit(userName: string, symbol: string, amount: BigNumber.Value) {
    const { productId } = productNamed(world, symbol);
    deposit(world, { accountId: accountOf(world, userName), productId, amount: decimal(amount) });
  },
  /** Confirms the user's latest withdrawal, as if by the link in the mail. The money leaves the account. */
  confirmWithdrawal(userName: string) {
    const ticket = withdrawalsOf(world, accountOf(world, userName)).find(
      (one) => one.status === 'Pending2Fa',
    );
    if (!ticket) throw new Error(`${userName} has no withdrawal to confirm`);
    confirm(world, ticket);
  },
  /** Sets whether withdrawals require a two-factor code. The app loads this at its next start. */
  withdrawCodes(areNeeded: boolean) {
    world.config.withdrawRequire2FA = areNeeded;
  },
});

function accountOf(world: World, userName: string): number {
  const [accountId] = world.users.find((one) => one.userName === userName)?.accountIds ?? [];
  if (!accountId) throw new Error(`No user ${userName}`);
  return accountId;
}
