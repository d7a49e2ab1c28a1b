import type { RestCall, User } from '../types';
import { refuse } from './refuse';

/** Returns the user to whom the request's access token belongs. */
export const getCaller = ({ user }: RestCall): User => user ?? refuse('Unauthorized', 'SYS0002', 401);

/**
 * Returns the account id from the request's query. The query must contain one, because a user can have several
 * accounts.
 */
export function getAccountId(call: RestCall): number {
  const accountId = Number(call.query.get('accountId'));
  if (getCaller(call).accountIds.includes(accountId)) return accountId;
  return refuse('No such account.', 'USR0001', 404);
}
