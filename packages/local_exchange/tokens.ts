import { createHmac, timingSafeEqual } from 'node:crypto';
import { getRecords } from './records';
import type { User, World } from './types';

const encode = (value: unknown) => Buffer.from(JSON.stringify(value)).toString('base64url');

/** Creates an access token for the REST API, in the form of a signed JSON Web Token. */
export function issueAccessToken(world: World, user: User): string {
  const seconds = Math.floor(world.now() / 1000);
  const content = `${encode({ alg: 'HS256', typ: 'JWT' })}.${encode({
    sub: String(user.userId),
    iat: seconds,
    exp: seconds + world.switches.accessTokenSeconds,
  })}`;
  return `${content}.${sign(world, content)}`;
}

/** Returns the user to whom an access token belongs, or undefined if the token is invalid or has expired. */
export function findUserByAccessToken(world: World, token: string): User | undefined {
  const [head = '', body = '', signature = ''] = token.split('.');
  const expected = Buffer.from(sign(world, `${head}.${body}`));
  const actual = Buffer.from(signature);
  if (actual.length !== expected.length || !timingSafeEqual(actual, expected)) return undefined;
  const { sub, exp } = JSON.parse(Buffer.from(body, 'base64url').toString());
  return exp > world.now() / 1000 ? world.users.find((user) => String(user.userId) === sub) : undefined;
}

function sign(world: World, content: string): string {
  const key = getRecords(world, 'signing key', () => String(world.random()));
  return createHmac('sha256', key).update(content).digest('base64url');
}

/** Creates a session token for the trading engine. Clients exchange it for an access token of the REST API. */
export function issueSessionToken(world: World, user: User): string {
  const token = createHmac('sha256', String(world.random())).update(user.userName).digest('hex').slice(0, 36);
  getSessionTokens(world).set(token, user);
  return token;
}

export function findUserBySessionToken(world: World, token: string): User | undefined {
  return getSessionTokens(world).get(token);
}

export function endSession(world: World, token: string) {
  getSessionTokens(world).delete(token);
}

/** Ends all sessions of a user, for example after a password change. */
export function endAllSessions(world: World, user: User) {
  const tokens = getSessionTokens(world);
  for (const [token, owner] of tokens) if (owner === user) tokens.delete(token);
}

const getSessionTokens = (world: World) => getRecords(world, 'session tokens', () => new Map<string, User>());
