type Sdk = typeof import('singular-react-native');

let sdk: Sdk | undefined;

/**
 * Reports to the advertising service which campaign led to an installation. Does nothing until `start` is called with
 * the service's keys.
 */
export const attribution = {
  start(apiKey: string, secret: string): void {
    if (!apiKey || !secret) return;
    try {
      const loaded: Sdk = require('singular-react-native');
      loaded.Singular.init(new loaded.SingularConfig(apiKey, secret).withSkAdNetworkEnabled(true));
      sdk = loaded;
    } catch {
      // Ignore the error: this build doesn't include the advertising service's native module.
    }
  },
  event: (name: string): void => sdk?.Singular.event(name),

  /** Links later events to this user id. Null removes the link. */
  setUser: (id: string | null): void =>
    id === null ? sdk?.Singular.unsetCustomUserId() : sdk?.Singular.setCustomUserId(id),
};
