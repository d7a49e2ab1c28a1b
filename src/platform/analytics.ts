import { quietly } from './quietly';

const send = (work: (sdk: typeof import('@react-native-firebase/analytics')) => Promise<void> | void) =>
  quietly(async () => work(await import('@react-native-firebase/analytics')), undefined);

/** Sends usage statistics to Firebase. Errors are ignored. */
export const analytics = {
  event: (name: string): Promise<void> => send((sdk) => sdk.logEvent(sdk.getAnalytics(), name)),

  screen: (name: string): Promise<void> =>
    send((sdk) => sdk.logEvent(sdk.getAnalytics(), 'screen_view', { screen_name: name, screen_class: name })),

  /** Links later events to this user id. Null removes the link. */
  setUser: (id: string | null): Promise<void> => send((sdk) => sdk.setUserId(sdk.getAnalytics(), id)),
};
