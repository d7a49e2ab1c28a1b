import { createHmac, timingSafeEqual } from 'node:crypto';
import { records } from './records';
import type { User, World } from './types';

const encode = (value: unknown) => Buffer.from(JSON.stringify(value)).toString('base64url');

/** The REST API's access token: a real signed JSON Web Token. */
export function issueAccessToken(world: World, user: User): string {
  const seconds = Math.floor(world.now() / 1000);
  const content = `${encode({ alg: 'HS256', typ: 'JWT' })}.${encode({
    sub: String(user.userId),
    iat: seconds,
    exp: seconds + world.switches.accessTokenSeconds,
  })}`;
  return `${content}.${sign(world, content)}`;
}

/** Whoever a valid, unexpired token names. */
export function userOfAccessToken(world: World, token: string): User | undefined {
  const [head = '', body = '', signature = ''] = token.split('.');
  const expected = Buffer.from(sign(world, `${head}.${body}`));
  const given = Buffer.from(signature);
  if (given.length !== expected.length || !timingSafeEqual(given, expected)) return undefined;
  const { sub, exp } = JSON.parse(Buffer.from(body, 'base64url').toString());
  return exp > world.now() / 1000 ? world.users.find((user) => String(user.userId) === sub) : undefined;
}

function sign(world: World, content: string): string {
  const key = records(world, 'signing key', () => String(world.random()));
  return createHmac('sha256', key).update(content).digest('base64url');
}

/** The trading engine's session token, which a sign-in gives and the REST API takes for an access token. */
export function issueSessionToken(world: World, user: User): string {
  const token = createHmac('sha256', String(world.random())).update(user.userName).digest('hex').slice(0, 36);
  sessionTokens(world).set(token, user);
  return token;
}

export function userOfSessionToken(world: World, token: string): User | undefined {
  return sessionTokens(world).get(token);
}

export function endSession(world: World, token: string) {
  sessionTokens(world).delete(token);
}

/** Everywhere at once, as after a new password. */
export function endSessions(world: World, user: User) {
  const tokens = sessionTokens(world);
  for (const [token, owner] of tokens) if (owner === user) tokens.delete(token);
}

const sessionTokens = (world: World) => records(world, 'session tokens', () => new Map<string, User>());
