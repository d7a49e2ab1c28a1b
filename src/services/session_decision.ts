import { MAIN_CONFIG } from '@/config/main_config';
import type { SignInReply } from './engine_calls';
import { isRefused } from './engine_request';

/**
 * How long the app can be in the background, in ms, before it must replace its connection. After this time, the
 * connection is usually dead, but the phone doesn't report that.
 */
const CONNECTION_LIFETIME_MS = 60_000;
const SESSION_MS = MAIN_CONFIG.SESSION_TIME * 60_000;

export type SessionState = {
  appState: 'active' | 'background' | 'inactive';
  /** Time in ms that the app has spent in the background before it returned. 0 if it was already in the foreground. */
  backgroundMs: number;
  /** True if the phone has a network, even if the gateway can't be reached. False until known. */
  isConnected: boolean;
  /** True if there is a socket to the gateway, even if it hasn't opened yet. */
  isGatewayConnected: boolean;
  isSessionUp: boolean;
  /** True while a request that moves money waits for its reply, which can only arrive on the current connection. */
  isMovingMoney: boolean;
};

/** Steps that start, renew or end the engine session, in the order in which to take them. */
export type SessionStep = 'sign out' | 'disconnect' | 'connect';

export function decideSession(state: SessionState): SessionStep[] {
  const { appState, backgroundMs, isConnected, isGatewayConnected, isSessionUp, isMovingMoney } = state;
  if (appState !== 'active') return [];
  const connect: SessionStep[] = isConnected ? ['connect'] : [];
  if (backgroundMs >= SESSION_MS) return ['sign out', ...connect];
  if (backgroundMs > CONNECTION_LIFETIME_MS && isGatewayConnected && !isMovingMoney)
    return ['disconnect', ...connect];
  return isGatewayConnected || isSessionUp ? [] : connect;
}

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
