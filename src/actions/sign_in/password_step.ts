import type { SignInReply } from '@/services/engine_calls';
import { WebSocketManager } from '@/services/web_socket_manager';
import { requestFromEngine, requestWithRetry } from './request_from_engine';

export type Credentials = { userName: string; password: string };

/**
 * Sign-in that waits for a two-factor code. `isSameConnection` returns true while the connection on which the password
 * was sent lasts.
 */
let pendingSignIn: { credentials: Credentials; isSameConnection: () => boolean } | undefined;

export async function submitPassword(
  credentials: Credentials,
  isLatest: () => boolean,
): Promise<SignInReply> {
  const { userName, password } = credentials;
  const login = { UserName: userName, Password: password };
  const reply = await requestFromEngine('AuthenticateUser', login, isLatest);
  if (isLatest())
    pendingSignIn = reply.Requires2FA
      ? { credentials, isSameConnection: WebSocketManager.trackConnection() }
      : undefined;
  return reply;
}

/** Sends the two-factor code, after `submitPassword` has sent the password. */
export const submitCode = (code: string, isLatest: () => boolean): Promise<SignInReply> =>
  requestWithRetry(isLatest, async (isWanted) => {
    await resubmitPassword(isLatest);
    return WebSocketManager.request('Authenticate2FA', { Code: code }, isWanted);
  });

/**
 * Sends the password again if the connection has changed. The engine forgets the password when its connection closes,
 * and phones often close connections while the user looks up the code in another app. Without this, every code would be
 * rejected.
 */
async function resubmitPassword(isLatest: () => boolean) {
  if (!pendingSignIn || pendingSignIn.isSameConnection()) return;
  const { Requires2FA } = await submitPassword(pendingSignIn.credentials, isLatest);
  if (!Requires2FA) throw new Error('The engine no longer expects a two-factor code');
}

export const forgetPassword = () => {
  pendingSignIn = undefined;
};
