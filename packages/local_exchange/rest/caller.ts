import type { RestCall, User } from '../types';
import { refuse } from './refuse';

/** Whoever the access token names. */
export const callerOf = ({ user }: RestCall): User => user ?? refuse('Unauthorized', 'SYS0002', 401);

/** The account that the query names. None is taken for granted: people have several. */
export function accountOf(call: RestCall): number {
  const accountId = Number(call.query.get('accountId'));
  if (callerOf(call).accountIds.includes(accountId)) return accountId;
  return refuse('No such account.', 'USR0001', 404);
}
