import { Buffer } from 'buffer';

const MINUTE = 60_000;

/**
 * Returns the time at which a token expires, by the phone's clock. Adds the token's lifetime to the time at which the
 * token arrived, because the server's clock may differ. An invalid token counts as expired.
 */
function getExpiry(token: string, receivedAt: number): number {
  try {
    const { exp, iat } = JSON.parse(Buffer.from(token.split('.')[1] ?? '', 'base64').toString());
    if (exp === undefined) return Number.POSITIVE_INFINITY;
    return typeof iat === 'number' ? receivedAt + (exp - iat) * 1000 : exp * 1000;
  } catch {
    return Number.NEGATIVE_INFINITY;
  }
}

export const isTokenExpired = (token: string, receivedAt: number) =>
  getExpiry(token, receivedAt) < Date.now();

/**
 * Returns the time in ms at which to renew a token. This is a minute before the token expires, or after three quarters
 * of its lifetime if the token is valid for less than four minutes.
 */
export function renewalTime(token: string, receivedAt: number): number {
  const end = getExpiry(token, receivedAt);
  return end - Math.min(MINUTE, Math.max(0, (end - receivedAt) / 4));
}
