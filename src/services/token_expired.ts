import { Buffer } from 'buffer';

const MINUTE = 60_000;

/**
 * When a token that came at a moment runs out, in milliseconds and without a look at its signature. It lasts as long as
 * it was made for: its own times are those of the exchange's clock, and the phone's may be hours off. What can't be read
 * ran out long ago.
 */
function endOf(token: string, cameAt: number): number {
  try {
    const { exp, iat } = JSON.parse(Buffer.from(token.split('.')[1] ?? '', 'base64').toString());
    if (exp === undefined) return Number.POSITIVE_INFINITY;
    return typeof iat === 'number' ? cameAt + (exp - iat) * 1000 : exp * 1000;
  } catch {
    return Number.NEGATIVE_INFINITY;
  }
}

export const isTokenExpired = (token: string, cameAt: number) => endOf(token, cameAt) < Date.now();

/** From when on it is to be renewed: a minute before its end, or a quarter of its life. */
export function renewalTime(token: string, cameAt: number): number {
  const end = endOf(token, cameAt);
  return end - Math.min(MINUTE, Math.max(0, (end - cameAt) / 4));
}
