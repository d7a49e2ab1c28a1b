import { MAIN_CONFIG } from '@/config/main_config';
import type { SignInReply } from './engine_calls';
import { isRefused } from './engine_request';

/** After a longer sleep a phone's line is mostly dead, and nothing tells of it. */
const NAP_MS = 60_000;
const SESSION_MS = MAIN_CONFIG.SESSION_TIME * 60_000;

export type SessionState = {
  appState: 'active' | 'background' | 'inactive';
  /** How long the app has been away from the front when it comes back; 0 while it stays there. */
  awayMs: number;
  /** There is a network; only the gateway itself can tell whether it is reached. Not yet known counts as no. */
  isConnected: boolean;
  /** A socket to the gateway exists, opened or not. */
  isGatewayConnected: boolean;
  isSessionUp: boolean;
  /** What an order came to may still lie in the old line. */
  awaitsMoney: boolean;
};

/** What to do about the engine session as things stand, in this order. */
export type SessionStep = 'sign out' | 'leave the line' | 'connect';

export function decideSession(state: SessionState): SessionStep[] {
  const { appState, awayMs, isConnected, isGatewayConnected, isSessionUp, awaitsMoney } = state;
  if (appState !== 'active') return [];
  const dial: SessionStep[] = isConnected ? ['connect'] : [];
  if (awayMs >= SESSION_MS) return ['sign out', ...dial];
  if (awayMs > NAP_MS && isGatewayConnected && !awaitsMoney) return ['leave the line', ...dial];
  return isGatewayConnected || isSessionUp ? [] : dial;
}

/**
 * What the engine says to the token of a session. An empty one is nobody's: that is a session too. Whoever is denied has
 * none any more; a refusal says nothing of them.
 */
export function judgeAnswer(sentToken: string, answer: unknown): 'accepted' | 'denied' | 'refused' {
  if (typeof answer !== 'object' || !answer || isRefused(answer)) return 'refused';
  const { Authenticated } = answer as Partial<SignInReply>;
  return sentToken && Authenticated === false ? 'denied' : 'accepted';
}
