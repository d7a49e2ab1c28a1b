import type { SignInReply } from './engine_calls';
import { isRefused } from './engine_request';

/**
 * Evaluates the engine's reply to a session token. "denied" means that the session has ended. "refused" means that the
 * engine couldn't check the token, so the session may still be valid. An empty token starts an anonymous session, which
 * can't be denied.
 */
export function checkSessionReply(sentToken: string, reply: unknown): 'accepted' | 'denied' | 'refused' {
  if (typeof reply !== 'object' || !reply || isRefused(reply)) return 'refused';
  const { Authenticated } = reply as Partial<SignInReply>;
  return sentToken && Authenticated === false ? 'denied' : 'accepted';
}
