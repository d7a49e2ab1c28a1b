/*
 * Offers the same methods as on phones, but each one immediately gives the result that stands for
 * unavailable push messages, so callers need no special case for browsers.
 */
import type { Permission } from './permission';

/** Does nothing: browsers receive no push messages. */
export const push = {
  getPermission: async (): Promise<Permission> => 'unavailable',
  requestPermission: async (): Promise<Permission> => 'unavailable',
  register: async (): Promise<string | null> => null,
  unregister: async (): Promise<void> => undefined,
  listen:
    (_onMessage: (message: object) => void, _onToken: (token: string) => void): (() => void) =>
    () => {},
  createChannel: async (): Promise<object | null> => null,
};
