type Sdk = typeof import('singular-react-native');

let sdk: Sdk | undefined;

/** Reports which advertising campaign led to an installation. Does nothing until started with its keys. */
export const attribution = {
  start(apiKey: string, secret: string): void {
    if (!apiKey || !secret) return;
    try {
      const loaded: Sdk = require('singular-react-native');
      loaded.Singular.init(new loaded.SingularConfig(apiKey, secret).withSkAdNetworkEnabled(true));
      sdk = loaded;
    } catch {
      // This build doesn't include the native module.
    }
  },
  event: (name: string): void => sdk?.Singular.event(name),

  /** Null removes the user ID. */
  setUser: (id: string | null): void =>
    id === null ? sdk?.Singular.unsetCustomUserId() : sdk?.Singular.setCustomUserId(id),
};
