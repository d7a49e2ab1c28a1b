import { getRecords } from '../records';
import type { RestCall } from '../types';
import { refuse } from './refuse';

/** Refuses a request without a valid captcha token in its `Authorization` header. Each token is valid once. */
export function checkCaptcha({ headers, world }: RestCall) {
  const usedTokens = getRecords(world, 'captcha tokens', () => new Set(['bad']));
  const token = headers.authorization?.trim();
  if (!token || usedTokens.has(token) || token.startsWith('Bearer')) refuse('Invalid recaptcha', 'AUTH001');
  usedTokens.add(token);
}
