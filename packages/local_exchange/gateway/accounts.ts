import { getRecords } from '../records';
import type { GatewayArea, World } from '../types';
import { OMS_ID } from './records';

interface Details {
  /** Null for an account without a name. */
  name?: string | null;
  /** Verification level of the account. By default, its owner's level. */
  verificationLevel?: number;
}

/**
 * Returns the names and verification levels that were set for individual accounts, by account id. All other accounts
 * have the name and verification level of their owner.
 */
export const getAccountDetails = (world: World) =>
  getRecords(world, 'accounts', () => new Map<number, Details>());

const findOwner = (world: World, accountId: number) =>
  world.users.find(({ accountIds }) => accountIds.includes(accountId));

/** Returns an account's name. By default, it is the owner's user name. */
export function getAccountName(world: World, accountId: number) {
  const name = getAccountDetails(world).get(accountId)?.name;
  return name === undefined ? (findOwner(world, accountId)?.userName ?? '') : name;
}

const getVerificationLevel = (world: World, accountId: number) =>
  getAccountDetails(world).get(accountId)?.verificationLevel ??
  findOwner(world, accountId)?.verificationLevel;

/** Gateway methods for users with several accounts. */
export const accounts: GatewayArea = {
  GetUserAccounts: (_, { user }) => user?.accountIds,

  GetAccountInfo: (payload, _, world) => {
    const AccountId = payload.accountId;
    return {
      OMSID: OMS_ID,
      AccountId,
      AccountName: getAccountName(world, AccountId),
      AccountType: 'Asset',
      VerificationLevel: getVerificationLevel(world, AccountId),
    };
  },

  GetVerificationLevelConfig: (payload, _, world) => ({
    Level: getVerificationLevel(world, payload.accountId),
    OMSId: OMS_ID,
    Products: [],
  }),
};
