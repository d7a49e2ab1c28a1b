import { getRecords } from '../records';
import type { User, World } from '../types';
import { refuse } from './refuse';

const LIFETIME_MS = 15 * 60_000;

/**
 * The purpose of a verification code: to confirm an email address or a phone number, to change the password, or to
 * reset two-factor authentication.
 */
export type Purpose = 'email' | 'password' | 'two-factor' | `phone ${string}`;

interface Code {
  code: string;
  expiresAt: number;
}

const getCodes = (world: World) => getRecords(world, 'codes', () => new Map<string, Code>());

/** Creates a six-digit verification code. The user's previous code for the same purpose becomes invalid. */
export function createCode(world: World, purpose: Purpose, { userId }: User): string {
  const code = String(Math.floor(world.random() * 1_000_000)).padStart(6, '0');
  getCodes(world).set(`${purpose} ${userId}`, { code, expiresAt: world.now() + LIFETIME_MS });
  return code;
}

/** Accepts a correct verification code once. Refuses the request if the code is wrong or has expired. */
export function redeemCode(world: World, purpose: Purpose, user: User | undefined, enteredCode: unknown) {
  const key = `${purpose} ${user?.userId}`;
  const stored = getCodes(world).get(key);
  if (!stored || stored.code !== enteredCode || stored.expiresAt < world.now())
    refuse('The code is wrong or has expired.', 'AUTH002');
  getCodes(world).delete(key);
}
