import { Buffer } from 'buffer';

/** By the device's clock and without a look at the signature. A token that can't be read counts as expired. */
export function isTokenExpired(token: string): boolean {
  try {
    const { exp } = JSON.parse(Buffer.from(token.split('.')[1], 'base64').toString());
    return exp < Date.now() / 1000;
  } catch {
    return true;
  }
}
