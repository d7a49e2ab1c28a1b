import type { RestCall, User } from '../types';
import { refuse } from './refuse';

/** Returns the owner of the access token. */
export const getCaller = ({ user }: RestCall): User => user ?? refuse('Unauthorized', 'SYS0002', 401);

/** Returns the account named in the query. It is required, because users can have several accounts. */
export function getAccountId(call: RestCall): number {
  const accountId = Number(call.query.get('accountId'));
  if (getCaller(call).accountIds.includes(accountId)) return accountId;
  return refuse('No such account.', 'USR0001', 404);
}
