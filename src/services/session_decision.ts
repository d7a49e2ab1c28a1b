import dayjs from 'dayjs';
import { MAIN_CONFIG } from '@/config/main_config';

export type SessionState = {
  appState: 'active' | 'background' | 'inactive';
  /** The internet answers; not yet known counts as no. */
  isReachable: boolean;
  /** A socket to the gateway exists, opened or not. */
  isGatewayConnected: boolean;
  isSessionUp: boolean;
  /** When the engine last authenticated the session. */
  sessionTime: string | null;
};

/** What to do about the engine session as things stand. */
export function decideSession(state: SessionState, now = dayjs()): 'connect' | 'sign out' | 'nothing' {
  const { appState, isReachable, isGatewayConnected, isSessionUp, sessionTime } = state;
  if (appState === 'inactive') return 'nothing';
  if (sessionTime && now.diff(dayjs(sessionTime), 'minute') >= MAIN_CONFIG.SESSION_TIME) return 'sign out';
  const isDown = !isGatewayConnected && !isSessionUp;
  return isDown && isReachable && appState === 'active' ? 'connect' : 'nothing';
}
