import { records } from '../records';
import type { RestCall } from '../types';
import { refuse } from './refuse';

/** Callers without an access token show in its place that they are no robots, each time anew. */
export function checkCaptcha({ headers, world }: RestCall) {
  const used = records(world, 'captcha tokens', () => new Set(['bad']));
  const token = headers.authorization?.trim();
  if (!token || used.has(token) || token.startsWith('Bearer')) refuse('Invalid recaptcha', 'AUTH001');
  used.add(token);
}
