import { createHmac } from 'node:crypto';
import type { World } from './types';

const LETTERS = 'ABCDEFGHIJKLMNOPQRSTUVWXYZ234567';

/** Creates a secret for an authenticator app: 80 random bits, encoded in Base32. */
export const createSecret = (world: World): string =>
  Array.from({ length: 16 }, () => LETTERS[Math.floor(world.random() * LETTERS.length)]).join('');

/** Returns the six-digit code that an authenticator app shows for a secret. The code changes every 30 seconds. */
export function getCurrentCode(secret: string, now: number): string {
  const step = Buffer.alloc(8);
  step.writeBigUInt64BE(BigInt(Math.floor(now / 30_000)));
  const hash = createHmac('sha1', fromBase32(secret)).update(step).digest();
  const start = hash.readUInt8(hash.length - 1) & 15;
  return String((hash.readUInt32BE(start) & 0x7fffffff) % 1_000_000).padStart(6, '0');
}

/**
 * Returns true for the current two-factor code, the previous one and the next one, because clocks differ and typing
 * takes time.
 */
export function isValidCode(secret: string, code: string, now: number): boolean {
  return [-30_000, 0, 30_000].some((shift) => getCurrentCode(secret, now + shift) === code);
}

function fromBase32(text: string): Buffer {
  const bits = [...text].map((letter) => LETTERS.indexOf(letter).toString(2).padStart(5, '0')).join('');
  return Buffer.from((bits.match(/.{8}/g) ?? []).map((byte) => Number.parseInt(byte, 2)));
}
