type Sdk = typeof import('singular-react-native');

let sdk: Sdk | undefined;

/** Tells the campaigns apart that led to an installation. Silent until started with its keys. */
export const attribution = {
  start(apiKey: string, secret: string): void {
    if (!apiKey || !secret) return;
    try {
      const loaded: Sdk = require('singular-react-native');
      loaded.Singular.init(new loaded.SingularConfig(apiKey, secret).withSkAdNetworkEnabled(true));
      sdk = loaded;
    } catch {
      // this build lacks the native part
    }
  },
  event: (name: string): void => sdk?.Singular.event(name),

  /** Null forgets the user. */
  setUser: (id: string | null): void =>
    id === null ? sdk?.Singular.unsetCustomUserId() : sdk?.Singular.setCustomUserId(id),
};
