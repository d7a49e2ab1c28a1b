import { records } from '../records';
import type { GatewayArea, World } from '../types';
import { OMS_ID } from './records';

interface Details {
  /** Null for an account without a name. */
  name?: string | null;
  /** The owner's level by default. */
  verificationLevel?: number;
}

/** Differences between the accounts of one user. */
export const accountDetails = (world: World) => records(world, 'accounts', () => new Map<number, Details>());

const ownerOf = (world: World, accountId: number) =>
  world.users.find(({ accountIds }) => accountIds.includes(accountId));

/** The first account has the user's own name. */
export function accountName(world: World, accountId: number) {
  const name = accountDetails(world).get(accountId)?.name;
  return name === undefined ? (ownerOf(world, accountId)?.userName ?? '') : name;
}

const verificationLevel = (world: World, accountId: number) =>
  accountDetails(world).get(accountId)?.verificationLevel ?? ownerOf(world, accountId)?.verificationLevel;

/** Methods about the accounts between which a user can switch. */
export const accounts: GatewayArea = {
  GetUserAccounts: (_, { user }) => user?.accountIds,

  GetAccountInfo: (payload, _, world) => {
    const AccountId = payload.accountId;
    return {
      OMSID: OMS_ID,
      AccountId,
      AccountName: accountName(world, AccountId),
      AccountType: 'Asset',
      VerificationLevel: verificationLevel(world, AccountId),
    };
  },

  GetVerificationLevelConfig: (payload, _, world) => ({
    Level: verificationLevel(world, payload.accountId),
    OMSId: OMS_ID,
    Products: [],
  }),
};
