import { createHmac, timingSafeEqual } from 'node:crypto';
import { endSession, findUserBySessionToken, issueSessionToken } from '../tokens';
import { isValidCode } from '../two_factor';
import type { GatewayArea, Session, User, World } from '../types';
import { toUserRecord } from './account';
import { DONE } from './market_data';
import type { Payload } from './payload';
import { applyTwoFactorChange } from './security';

/**
 * Gateway methods that start and end sessions. The reply to a rejected sign-in is not an error, but contains
 * `Authenticated: false`.
 */
export const signIn: GatewayArea = {
  AuthenticateUser: (payload, session, world) => {
    if (payload.has('APIKey')) {
      const user = findKeyOwner(payload, world);
      return user ? startSession(user, session, world) : createRefusal('Invalid API key or signature');
    }
    const user = world.users.find(
      (one) => one.userName.toLowerCase() === payload.text('UserName').toLowerCase(),
    );
    if (!user || user.closed || user.password !== payload.text('Password'))
      return createRefusal('Invalid username or password');
    if (!user.twoFactorOn) return startSession(user, session, world);
    Object.assign(session, { user: undefined, awaitingCode: user });
    return { Authenticated: true, Requires2FA: true, AuthType: 'Google', errormsg: null };
  },

  /** Checks a two-factor code. Completes a sign-in, or confirms an action of a user who is already signed in. */
  Authenticate2FA: (payload, session, world) => {
    const user = session.awaitingCode ?? session.user;
    if (!user) return 'Endpoint Not Found';
    if (!isValidCode(user.twoFactorSecret, payload.text('Code'), world.now()))
      return createRefusal('Invalid code');
    applyTwoFactorChange(world, session, user);
    const { User: _, ...reply } = startSession(user, session, world);
    return reply;
  },

  /** Resumes a session on a new socket. If the token is empty or its session has ended, the socket stays signed out. */
  WebAuthenticateUser: (payload, session, world) => {
    const token = payload.text('SessionToken');
    const user = findUserBySessionToken(world, token);
    Object.assign(session, { user, awaitingCode: undefined, token });
    return { Authenticated: !!user, SessionToken: user ? token : '', UserId: user?.userId ?? 0 };
  },

  Logout: (_, session, world) => {
    if (session.token) endSession(world, session.token);
    Object.assign(session, { user: undefined, awaitingCode: undefined, token: undefined });
    session.topics.clear();
    return DONE;
  },
};

function startSession(user: User, session: Session, world: World) {
  session.user = user;
  session.awaitingCode = undefined;
  session.token = issueSessionToken(world, user);
  return {
    Authenticated: true,
    Requires2FA: false,
    SessionToken: session.token,
    UserId: user.userId,
    User: toUserRecord(user),
    errormsg: null,
  };
}

const createRefusal = (errormsg: string) => ({ Authenticated: false, Requires2FA: false, errormsg });

function findKeyOwner(payload: Payload, world: World): User | undefined {
  const [apiKey, userId] = [payload.text('APIKey'), payload.text('UserID')];
  const user = world.users.find((one) => String(one.userId) === userId);
  const secret = user?.deviceKeys.find((key) => key.apiKey === apiKey)?.apiSecret;
  if (!user || !secret || user.closed) return undefined;
  const expected = Buffer.from(createSignature(secret, payload.text('Nonce'), userId, apiKey));
  const signature = Buffer.from(payload.text('Signature'));
  return signature.length === expected.length && timingSafeEqual(signature, expected) ? user : undefined;
}

/**
 * Returns the signature with which a device signs in. The signature proves that the device knows the secret of its
 * device key.
 */
export const createSignature = (secret: string, nonce: string, userId: string, apiKey: string) =>
  createHmac('sha256', secret)
    .update(nonce + userId + apiKey)
    .digest('hex');
