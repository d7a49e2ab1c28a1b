import { ALPHAPOINT_CONFIG } from '@/config/alphapoint_config';
import type { SignInReply } from '@/services/engine_calls';
import { WebSocketManager } from '@/services/web_socket_manager';
import { askEngine, withPatience } from './ask_engine';

export type Credentials = { userName: string; password: string };

/** Of a person whose code the engine waits for, on that connection. */
let given: { credentials: Credentials; connection: WebSocket | null } | undefined;

export async function givePassword(credentials: Credentials, isLatest: () => boolean): Promise<SignInReply> {
  const { userName, password } = credentials;
  const login = { UserName: userName, Password: password };
  const reply = await askEngine(ALPHAPOINT_CONFIG.AuthenticateUser, login, isLatest);
  if (isLatest()) given = reply.Requires2FA ? { credentials, connection: WebSocketManager.wS } : undefined;
  return reply;
}

/** The two-factor code, for a sign-in whose password the engine has. */
export const giveCode = (code: string, isLatest: () => boolean): Promise<SignInReply> =>
  withPatience(isLatest, async (isWanted) => {
    await repeatPassword(isLatest);
    return WebSocketManager.request(ALPHAPOINT_CONFIG.Authenticate2FA, { Code: code }, isWanted);
  });

/**
 * The engine forgets the password with its connection, and a phone may close that while the person looks up the code in
 * another app: then no code would ever be right.
 */
async function repeatPassword(isLatest: () => boolean) {
  const isKnown = WebSocketManager.connected && WebSocketManager.wS === given?.connection;
  if (!given || isKnown) return;
  const { Requires2FA } = await givePassword(given.credentials, isLatest);
  if (!Requires2FA) throw new Error('The engine wants no code any more');
}

export const forgetPassword = () => {
  given = undefined;
};
