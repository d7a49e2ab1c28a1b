import { sha256 } from '@noble/hashes/sha2.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';
import type { UserProfile } from '@/api/records/user';

type Depositor = {
  /** As typed at the sign-in. */
  userName: string;
  /** As the engine knows it. */
  registeredName?: string;
  accountId: number;
  user: Pick<UserProfile, 'userId' | 'createdAt'> | null;
};

/** By this the exchange finds out whose a deposit is. None while a part of it is unknown: the money would go astray. */
export function referenceCode({ userName, accountId, user }: Depositor): string {
  const [, hours, minutes] = /T(\d\d):(\d\d)/.exec(String(user?.createdAt)) ?? [];
  if (!user?.userId || !hours) return '';
  const start = `${userName.slice(0, 2).toUpperCase()}${user.userId}-${accountId || ''}`;
  return `${start.replace('-', 'A')}X${hours}${minutes}`;
}

/** Opens the e-Transfer. The exchange works it out too, from the name as it was registered. */
export function securityAnswer({ userName, registeredName, user }: Depositor): string {
  if (!user) return '';
  const isSame = registeredName?.toLowerCase() === userName.toLowerCase();
  const text = `${user.userId}${isSame ? registeredName : userName}`;
  return bytesToHex(sha256(utf8ToBytes(text)))
    .slice(0, 10)
    .toUpperCase();
}
