import { sha256 } from '@noble/hashes/sha2.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';
import type { UserProfile } from '@/api/records/user';

type Depositor = {
  /** User name as typed at sign-in. */
  userName: string;
  /** User name as stored in the engine. */
  registeredName?: string;
  accountId: number;
  user: Pick<UserProfile, 'userId' | 'createdAt'> | null;
};

/**
 * Returns the code by which the exchange identifies the customer who made a deposit. Returns an empty string if the
 * profile is incomplete, because a deposit with a wrong code would be lost.
 */
export function getReferenceCode({ userName, accountId, user }: Depositor): string {
  const [, hours, minutes] = /T(\d\d):(\d\d)/.exec(String(user?.createdAt)) ?? [];
  if (!user?.userId || !hours) return '';
  const start = `${userName.slice(0, 2).toUpperCase()}${user.userId}-${accountId || ''}`;
  return `${start.replace('-', 'A')}X${hours}${minutes}`;
}

/**
 * Returns the answer to the security question of an e-Transfer. The exchange calculates the same answer from the
 * registered user name.
 */
export function getSecurityAnswer({ userName, registeredName, user }: Depositor): string {
  if (!user) return '';
  const isSame = registeredName?.toLowerCase() === userName.toLowerCase();
  const text = `${user.userId}${isSame ? registeredName : userName}`;
  return bytesToHex(sha256(utf8ToBytes(text)))
    .slice(0, 10)
    .toUpperCase();
}
