import type { Configuration } from './configuration';

/**
 * These functions copy credentials from a `Configuration` to a request. They are part of the REST clients' public
 * interface. The app itself doesn't call them, because `back_end_client.ts` adds the access token.
 */

type Target = Record<string, unknown>;

export async function setApiKeyToObject(target: Target, name: string, configuration?: Configuration) {
  const key = configuration?.apiKey;
  if (key) target[name] = typeof key === 'function' ? await key(name) : key;
}

export function setBasicAuthToObject(target: Target, configuration?: Configuration) {
  const { username, password } = configuration ?? {};
  if (username || password) target.auth = { username, password };
}

export async function setBearerAuthToObject(target: Target, configuration?: Configuration) {
  const token = configuration?.accessToken;
  if (token) target.Authorization = `Bearer ${typeof token === 'function' ? await token() : token}`;
}

export async function setOAuthToObject(
  target: Target,
  scheme: string,
  scopes: string[],
  configuration?: Configuration,
) {
  const token = configuration?.accessToken;
  if (token)
    target.Authorization = `Bearer ${typeof token === 'function' ? await token(scheme, scopes) : token}`;
}
