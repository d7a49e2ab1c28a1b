import { records } from '../records';
import type { User, World } from '../types';
import { refuse } from './refuse';

const LIFE = 15 * 60_000;

/** What a code proves: that its owner reads this address or answers this phone. */
export type Purpose = 'email' | 'password' | 'two-factor' | `phone ${string}`;

interface Code {
  code: string;
  until: number;
}

const codes = (world: World) => records(world, 'codes', () => new Map<string, Code>());

/** A new code of six digits; it takes the place of the one before. */
export function createCode(world: World, purpose: Purpose, { userId }: User): string {
  const code = String(Math.floor(world.random() * 1_000_000)).padStart(6, '0');
  codes(world).set(`${purpose} ${userId}`, { code, until: world.now() + LIFE });
  return code;
}

/** A right code works once; a wrong or old one ends the call. */
export function takeCode(world: World, purpose: Purpose, user: User | undefined, given: unknown) {
  const key = `${purpose} ${user?.userId}`;
  const stored = codes(world).get(key);
  if (!stored || stored.code !== given || stored.until < world.now())
    refuse('The code is wrong or has expired.', 'AUTH002');
  codes(world).delete(key);
}
