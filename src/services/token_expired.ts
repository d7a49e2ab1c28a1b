import { Buffer } from 'buffer';

const MINUTE = 60_000;

/** In milliseconds, without a look at the signature. What can't be read ran out long ago. */
function endOf(token: string): number {
  try {
    const { exp } = JSON.parse(Buffer.from(token.split('.')[1] ?? '', 'base64').toString());
    return exp === undefined ? Number.POSITIVE_INFINITY : exp * 1000;
  } catch {
    return Number.NEGATIVE_INFINITY;
  }
}

/** By the device's clock. */
export const isTokenExpired = (token: string) => endOf(token) < Date.now();

/** From when on a token that has just been given is to be renewed: a minute before its end, or a quarter of its life. */
export function renewalTime(token: string): number {
  const end = endOf(token);
  return end - Math.min(MINUTE, Math.max(0, (end - Date.now()) / 4));
}
