import { getRecords } from '../records';
import type { GatewayArea, World } from '../types';
import { OMS_ID } from './records';

interface Details {
  /** Null for an account without a name. */
  name?: string | null;
  /** Verification level of the account. By default, the level of its owner. */
  verificationLevel?: number;
}

/** Differences between the accounts of one user. */
export const getAccountDetails = (world: World) =>
  getRecords(world, 'accounts', () => new Map<number, Details>());

const findOwner = (world: World, accountId: number) =>
  world.users.find(({ accountIds }) => accountIds.includes(accountId));

/** The first account has the user's own name. */
export function getAccountName(world: World, accountId: number) {
  const name = getAccountDetails(world).get(accountId)?.name;
  return name === undefined ? (findOwner(world, accountId)?.userName ?? '') : name;
}

const getVerificationLevel = (world: World, accountId: number) =>
  getAccountDetails(world).get(accountId)?.verificationLevel ??
  findOwner(world, accountId)?.verificationLevel;

/** Methods about the accounts between which a user can switch. */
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
