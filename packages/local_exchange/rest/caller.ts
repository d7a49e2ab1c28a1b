import type { RestCall, User } from '../types';
import { refuse } from './refuse';

/** Whoever the access token names. */
export const callerOf = ({ user }: RestCall): User => user ?? refuse('Unauthorized', 'SYS0002', 401);

/** The account that the query names; 0 stands for the caller's first. */
export function accountOf(call: RestCall): number {
  const { accountIds } = callerOf(call);
  const accountId = Number(call.query.get('accountId')) || accountIds[0];
  if (accountId && accountIds.includes(accountId)) return accountId;
  return refuse('No such account.', 'USR0001', 404);
}
