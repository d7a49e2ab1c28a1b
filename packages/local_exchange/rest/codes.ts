import { getRecords } from '../records';
import type { User, World } from '../types';
import { refuse } from './refuse';

const LIFETIME_MS = 15 * 60_000;

/** What a code confirms: an email address, a phone number or a security change. */
export type Purpose = 'email' | 'password' | 'two-factor' | `phone ${string}`;

interface Code {
  code: string;
  expiresAt: number;
}

const getCodes = (world: World) => getRecords(world, 'codes', () => new Map<string, Code>());

/** Creates a six-digit code that replaces the previous one. */
export function createCode(world: World, purpose: Purpose, { userId }: User): string {
  const code = String(Math.floor(world.random() * 1_000_000)).padStart(6, '0');
  getCodes(world).set(`${purpose} ${userId}`, { code, expiresAt: world.now() + LIFETIME_MS });
  return code;
}

/** Accepts a correct code once. Refuses the request if the code is wrong or has expired. */
export function redeemCode(world: World, purpose: Purpose, user: User | undefined, enteredCode: unknown) {
  const key = `${purpose} ${user?.userId}`;
  const stored = getCodes(world).get(key);
  if (!stored || stored.code !== enteredCode || stored.expiresAt < world.now())
    refuse('The code is wrong or has expired.', 'AUTH002');
  getCodes(world).delete(key);
}
