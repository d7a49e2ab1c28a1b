import { records } from '../records';
import type { GatewayArea, World } from '../types';
import { OMS_ID } from './records';

interface Details {
  /** Null: it has none, unlike others. */
  name?: string | null;
  /** An account without a level of its own has its owner's. */
  verificationLevel?: number;
}

/** What sets one account of a person apart from the others. */
export const accountDetails = (world: World) => records(world, 'accounts', () => new Map<number, Details>());

const ownerOf = (world: World, accountId: number) =>
  world.users.find(({ accountIds }) => accountIds.includes(accountId));

/** The first account of a person has their own name. */
export function accountName(world: World, accountId: number) {
  const name = accountDetails(world).get(accountId)?.name;
  return name === undefined ? (ownerOf(world, accountId)?.userName ?? '') : name;
}

const verificationLevel = (world: World, accountId: number) =>
  accountDetails(world).get(accountId)?.verificationLevel ?? ownerOf(world, accountId)?.verificationLevel;

/** The accounts among which a person can change. */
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
